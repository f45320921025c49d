import { AttributeModel } from '../../core/attributes/AttributeModel';
import { ColorUtils } from '../../core/ColorUtils';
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
    UIHelper.resetNodePosX(this.lb_name, this.lb_value);
  }
}

/** The same for the next level: its value is green. */
export class AttributeNextRender extends AttributeCurRender {
  constructor() {
    super();
    this.lb_value.color = ColorUtils.GREEN_TEXT;
  }
}

export class AttributeItemRender1 extends AttributeCurRender {
  setLabelColor(name: string, value = name) {
    this.lb_name.color = name;
    this.lb_value.color = value;
  }
}

/** A row of free texts: title, value and, where they differ, their colours. */
export class AttributeItemRender2 extends AttributeItemUI {
  private _row: readonly string[] = [];

  get dataSource(): readonly string[] {
    return this._row;
  }
  /** Nothing leaves it as it was. */
  set dataSource(row: readonly string[] | undefined) {
    if (!row?.length) return;
    this._row = row;
    const [title, value, titleColor, valueColor] = row;
    this.lb_name.text = title;
    this.lb_value.text = value;
    if (titleColor) this.lb_name.color = titleColor;
    if (valueColor) this.lb_value.color = valueColor;
    UIHelper.resetNodePosX(this.lb_name, this.lb_value);
  }
}
