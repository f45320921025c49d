import { AttributeModel, type ShownAttribute } from '../../../core/attributes/AttributeModel';
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { ATTRIBUTE_LINE, ECAttributeItemRender } from '../../../ui/cells/ECAttributeItemRender';
import { color, fontSize } from '../../../ui/theme';

export interface SuperBaseData {
  readonly attribute: ShownAttribute;
  /** What the next super star adds to it; none where that is nothing. */
  readonly bonus: ShownAttribute | undefined;
}

const SuperBaseLineUI = view(
  'ui.modules.Forging.SuperBaseLineUI',
  box({ width: 250, height: ATTRIBUTE_LINE }, [
    embed(ECAttributeItemRender, { name: 'line' }),
    image({ name: 'img_add', skin: 'Forging/jt.png', x: 140, centerY: 0 }),
    label({ name: 'lb_addValue', fontSize: fontSize.small, color: color.enough, x: 162, centerY: 0 }),
  ]),
);

/** A basic attribute, and the bonus of the next super star. */
export class SuperBaseLine extends SuperBaseLineUI {
  set dataSource(data: SuperBaseData | undefined) {
    if (!data) return;
    const { attribute, bonus } = data;
    this.line.dataSource = attribute;
    this.img_add.visible = !!bonus;
    this.lb_addValue.text = bonus ? AttributeModel.instance.getAttValueByType(bonus.key, bonus.value) : '';
  }
}
