import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { EquipVo } from '../../core/tables/EquipVo';
import { meetsLevel } from '../../core/tables/ItemVo';
import { PropsView } from './PropsView';

/** Tells by an arrow whether a piece of equipment in the bag, or up for trade, beats what is worn. */
export class PropsViewHasBetter extends PropsView {
  protected override redraw() {
    super.redraw();
    const { record, template } = this;
    const { BACKPACK, ForTrade } = ItemContainerTypeEnum;
    const held = record?.itemContainerType === BACKPACK || record?.itemContainerType === ForTrade;
    const isPiece = held && template instanceof EquipVo && template.phase > 0;
    this.img_better.visible = isPiece;
    if (!isPiece) return;
    const job = Global.model.user.userData?.playerData?.vocation;
    const fits = (!template.jobs || template.jobs === job) && meetsLevel(template);
    this.sp_not.visible = !fits;
    this.img_better.visible = fits;
    const isBetter = fits && Global.model.props.isBetter(record);
    this.img_better.skin = isBetter ? 'Common/better.png' : 'Common/worse.png';
  }
}
