import { i32, list, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A good of the limited gifts. */
export class TimeLimitGiftShopVo extends record({
  /** A number, which is how messages name it. */
  id: str,
  type: i32,
  itemid: names('item', str),
  count: i32,
  moneyType: i32,
  oldprice: i32,
  price: i32,
  name: str,
  /** In tenths of the old price. */
  discount: str,
  /** Purchases that the count panel allows, and that a player may make. */
  maxBuyCount: i32,
  personNum: i32,
  weekpersonNumber: i32,
  maxcount: i32,
  checkmagic: str,
  checkLv: str,
}) {}

/** The goods that are on sale together. */
export class TimeLimitGiftVo extends record({ id: i32, idlist: list(';') }) {}

export const limitGiftTables = {
  limitgiftshop: byKey('shop_9', TimeLimitGiftShopVo),
  timelimitGift: byKey('xianshilibao_1', TimeLimitGiftVo),
};
