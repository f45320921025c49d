/*
 * Fills a row of the title list with a level, the picture for a job and the drop rate, and lights
 * it up if that title is held. `show` sets all of these at each call, so a row can be given
 * another title.
 */
import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { PropertyType } from '../../../core/attributes/PropertyType';
import { Path } from '../../../core/helpers/Path';
import type { FenghaoLvVo } from '../tables';
import { FenghaoPreViewItemUI } from './FenghaoPreViewItemUI';

const { EFFECT_DROP_RATE } = PropertyType;

export class FenghaoPreviewItem extends FenghaoPreViewItemUI {
  show(title: FenghaoLvVo, job: number, isHeld: boolean) {
    const model = AttributeModel.instance;
    this.lb_num.text = String(title.lv);
    this.img_position.skin = Path.getFengHaoPath(title.getTitleUrlByJob(job));
    this.lb_att.text = model.getAttName(EFFECT_DROP_RATE);
    // A title without a drop rate is shown with the value for 0.
    this.lb_value.text = model.getAttValueByType(EFFECT_DROP_RATE, title.propertyObj[EFFECT_DROP_RATE] ?? 0);
    this.img_held.visible = isHeld;
  }
}
