// How a feature puts its items on sale, from its own rows file:
//
//     ...sell('I0700001', 20),                                   // in the mall and in quick buy, for 20 gold
//     shelve('points', 'I0700001', 60, { limit: { day: 5 } }),
//     quickBuy('I0700002', 30, { noble: 'expCopy', rise: 10 }),
import { GameEnum } from '../../../src/core/GameEnum';
import { type Money, moneyTypes } from '../../../src/core/helpers/goods';
import { type Allowance, copyWithNoble } from '../../../src/modules/noble/tables';
import { shopTables } from '../../../src/modules/shop/tables';
import { fastBuyId } from '../../../src/modules/shop/terms';
import { UIEnum } from '../../../src/ui/UIEnum';
import { rows, type TableRows } from './rows';
import type { Link } from './systems';

/** Links to the shops, for the `way` of an item that they sell; and to where contribution is earned. */
export const shopLinks = { mall: 2501, family: 2502, points: 2503, contribution: 2504 } as const;

/** The systems that open the shop window's tabs. */
export const shopSystems = { mall: 2051, family: 2052, points: 2053 } as const;

/** A link into the mall, to the last of these items that is on sale there. */
export const mallLink = (name: string, itemIds?: string[]): Link => ({
  name,
  icon: 'shop',
  system: shopSystems.mall,
  opens: [UIEnum.SHOP, 1],
  extras: itemIds,
});

const shops = {
  mall: { table: shopTables.mallVos, prefix: 'SHOP', money: 'gold', linkId: GameEnum.LINK_ID_TOP_UP },
  family: {
    table: shopTables.familyVos,
    prefix: 'FAMILY',
    money: 'familyMoney',
    linkId: shopLinks.contribution,
  },
  points: { table: shopTables.pointsVos, prefix: 'POINTS', money: 'points', linkId: shopLinks.mall },
} as const;

/** Gold spent on goods that earns one point. */
export const GOLD_PER_POINT = 10;
const MOST_AT_ONCE = 999;
/** Behind all that have asked for a place. */
const ANY_PLACE = 1000;
/** No allowance reaches further. */
const PRICE_TIERS = 20;

interface Terms {
  /** Items for one purchase. */
  count?: number;
  /** By default the shop's own; gold in quick buy. */
  money?: Money;
  /** The price before a discount. */
  was?: number;
  limit?: { day: number } | { week: number } | { ever: number };
  /** For one purchase. */
  most?: number;
}

interface ShelfTerms extends Terms {
  /** Its place on the page, the lowest first. */
  place?: number;
  /** Who sees it: `{ checkLevel: 30, checkSystemOpen: 205 }`. */
  when?: Record<string, string | number>;
  /** For a second offer of an item in one shop, which also needs a name of its own. */
  variant?: { id: string; name: string };
}

interface QuickTerms extends Terms {
  /** The nobility's allowance that limits it. Each purchase of a day then costs `rise` more than the last. */
  noble?: Allowance;
  rise?: number;
  /** For an item that brings money or experience: the player gets that at once. */
  isUsed?: boolean;
  /** What comes with each purchase: "I0100001,2;I0100004,1". */
  extraItems?: string;
}

/** The columns that all tables of goods have. */
function goodRow(shopId: string, itemId: string, price: number, terms: Terms) {
  const { count = 1, money = 'gold', was, limit, most = MOST_AT_ONCE } = terms;
  const { day = 0, week = 0, ever = 0 }: { day?: number; week?: number; ever?: number } = limit ?? {};
  return {
    shopId,
    type: limit ? GameEnum.LIMIT_SHOP : 0,
    itemId,
    count,
    moneyType: Number(Object.keys(moneyTypes).find((type) => moneyTypes[Number(type)] === money)),
    price,
    oldPrice: was ?? price,
    rate: was ? Math.round((price / was) * 100) : 0,
    maxBuyCount: most,
    personNum: day,
    personWeekNum: week,
    maxCount: ever,
  };
}

/** The same for the mystery shop and the daily special, whose `rate` is in tenths. */
export function specialRow(...good: Parameters<typeof goodRow>) {
  const row = goodRow(...good);
  return { ...row, rate: row.rate / 10 };
}

/** A good on a tab of the shop window. */
export function shelve(
  shop: keyof typeof shops,
  itemId: string,
  price: number,
  terms: ShelfTerms = {},
): TableRows {
  const { table, prefix, money, linkId } = shops[shop];
  const { place = ANY_PLACE, when = {}, variant } = terms;
  return rows(table, [
    {
      ...goodRow(`${prefix}_${variant?.id ?? itemId}`, itemId, price, { money, ...terms }),
      index: place,
      name: variant?.name,
      conditions: Object.keys(when),
      conditionPars: Object.values(when).map((values) => String(values).split(',')),
      linkId,
    },
  ]);
}

/** A good that is offered wherever the item is missing. */
export function quickBuy(itemId: string, price: number, terms: QuickTerms = {}): TableRows {
  const { noble, rise = 0, isUsed, extraItems } = terms;
  const tiers = Array.from({ length: PRICE_TIERS }, (_, i) => `${i + 1},${i + 1},${price + i * rise}`);
  return rows(shopTables.fastShopVos, [
    {
      ...goodRow(fastBuyId(itemId), itemId, price, terms),
      ...(noble && { isGuiZhu: copyWithNoble.indexOf(noble), dailycount: tiers.join(';') }),
      isUse: Number(!!isUsed),
      extraItems,
    },
  ]);
}

/** A material, in the mall and in quick buy at one price. */
export function sell(
  itemId: string,
  price: number,
  terms: Omit<ShelfTerms, 'limit' | 'variant'> & Pick<QuickTerms, 'isUsed'> = {},
): TableRows[] {
  return [shelve('mall', itemId, price, terms), quickBuy(itemId, price, terms)];
}
