/*
 * Sets up the daily offers and a shop for the coupons that come with them. `offers` feeds both the
 * gift rows and the top-up rows, which meet by the number `ALL_ROW + id`, while `exchanges` lists
 * what coupons buy. One more top-up row covers the offers together.
 */
import { propsTables } from '../../../../src/modules/bag/tables';
import { dailypreferentialTables } from '../../../../src/modules/dailypreferential/tables';
import { DAILY_PREFERENTIAL } from '../../../../src/modules/dailypreferential/terms';
import { userTables } from '../../../../src/modules/user/tables';
import type { Gift } from '../activities';
import { gold, iron, luckStones, petFood, starStones, stones } from '../eventGifts';
import { rows } from '../rows';
import { links, system } from '../systems';

const ID_DAILY_OFFERS = 29_120;
/**
 * Given by the offers and spent in the exchange rows, so both must name this same item.
 */
const COUPON = 'I2900001';
/** The top-up row of all offers together; each offer's own follows by its id. */
const ALL_ROW = 29_030;

/**
 * Each offer gives as many coupons as its price: 1, 3 and 6. Ids are added to `ALL_ROW`, making
 * 29031 to 29033, and must stay unique.
 */
const offers = [
  { id: 1, price: 1, gifts: [gold(10), [COUPON, 1], stones(3)] },
  { id: 2, price: 3, gifts: [gold(30), [COUPON, 3], iron(8)] },
  { id: 3, price: 6, gifts: [gold(60), [COUPON, 6], luckStones(1)] },
];
/**
 * The fourth asks 4 coupons for one luck stone and may be taken 3 times.
 */
const exchanges: [id: number, gift: Gift, coupons: number, most: number][] = [
  [1, stones(5), 1, 10],
  [2, iron(5), 1, 10],
  [3, petFood(5), 2, 5],
  [4, luckStones(1), 4, 3],
  [5, starStones(1), 5, 2],
];
/**
 * `ids` are the offers that the row grants: '1,2,3' for the joint row, a single number for the
 * others.
 */
const sale = (index: number, id: number, ids: number[]) => ({
  index,
  id,
  doSomethingMagicName: 'e_DailyPreBuy',
  doSomethingMagicParam: ids.join(),
});

/**
 * Joining the gifts with ';' leaves commas inside each pair, so a coupon entry reads 'I2900001,3'.
 */
export default [
  rows(propsTables.itemVos, [
    {
      id: COUPON,
      name: '特惠券',
      quality: 3,
      maxNum: 9999,
      icon: 'coupon.png',
      dropicon: 'coupon.png',
      way: [String(ID_DAILY_OFFERS)],
      des: '随每日特惠礼包赠送，可在兑换商店换取材料。',
    },
  ]),
  rows(
    dailypreferentialTables.tbDailyPreBuyData,
    offers.map(({ id, gifts }) => ({ id, rechargeId: ALL_ROW + id, awardPar: gifts.join(';') })),
  ),
  rows(dailypreferentialTables.tbDailyPreSetData, [
    { id: '1', value: String(ALL_ROW) },
    { id: '3', value: '8' },
  ]),
  rows(
    dailypreferentialTables.tbDailyPreExchangeData,
    exchanges.map(([id, gift, coupons, receiveCount]) => ({
      id,
      cost: 'consumItem',
      costPar: `${COUPON},${coupons}`,
      award: 'e_AddItem',
      awardPar: gift.join(),
      receiveCount,
    })),
  ),
  rows(userTables.topUpVo, [
    sale(
      ALL_ROW,
      8,
      offers.map(({ id }) => id),
    ),
    ...offers.map(({ id, price }) => sale(ALL_ROW + id, price, [id])),
  ]),
  ...system({
    id: ID_DAILY_OFFERS,
    name: '每日特惠',
    level: 24,
    icon: 'dailyOffers',
    window: DAILY_PREFERENTIAL,
    menu: { place: 'top', lines: 2, sort: 941 },
    popup: 'none',
  }),
  links({
    [ID_DAILY_OFFERS]: {
      name: '每日特惠',
      icon: 'dailyOffers',
      system: ID_DAILY_OFFERS,
      opens: [DAILY_PREFERENTIAL],
    },
  }),
];
