/*
 * Draws one row of a drop-down menu. Assigning dataSource writes the row's key as HTML and resets
 * the background; after that the pointer events switch it through light, which keeps a selected
 * row lit whatever the pointer does.
 */
import { box, image, richText, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import type { UIComboBoxVo } from '../../ui/widgets/UIComboBox';

export const menuRow = { width: 186, height: gap.thumb } as const;

const EquipRecoveryMenuItemUI = view(
  'ui.modules.EquipRecovery.EquipRecoveryMenuItemUI',
  box(menuRow, [
    image({ name: 'img_bg', skin: 'EquipRecovery/comboBox04.png', ...menuRow }),
    richText({ name: 'html_con', ...text.body, stroke: 3, y: 11, width: menuRow.width, align: 'center' }),
  ]),
);

/** A row of the two drop-downs: lit while it is chosen, or under the pointer. */
export class EquipRecoveryItemRender extends EquipRecoveryMenuItemUI {
  private _row: UIComboBoxVo | undefined;

  constructor() {
    super();
    this.on('over', this, () => this.light(true));
    this.on('down', this, () => this.light(true));
    this.on('out', this, () => this.light(false));
  }

  get dataSource(): UIComboBoxVo | undefined {
    return this._row;
  }
  set dataSource(row: UIComboBoxVo | undefined) {
    this._row = row;
    this.html_con.html = row?.key ?? '';
    // Drops a highlight that the pointer left on the former row, so that the new row's selected
    // flag alone decides.
    this.light(false);
  }

  private light(isPointedAt: boolean) {
    // The || binds tighter than the ?:, so a row that is pointed at or selected gets
    // comboBox05.png, and any other, or none, comboBox04.png.
    this.img_bg.skin = `EquipRecovery/comboBox0${isPointedAt || this._row?.selected ? 5 : 4}.png`;
  }
}
