import { Lang } from '../Lang';
import { nested } from './derived';
import { i16, i32, i8, str } from './fieldTypes';
import { record } from './record';

/** What a treasure lottery shows. */
export class TbLotteryBase extends record(
  {
    id: i16,
    tab: i8,
    itemShow: str,
    itemShow1: str,
    specialItem: str,
    languageID: i32,
  },
  {
    itemList: (row) => row.itemShow.split(';'),
    rightItemList: (row) => row.itemShow1.split(';'),
    middleItemList: (row) => row.specialItem.split(';'),
    /** The chances, from a text of the language table. */
    probabilityList: (row) => nested(Lang.get(row.languageID) ?? ''),
  },
) {}
