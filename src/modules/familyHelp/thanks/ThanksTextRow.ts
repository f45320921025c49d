/*
 * Draws one line of a drop-down as a picture with text over it. The entry that is assigned gives
 * the words, and their colour tells whether it is the selected one.
 */
import { box, build, image, label } from '../../../kit/display/layout';
import { Node } from '../../../kit/display/Node';
import { color, gap, text } from '../../../ui/theme';
import type { UIComboBoxVo } from '../../../ui/widgets/UIComboBox';

export const textRow = { width: 380, height: gap.thumb } as const;

/** A line of the drop-down with the words of thanks. */
export class ThanksTextRow extends Node {
  private readonly _ui = this.size(textRow.width, textRow.height).addChild(
    build(
      box(textRow, [
        image({ skin: 'FamilyHelp/choice.png', ...textRow }),
        label({ name: 'lbl', ...text.body, x: gap.edge, height: textRow.height, valign: 'middle' }),
      ]),
    ),
  );

  set dataSource(entry: UIComboBoxVo | undefined) {
    // Without an entry the words are cleared and the plain colour returns, so nothing of the last
    // entry stays.
    this._ui.lbl.text = entry?.key ?? '';
    this._ui.lbl.color = entry?.selected ? color.gold : color.text;
  }
}
