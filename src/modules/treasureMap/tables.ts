import type { ItemInfo } from '../../../proto/gen/item_pb';
import { itemInfo } from '../../core/helpers/itemInfo';
import { nested } from '../../core/tables/derived';
import { str, i32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** What a treasure map shows and gives. */
export class TbTreasureMapEnter extends record(
  {
    /** The item of the map. */
    id: str,
    desc: str,
    /** Items and counts. */
    award: str,
    type: i32,
    /** The pictures lie in the folder of its window. */
    nameBg: str,
    img_top: str,
    img_down: str,
  },
  {
    awards: (row): ItemInfo[] =>
      row.award ? nested(row.award).map(([id, count]) => itemInfo(id, count)) : [],
  },
) {}

export const treasureMapTables = {
  tbTreasureMapEnterData: byKey('treasureMap_1', TbTreasureMapEnter),
  tbTreasureMapConfigData: byKey('treasureMap_2', TbValue),
};
