import { str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A box that lets the player choose. */
export class TbSelectItem extends record({ id: str }) {}

export const itemBoxTables = {
  tbSelectItemData: byKey('item_selectItem_1', TbSelectItem),
};
