/*
 * An attribute line whose name and value can be recoloured; with one colour given, both take it.
 */
import { AttributeCurRender } from '../../../ui/cells/AttributeRenders';

export class AttributeItemRender1 extends AttributeCurRender {
  setLabelColor(name: string, value = name) {
    this.lb_name.color = name;
    this.lb_value.color = value;
  }
}
