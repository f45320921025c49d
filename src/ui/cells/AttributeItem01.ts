/*
 * Shows one attribute in a compact cell, the name ending just left of a framed value. Both texts
 * come from `AttributeModel`, looked up by the entry's key.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { box, image, label, view } from '../../kit/display/layout';
import { fontSize } from '../theme';
import type { AttributeEntry } from './AttributeRenders';

const line = { height: 24, valign: 'middle', fontSize: fontSize.small } as const;

const AttributeItem01UI = view(
  'ui.modules.AttributeRender.AttributeItem01UI',
  box({ width: 140, height: line.height }, [
    label({ name: 'lb_title', ...line, width: 70, align: 'right', color: '#d2b283' }),
    image({ skin: 'Common/input.png', x: 72, width: 68, height: line.height }),
    label({ name: 'lb_value', ...line, x: 72, width: 68, align: 'center', color: '#ebe4ca' }),
  ]),
);

/** An attribute with its value on a small frame. Nothing leaves it as it was. */
export class AttributeItem01 extends AttributeItem01UI {
  /**
   * There is a setter but no getter, so reading `dataSource` back gives undefined.
   */
  set dataSource(entry: AttributeEntry | undefined) {
    // An empty entry returns before anything is touched, so the former name and value stay
    // visible.
    if (!entry) return;
    const model = AttributeModel.instance;
    this.lb_title.text = model.getAttName(entry.key);
    this.lb_value.text = model.getAttValueByType(entry.key, entry.value);
  }
}
