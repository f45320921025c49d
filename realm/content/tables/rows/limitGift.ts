/*
 * Lists the goods of the limited-time shop, the two selections offered from them, and the
 * feature's menu entry. `good` makes a row with gold as the currency, and its last argument can
 * replace any column or add a condition.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { MoneyType } from '../../../../src/core/helpers/goods';
import { limitGiftTables } from '../../../../src/modules/limitGift/tables';
import { ID_LIMITGIFT, LIMITGIFT } from '../../../../src/modules/limitGift/terms';
import type { Gift } from '../activities';
import { healing, iron, luckStones, petFood, starStones, stones } from '../eventGifts';
import { rows } from '../rows';
import { system } from '../systems';

/** Its id is for good: players keep how much of it they have bought. */
const good = (
  id: number,
  name: string,
  [itemid, count]: Gift,
  [oldprice, price]: number[],
  most: number,
  more = {},
) => ({
  id: String(id),
  name,
  itemid,
  count,
  moneyType: MoneyType.GOLD,
  oldprice,
  price,
  discount: String(Math.round((price / oldprice) * 10)),
  maxBuyCount: most,
  personNum: most,
  ...more,
});
/**
 * Extra columns for `good` that tie an offer to a noble level.
 */
const noble = (level: number) => ({ checkmagic: 'checkNobleLevel', checkLv: String(level) });

/**
 * The discount is in tenths of the old price, rounded: 38 of 75 gives 5, and 60 of 300 gives 2.
 */
const goods = [
  good(1, '疗伤补给', healing(10), [10_000, 5000], 5, { moneyType: MoneyType.BIND_MONEY }),
  good(2, '强化特供', stones(10), [50, 30], 5),
  good(3, '玄铁特供', iron(10), [20, 12], 5),
  good(4, '灵宠特供', petFood(10), [40, 32], 5),
  good(5, '贵宾2级专享', luckStones(3), [75, 38], 3, noble(2)),
  good(6, '贵宾4级专享', starStones(5), [300, 60], 2, noble(4)),
];

/**
 * The lists name goods by id as strings, so an id must exist above. They differ in one item, 3
 * against 4, and in order.
 */
export default [
  rows(limitGiftTables.limitgiftshop, goods),
  rows(limitGiftTables.timelimitGift, [
    { id: 1, idlist: ['1', '2', '3', '5', '6'] },
    { id: 2, idlist: ['1', '4', '2', '5', '6'] },
  ]),
  ...system({
    id: ID_LIMITGIFT,
    name: '限时礼包',
    level: 33,
    icon: 'limitGift',
    window: LIMITGIFT,
    menu: { place: 'left', lines: 2, sort: 2, fType: GameEnum.MAIN_BTN_TYPE_TIME },
    popup: 'none',
  }),
];
