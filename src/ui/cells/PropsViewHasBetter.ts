/*
 * Lets the base class draw the item, then adds a verdict for equipment held in the bag or for
 * trade. Such a piece gets either the sp_not mark or an arrow, never both.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { lackFor } from '../../core/helpers/wearing';
import { EquipVo } from '../../core/tables/EquipVo';
import { showPart } from '../../kit/display/layout';
import { PropsView } from './PropsView';

/** Tells by an arrow whether a piece of equipment in the bag, or up for trade, beats what is worn. */
export class PropsViewHasBetter extends PropsView {
  protected override redraw() {
    super.redraw();
    const { record, template } = this;
    const { BACKPACK, ForTrade } = ItemContainerTypeEnum;
    const held = record?.itemContainerType === BACKPACK || record?.itemContainerType === ForTrade;
    const isPiece = held && template instanceof EquipVo && template.phase > 0;
    // A bare template has no record and ends here too; sp_not then keeps what the base class drew.
    if (!isPiece) return showPart(this, 'img_better', false);
    const fits = !lackFor(template, Global.model.user.userData);
    // This replaces the base class's mark, which looks at the rebirth level alone.
    showPart(this, 'sp_not', !fits);
    showPart(this, 'img_better', fits);
    if (fits)
      this.img_better.skin = Global.model.props.isBetter(record) ? 'Common/better.png' : 'Common/worse.png';
  }
}
