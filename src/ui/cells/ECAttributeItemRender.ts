/*
 * Shows an attribute as a line whose colours tell its state. The `dataSource` setter accepts a
 * bare entry or an entry paired with a state, brings both to one form, picks the colours, and then
 * sets the texts and closes the gap between them.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { box, label, view } from '../../kit/display/layout';
import { color, fontSize } from '../theme';
import { UIHelper } from '../UIHelper';
import type { AttributeEntry } from './AttributeRenders';

export const ATTRIBUTE_LINE = 25;
const VALUE_GAP = 5;

const LineState = { NORMAL: 0, INACTIVE: 1, NEXT: 2 } as const;

/** An attribute, alone or with a `LineState`; true is inactive. */
export type AttributeLineData = AttributeEntry | readonly [entry: AttributeEntry, state: number | boolean];

const line = { height: ATTRIBUTE_LINE, valign: 'middle', fontSize: fontSize.small } as const;

export const ECollectionAttributeItemUI = view(
  'ui.modules.Equipment.ECollectionAttributeItemUI',
  box({ width: 150, height: ATTRIBUTE_LINE }, [
    label({ name: 'lb_title', text: '生  命：', ...line, width: 120, color: color.caption }),
    label({ name: 'lb_value', text: '381000', ...line, x: 70, color: color.bright }),
  ]),
);

/** An attribute's name with its value right behind it: grey while it is inactive, green when it is the next level's. */
export class ECAttributeItemRender extends ECollectionAttributeItemUI {
  private _data: AttributeLineData | undefined;

  get dataSource(): AttributeLineData | undefined {
    return this._data;
  }
  set dataSource(data: AttributeLineData | undefined) {
    this._data = data;
    this.visible = !!data;
    if (!data) return;
    // A pair is an array and has no `key` property, so this test tells the two forms apart. A bare
    // entry counts as normal.
    const [{ key, value }, state] = 'key' in data ? [data, LineState.NORMAL] : data;
    const { lb_title, lb_value } = this;
    const isNext = state === LineState.NEXT;
    // True is not 2 yet truthy, so it means inactive, as does 1; false and 0 mean normal.
    // Comparing with `LineState.INACTIVE` would miss true.
    const isInactive = !!state && !isNext;
    lb_title.color = isInactive ? color.faint : color.caption;
    lb_value.color = isInactive ? color.faint : isNext ? color.enough : color.bright;
    lb_title.text = AttributeModel.instance.getAttName(key);
    lb_value.text = AttributeModel.instance.getAttValueByType(key, value);
    // Needs the final texts, because the value moves to 5 behind the name.
    UIHelper.resetNodePosX(lb_title, lb_value, VALUE_GAP);
  }
}
