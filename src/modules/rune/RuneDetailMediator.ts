/*
 * Shows the sum of what the runes give, one row for each attribute, and the bonus of the rune
 * heart below. `opened` turns the model's totals into lines, and the list's render handler writes
 * them into the cells by index. Totals are read only at opening, so a change made while the dialog
 * is open does not show here.
 */
import { Global } from '../../core/Global';
import { box, dialog, image, label, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { type AttributeLine, attributeLines } from '../../ui/widgets/attributeLines';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { RuneDialog } from './RuneDialog';

const ROW = { width: 372, height: 38 } as const;
/**
 * Five rows, each with its gap, are in sight at once; further ones are reached by scrolling.
 */
const LIST = { x: 44, y: dialogInset.top + 14, height: 5 * (ROW.height + gap.item) } as const;

export const RuneDetailUI = dialog(
  'ui.modules.Rune.RuneDetailUI',
  box({ width: 468, height: 380 }, [
    dialogFrame('Rune/AttFont.png'),
    image({ skin: 'Common/panel.png', x: dialogInset.side, y: dialogInset.top, width: 408, height: 256 }),
    list({
      name: 'list_attribute',
      cell: box(ROW, [
        image({ skin: 'Common/row.png', ...ROW }),
        label({ name: 'lb_name', ...text.caption, x: gap.edge, centerY: 0 }),
        label({ name: 'lb_count', ...text.value, right: gap.edge, centerY: 0 }),
      ]),
      ...LIST,
      width: ROW.width + gap.edge,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
    label({ name: 'lb_heart', ...text.hint, color: color.enough, centerX: 0, y: 326 }),
    emptyNote({ name: 'note_none', text: '尚未镶嵌符文' }),
  ]),
);

/** What all runes give together. */
export class RuneDetailMediator extends RuneDialog<InstanceType<typeof RuneDetailUI>> {
  /**
   * Must hold the same lines as the list's array, since the render handler looks them up by index.
   */
  private _lines: readonly AttributeLine[] = [];

  override get mdrName() {
    return 'RuneDetailMediator';
  }

  protected override initMdr() {
    this.adopt(new RuneDetailUI()).list_attribute.renderHandler = ({ lb_name, lb_count }, index) => {
      lb_name.text = this._lines[index].name;
      lb_count.text = this._lines[index].now;
    };
  }

  protected override opened() {
    const { list_attribute, lb_heart, note_none } = this._view;
    const { totals, heartText } = Global.model.rune;
    // `_lines` is assigned before the list gets its array, so cells rendered at once already find
    // the new lines.
    list_attribute.array = this._lines = attributeLines(totals);
    lb_heart.text = `已含符文之心加成 ${heartText}`;
    note_none.showIf(!this._lines.length);
  }
}
