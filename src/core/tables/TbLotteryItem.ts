import { Lang } from '../Lang';
import { nested } from './derived';
import { i32, i8, str } from './fieldTypes';
import { record } from './record';

/** What a treasure lottery shows; wins over the `TbLotteryBase` of the same id. */
export class TbLotteryItem extends record(
  {
    id: i32,
    tab: i8,
    itemShow: str,
    itemShow1: str,
    specialItem: str,
    languageID: str,
  },
  {
    itemList: (row) => row.itemShow.split(';'),
    rightItemList: (row) => row.itemShow1.split(';'),
    middleItemList: (row) => row.specialItem.split(';'),
    /** The chances, from a text of the language table. */
    probabilityList: (row) => nested(Lang.get(row.languageID) ?? ''),
  },
) {}
