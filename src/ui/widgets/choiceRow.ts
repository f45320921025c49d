/*
 * Makes row classes for a list: each call fixes skin, width and alignment in one layout, from
 * which every instance builds its own view.
 */
import { box, build, image, label } from '../../kit/display/layout';
import { Node } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import type { UIComboBoxVo } from './UIComboBox';

/** The class of a `dropDown`'s plain lines. The chosen one is golden. */
export function choiceRow(skin: string, width: number, align: 'left' | 'center' = 'left') {
  const size = { width, height: gap.thumb } as const;
  const line = { x: gap.edge, width: width - 2 * gap.edge, height: size.height, valign: 'middle' } as const;
  const layout = box(size, [image({ skin, ...size }), label({ name: 'lbl', ...text.body, ...line, align })]);
  return class ChoiceRow extends Node {
    private readonly _ui = this.size(size.width, size.height).addChild(build(layout));

    /**
     * Without an entry the line is empty. `selected` is read only here, so a changed mark shows
     * once the entry is assigned again.
     */
    set dataSource(entry: UIComboBoxVo | undefined) {
      this._ui.lbl.text = entry?.key ?? '';
      this._ui.lbl.color = entry?.selected ? color.gold : color.text;
    }
  };
}
