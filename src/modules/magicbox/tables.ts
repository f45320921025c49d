import { str, i32, lists } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export class TbMagicBox extends record(
  {
    id: str,
    costType: str,
    costValue: str,
    /** Comes with any prize. */
    bindMoney: i32,
    /** Item, count and weight of each; at most eleven, and no item twice. */
    prizes: lists(';', ','),
  },
  { costValues: (row) => row.costValue.split(',') },
) {}

export const magicboxTables = {
  tbMagicBoxData: byKey('item_magicBox_1', TbMagicBox),
};
