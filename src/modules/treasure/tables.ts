import { Lang } from '../../core/Lang';
import { nested } from '../../core/tables/derived';
import { i16, i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbContent } from '../../core/tables/simpleRecords';

/** What a treasure lottery shows. */
export class TbLotteryBase extends record(
  {
    id: i16,
    tab: i8,
    itemShow: names('item', str),
    itemShow1: names('item', str),
    specialItem: names('item', str),
    languageID: names('text', i32),
  },
  {
    itemList: (row) => row.itemShow.split(';'),
    rightItemList: (row) => row.itemShow1.split(';'),
    middleItemList: (row) => row.specialItem.split(';'),
    /** The chances, from a text of the language table. */
    probabilityList: (row) => nested(Lang.get(row.languageID)),
  },
) {}

/** What a treasure lottery shows; wins over the `TbLotteryBase` of the same id. */
export class TbLotteryItem extends record(
  {
    id: i32,
    tab: i8,
    itemShow: names('item', str),
    itemShow1: names('item', str),
    specialItem: names('item', str),
    languageID: names('text', str),
  },
  {
    itemList: (row) => row.itemShow.split(';'),
    rightItemList: (row) => row.itemShow1.split(';'),
    middleItemList: (row) => row.specialItem.split(';'),
    /** The chances, from a text of the language table. */
    probabilityList: (row) => nested(Lang.get(row.languageID)),
  },
) {}

export class TbLotteryCost extends record({
  /** Draws of one press, and the keys they cost. */
  id: i32,
  Itemid: names('item', str),
  /** Where the shop sells the key. */
  shopid: str,
}) {}

export class TbLotteryCount extends record({ key: i32, award: str, awardPar: str }) {
  isReceive = false;
}

/** An item of the lottery's shop. */
export class TbLotteryExchange extends record(
  {
    id: i32,
    sort: i8,
    /** Requirements, with their values. */
    termType: str,
    termValue: str,
    consumeMagicId: str,
    /** Items and counts. */
    consumeMagicAtt: str,
    /** Item and count. */
    getMagicAtt: str,
  },
  {
    termTypes: (row) => row.termType.split(';'),
    termValues: (row) => row.termValue.split(';'),
    costType: (row) => row.consumeMagicId.split(';'),
    costValue: (row) => row.consumeMagicAtt.split(';'),
    getValue: (row) => row.getMagicAtt.split(','),
  },
) {}

/** What an item of the lottery can be given back for. */
export class TbLotteryRecycle extends record({
  id: i32,
  /** The lottery. */
  tab: i32,
  consumeMagicId: str,
  /** Item and count. */
  consumeMagicAtt: str,
  /** Item and count. */
  getMagicAtt: str,
}) {}

export const treasureTables = {
  tbLotteryBaseData: byKey('lottery_1', TbLotteryBase),
  tbLotteryItemData: byKey('lottery_2', TbLotteryItem),
  tbLotteryCostData: byKey('lottery_3', TbLotteryCost),
  tbLotteryCountList: inOrder('lottery_4', TbLotteryCount),
  tbLotteryExchangeData: byKey('lottery_5', TbLotteryExchange),
  tbLotteryRecycleData: byKey('lottery_6', TbLotteryRecycle),
  tbLotteryConfigData: byKey('lottery_7', TbContent),
};
