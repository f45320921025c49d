import { ColorUtils } from '../../core/ColorUtils';
import { AttributeItemUI } from '../cells/AttributeItemUI';
import { AttributeCurRender } from '../cells/AttributeRenders';
import { UIHelper } from '../UIHelper';

/** The same for the next level: its value is green. */
export class AttributeNextRender extends AttributeCurRender {
  constructor() {
    super();
    this.lb_value.color = ColorUtils.GREEN_TEXT;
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
