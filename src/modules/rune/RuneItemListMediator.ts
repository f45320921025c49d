/*
 * Offers the runes that fit one slot and sends the chosen one to the server. `opened` fills the
 * list from the slot's candidates, the render handler gives each cell its button text and
 * callback, and a click runs through `onPick` to `put`, which sends the request and closes the
 * dialog.
 */
import { Lang } from '../../core/Lang';
import { box, build, dialog, image, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { fontSize, gap } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { RuneDialog } from './RuneDialog';
import type { BagRune } from './RuneModel';
import { RuneProxy } from './RuneProxy';
import { RuneRow } from './RuneRow';
import type { RuneVo } from './RuneVo';

const TEXT_NO_RUNE = 3621;
const small = { width: 92, height: gap.thumb, labelSize: fontSize.body } as const;

export class RuneItemListRender extends RuneRow {
  onPick: ((rune: BagRune) => void) | undefined;
  readonly btn_change = this.addChild(
    build(sideButton({ name: 'btn_change', ...small, right: gap.item, centerY: 0 })),
  );

  constructor() {
    super();
    // Rune and callback are read at the click, not when the cell is built; while either is
    // missing, a click does nothing.
    this.btn_change.on('click', this, () => this._rune && this.onPick?.(this._rune));
  }
}

export const NewRuneTipsUI = dialog(
  'ui.modules.Rune.NewRuneTipsUI',
  box({ width: 790, height: 478 }, [
    dialogFrame('Rune/title01.png'),
    image({
      name: 'img_list',
      skin: 'Common/panel.png',
      x: dialogInset.side,
      y: dialogInset.top,
      width: 730,
      height: 394,
    }),
    list({
      name: 'list_icon',
      cell: RuneItemListRender,
      x: 44,
      y: dialogInset.top + 12,
      width: 708,
      height: 370,
      repeatX: 2,
      spaceX: 10,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
    emptyNote({ name: 'lb_noting', text: '' }),
  ]),
);

/** The runes that a slot takes, the best first. */
export class RuneItemListMediator extends RuneDialog<InstanceType<typeof NewRuneTipsUI>, RuneVo> {
  override get mdrName() {
    return 'RuneItemListMediator';
  }

  protected override initMdr() {
    this.adopt(new NewRuneTipsUI()).list_icon.renderHandler = (cell) => {
      // A slot that holds a rune offers to replace it (替换), an empty one to set the first (镶嵌).
      cell.btn_change.label = this._params?.propID ? '替 换' : '镶 嵌';
      cell.onPick = (rune) => this.put(rune);
    };
  }

  protected override opened(slot: RuneVo) {
    const { list_icon, img_list, lb_noting } = this._view;
    // Qualities 2, 5, 3 become 5, 3, 2; runes of equal quality keep their order.
    const offer = slot.candidates.sort((a, b) => b.quality - a.quality);
    list_icon.array = offer;
    list_icon.scrollTo(0);
    // With nothing to offer, the panel gives way to the note.
    img_list.visible = offer.length > 0;
    lb_noting.showIf(!offer.length, Lang.get(TEXT_NO_RUNE));
  }

  private put(rune: BagRune) {
    // The slot's id goes first, then the rune's. The dialog closes without waiting for the answer,
    // which RuneMediator celebrates.
    RuneProxy.instance.sendRunePutOn(this._params!.id, rune.id);
    this.hide();
  }
}
