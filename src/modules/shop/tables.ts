import { midnightOfDate } from '../../core/helpers/days';
import { i32, list, lists, names, numeric, str, u32 } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { SECOND } from '../../core/timeUnits';

/** The columns that the tables of goods begin with. */
const good = {
  shopId: str,
  /** `LIMIT_SHOP` of `GameEnum` marks a limited good. */
  type: u32,
  itemId: names('item', str),
  /** Items for one purchase. */
  count: u32,
  moneyType: u32,
  oldPrice: u32,
  price: u32,
};

const shelved = {
  ...good,
  /** Its place on the page, the lowest first. */
  index: u32,
  /** Empty for the item's own. */
  name: str,
  /** Percent of the old price that is still asked; 0 without a discount. */
  rate: numeric,
  /** Most purchases at once. */
  maxBuyCount: u32,
  /** Most purchases in a day, in a week, and for ever; 0 for no limit. */
  personNum: u32,
  personWeekNum: u32,
  maxCount: u32,
};

/** A good of the shop window. */
export class ShopVo extends record({
  ...shelved,
  conditions: list(';'),
  conditionPars: lists(';', ','),
  /** Where this shop's money is earned. */
  linkId: names('link', i32),
}) {}

/** A good that is offered where it is missing. */
export class FastShopVo extends record(
  {
    ...shelved,
    /** Not 0: which allowance of the nobility limits it; the price then follows `dailycount`. */
    isGuiZhu: u32,
    /** 1: the server uses it at once. */
    isUse: u32,
    /** Tiers of the day's purchases: "first,last,price;…". */
    dailycount: str,
    /** What comes with each purchase: "item,count;…". */
    extraItems: str,
  },
  {
    dailycountArr: (row) => row.dailycount.split(';').map((tier) => tier.split(',')),
    buyAllItems: (row) => [[row.itemId, '1'], ...row.extraItems.split(';').map((item) => item.split(','))],
  },
) {
  /** Of the day's n-th purchase, counted from 1. */
  getPriceByCount(n: number): number | undefined {
    const tier = this.dailycountArr.findLast(([first, last]) => Number(first) <= n && n <= Number(last));
    return tier && Number(tier[2]);
  }
}

/** A good of the secret shop. */
export class ScretShopVo extends record(shelved) {}

export class FastExchangeVo extends record({
  id: str,
  consumeMagic: str,
  consumePar: str,
  getMagic: str,
  getPar: str,
  /** Exchanges in a day. */
  limit: u32,
  /** What a double exchange costs besides, and how many times as much it yields. */
  moreConsumeMagic: str,
  moreConsumePar: str,
  rate: u32,
  title: str,
}) {}

/** A daily special. */
export class MeiritehuiVo extends record(
  {
    ...good,
    name: str,
    rate: numeric,
    maxBuyCount: u32,
    personNum: u32,
    /** Most purchases in the whole event. */
    activityLimitNum: u32,
    personWeekNum: u32,
    maxCount: u32,
    conditions: str,
    conditionPars: str,
    /** How `showTime` is read: one of the three kinds below. */
    showType: u32,
    showTime: str,
  },
  { calcTime: ({ showType, showTime }) => readSaleTime(showType, showTime) },
) {
  /** Days of the server, counted from 0: "0#2". */
  static readonly ST_OPENDAY = 1;
  /** Dates: "2026-10-1#2026-10-7". */
  static readonly ST_REALDAY = 2;
  /** Dates, but not before a day of the server, counted from 1: "8,2026-10-1#2026-10-7". */
  static readonly ST_MIX = 3;

  /** `midnight` began the day, in seconds; `openDay` is 1 on the server's first day. */
  isOnSale(midnight: number, openDay: number): boolean {
    const { startTime, endTime, st_mixBeginDay } = this.calcTime;
    switch (this.showType) {
      case MeiritehuiVo.ST_OPENDAY:
        return startTime < openDay && openDay <= endTime + 1;
      case MeiritehuiVo.ST_REALDAY:
        return startTime <= midnight && midnight <= endTime;
      case MeiritehuiVo.ST_MIX:
        return openDay >= st_mixBeginDay && startTime < midnight && midnight <= endTime + 1;
      default:
        return false;
    }
  }
}

interface SaleTime {
  /** Days of the server, or midnights in seconds. */
  startTime: number;
  endTime: number;
  st_mixBeginDay: number;
}

function readSaleTime(showType: number, showTime: string): SaleTime {
  const [from, to = ''] = showTime.split('#');
  if (showType === MeiritehuiVo.ST_OPENDAY)
    return { startTime: Number(from), endTime: Number(to), st_mixBeginDay: -1 };
  const [beginDay, date = ''] = showType === MeiritehuiVo.ST_MIX ? from.split(',') : [0, from];
  return { startTime: midnightOf(date), endTime: midnightOf(to), st_mixBeginDay: Number(beginDay) };
}

const midnightOf = (date: string) => midnightOfDate(date) / SECOND;

export const shopTables = {
  mallVos: byKey('shop_2', ShopVo, 'shopId'),
  familyVos: byKey('shop_12', ShopVo, 'shopId'),
  pointsVos: byKey('shop_13', ShopVo, 'shopId'),
  fastShopVos: byKey('shop_3', FastShopVo, 'shopId'),
  scretShopVos: byKey('shop_4', ScretShopVo, 'shopId'),
  fastExchangeVos: byKey('shop_10', FastExchangeVo),
  meiritehuiShopVos: inOrder('shop_11', MeiritehuiVo),
};
