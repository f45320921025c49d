/*
 * Draws one line of a drop-down, a picture with a centred label, and takes its words and colour
 * from the entry it is given.
 */
import { box, build, image, label } from '../../../kit/display/layout';
import { Node } from '../../../kit/display/Node';
import { color, gap, text } from '../../../ui/theme';
import type { UIComboBoxVo } from '../../../ui/widgets/UIComboBox';

/**
 * One size for the picture, the label and the node itself.
 */
export const choice = { width: 240, height: gap.thumb } as const;

/** A line of the drop-downs with the conditions of joining. */
export class ThresholdRow extends Node {
  private readonly _ui = this.addChild(
    build(
      box(choice, [
        image({ skin: 'Family/choice.png', ...choice }),
        label({ name: 'lb_choice', ...text.body, ...choice, align: 'center', valign: 'middle' }),
      ]),
    ),
  );

  constructor() {
    super();
    this.size(choice.width, choice.height);
  }

  set dataSource(entry: UIComboBoxVo | undefined) {
    // Without an entry the text is emptied and the plain colour returns, so nothing of a former
    // entry remains.
    this._ui.lb_choice.text = entry?.key ?? '';
    this._ui.lb_choice.color = entry?.selected ? color.gold : color.text;
  }
}
