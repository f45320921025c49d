/*
 * Floats a small list of the waiting boxes beside a button and opens the one that is chosen.
 * `opened` places the view, registers it among the suspensions that a click elsewhere hides, and
 * fills it from the model. While it is open, LUCKBOX_ICON fills it again, and it hides once no box
 * is left. A choice goes to the model, which loads and shows the box's own dialog.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, list, view } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { fontSize } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { sideButton } from '../../ui/widgets/controls';

const TEXT_BOX = 3524;
const size = { width: 200, height: 150 } as const;

class BoxRow extends view(
  'ui.modules.LuckBox.LuckyBoxShowItemUI',
  box({ width: 176, height: 44 }, [
    sideButton({ name: 'btn_gift', width: 176, height: 44, labelSize: fontSize.body }),
  ]),
) {
  /**
   * With the ids 7 and 9 waiting, the row for 9 is numbered 2.
   */
  set dataSource(id: number | undefined) {
    // Its place among those that wait: ids count all that he has ever had.
    this.btn_gift.label = id ? Lang.get(TEXT_BOX, Global.model.luckBox.idArray.indexOf(id) + 1) : '';
  }
}

/**
 * A row takes 44 and a gap of 4, so two rows fit whole into the height of 126; a third would end
 * at 140.
 */
const LuckyBoxShowUI = view(
  'ui.modules.LuckBox.LuckyBoxShowUI',
  box(size, [
    image({ skin: 'Common/panel.png', ...size }),
    list({ name: 'list_show', cell: BoxRow, x: 12, y: 12, width: 176, height: 126, repeatX: 1, spaceY: 4 }),
  ]),
);

/** The boxes that wait, above the notice button that it is shown with. */
export class LuckBoxTipMediator extends UIBase<InstanceType<typeof LuckyBoxShowUI>, Node> {
  /** Of `timer`: the click that opens it does not close it. */
  showTime = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'LuckBoxTipMediator';
  }

  protected override initMdr() {
    this._view = new LuckyBoxShowUI();
    this._view.list_show.selectHandler = (index) => this.choose(index);
  }

  protected override registerN() {
    this.subscribe(EventEnum.LUCKBOX_ICON, this.refresh);
  }

  protected override opened(button: Node) {
    const { x, y } = button.localToGlobal(0, 0);
    const ui = this._view;
    this.showTime = timer.now();
    // The wanted place is 50 to the left of the button's corner and 150 above it: a button at 600,
    // 500 gives 550, 350. `placeFor` has the last word.
    const place = stage.placeFor(ui, x - size.width / 4, y - size.height);
    ui.pos(place.x, place.y);
    ui.list_show.selectedIndex = -1;
    ui.list_show.scrollTo(0);
    MediatorDisPlayManager.addsuspensionMdr(ui, this);
    // The event tells of later changes only, so the first filling happens here.
    this.refresh();
  }

  private refresh() {
    const { idArray } = Global.model.luckBox;
    this._view.list_show.array = idArray;
    if (!idArray.length) this.hide();
  }

  private choose(index: number) {
    const id = Global.model.luckBox.idArray[index];
    // Index -1, with which `opened` clears the choice, has no box.
    if (!id) return;
    void Global.model.luckBox.showBox(id);
    this.hide();
  }
}
