import type { ItemInfo } from '#proto/item';
import { itemInfo } from '../helpers/itemInfo';
import { nested } from './derived';
import { i32, str } from './fieldTypes';
import { record } from './record';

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
