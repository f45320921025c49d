/*
 * Defines the key and value pair that attribute cells are given, and a list row that shows it.
 * Unlike `AttributeItem01`, the row hides itself when it gets no entry.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { UIHelper } from '../UIHelper';
import { AttributeItemUI } from './AttributeItemUI';

export interface AttributeEntry {
  readonly key: string;
  readonly value: number | string;
}

/** An attribute's name and its value. */
export class AttributeCurRender extends AttributeItemUI {
  private _entry: AttributeEntry | undefined;

  get dataSource(): AttributeEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: AttributeEntry | undefined) {
    this._entry = entry;
    this.visible = !!entry;
    if (!entry) return;
    const model = AttributeModel.instance;
    this.lb_name.text = `${model.getAttName(entry.key)}：`;
    this.lb_value.text = model.getAttValueByType(entry.key, entry.value);
    // Comes after both texts, since the value is placed by the name's width.
    UIHelper.resetNodePosX(this.lb_name, this.lb_value);
  }
}
