/*
 * Checks `ShopModel` against small tables and a made-up player of level 30: which goods a shop
 * shows, when an item counts as on sale, how conditions and daily specials are judged, and what a
 * tier costs. The tables and models are set up before `ShopModel.instance` is taken. All tests
 * share that one model, so the purchase counts that one test sets are still there in the next.
 */
import { describe, expect, test, vi } from 'vitest';
import { TIP_SOLD_OUT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import type { Row } from '../../core/tables/record';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { ShopModel } from './ShopModel';
import { FastShopVo, MeiritehuiVo, ShopVo } from './tables';

// Vitest lifts this above the imports, so `ShopModel` loads without the real window manager, which
// only `showFastBuy` uses.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

/**
 * `daily` carries two limits to show which one counts, and `twice` appears again in `shop_12` at
 * another price.
 */
const mall: Row<typeof ShopVo>[] = [
  { shopId: 'plain' },
  { shopId: 'daily', itemId: 'Ibox', personNum: 2, maxCount: 9 },
  { shopId: 'weekly', personWeekNum: 2 },
  { shopId: 'late', conditions: ['checkLevel'], conditionPars: [['31']] },
  { shopId: 'twice', price: 1 },
];
Global.initTable(
  writeTables([
    ['shop_2', writeTable('shop_2', ShopVo, mall)],
    ['shop_12', writeTable('shop_12', ShopVo, [{ shopId: 'twice', price: 2 }])],
    ['shop_13', writeTable('shop_13', ShopVo, [{ shopId: 'other' }])],
  ]),
);
const showTip = vi.fn();
giveModels({
  tips: { showTip },
  user: { lv: 30, userData: { zhuanshengLv: 1 }, data: { base: { 79: 7 } } },
  systemPrem: { checkSysOpen: (id: number) => id === 1 },
  props: {
    getItemVoById: () => undefined,
    equipVos: { Eworn: { avatars: ['7'] } },
    getPropCount: () => 0,
    // Each of these lookups knows one id, so every guard case below succeeds through a single
    // route; `Eworn` is found by its avatar 7, which equals the entry 79 in the user's `base`.
    isInwear: (id: string) => Number(id === 'Ebody'),
    getPropCountInWh: (id: string) => Number(id === 'Estored'),
    getPropCountInTreasure: () => 0,
  },
});
const model = ShopModel.instance;

test('a shop shows what the server lists, but for what is sold out or not for the player', () => {
  const shown = () => model.getShopArrByType(2).map((good) => good.shopId);
  expect(shown()).toEqual([]);
  model.initShowShopIdList(2, ['weekly', 'unknown', 'late', 'daily', 'plain']);
  // `unknown` is in no table and `late` asks for level 31; the rest keep the server's order.
  expect(shown()).toEqual(['weekly', 'daily', 'plain']);
  model.limitShopCount.set('plain', 5);
  model.limitShopCount.set('daily', 2);
  model.limitShopCount.set('weekly', 3);
  // `plain` has no limit, so five purchases do not remove it, while `weekly` at 3 of 2 counts as
  // sold out just like `daily` at 2 of 2.
  expect(shown()).toEqual(['plain']);
});

test('nobody is led to what he has bought up, and he hears so', () => {
  const visit = () => model.checkOnSale(1, 'Ibox', true);
  // The test before left this at 2, so it has to be lowered first.
  model.limitShopCount.set('daily', 1);
  expect([visit(), showTip.mock.calls]).toEqual([true, []]);
  model.limitShopCount.set('daily', 2);
  expect([visit(), showTip.mock.calls]).toEqual([false, [[TIP_SOLD_OUT]]]);
});

test('of two goods with one id, the later table has it', () => {
  expect(model.shopVos.twice?.price).toBe(2);
});

test.for([
  ['checkLevel', '30,0', true],
  ['checkLevel', '10,29', false],
  ['checkZhuanShengLevel', '2', false],
  ['checkSystemOpen', '1', true],
  ['checkSystemOpen', '2', false],
  ['checkGurad', 'Enew', true],
  ['checkGurad', 'Estored', false],
  ['checkGurad', 'Eworn', false],
  ['checkGurad', 'Ebody', false],
  ['checkMoon', '1', true],
] as const)('the condition %s %s is %s', ([name, values, passes]) => {
  // `checkLevel` with 1 goes first and passes, so the result hangs on the second name being
  // matched with the second group of values. An upper bound of 0 means none, which is why `30,0`
  // passes at level 30.
  expect(model.checkCondition(['checkLevel', name], [['1'], values.split(',')])).toBe(passes);
});

describe('daily specials', () => {
  const { ST_OPENDAY, ST_REALDAY, ST_MIX } = MeiritehuiVo;
  const special = (row: Row<typeof MeiritehuiVo>) => Object.assign(new MeiritehuiVo(), row);

  // The server opened on the first of May.
  test.for([
    [ST_OPENDAY, '0#1', [1, 2]],
    [ST_REALDAY, '2027-5-2#2027-5-3', [2, 3]],
    [ST_MIX, '1,2027-5-2#2027-5-4', [3, 4]],
    [ST_MIX, '4,2027-5-2#2027-5-4', [4]],
    [0, '0#9', []],
  ] as const)('of kind %i with "%s" sell on the days %j', ([showType, showTime, days]) => {
    // Months count from 0 in `Date`, so 4 is May, and the day of the month doubles as the server's
    // open day. `0#1` sells on days 1 and 2, so that range counts from 0.
    const isOnSale = (day: number) =>
      model.checkMeiritehuiOnTime(
        special({ showType, showTime }),
        new Date(2027, 4, day).getTime() / 1000,
        day,
      );
    expect([1, 2, 3, 4, 5].filter(isOnSale)).toEqual(days);
  });

  test('count by their first limit', () => {
    model.meiritehuiLeftCount.set('bought', 1);
    expect(model.getMeiritehuiCounts(special({ shopId: 'bought', personNum: 3, maxCount: 9 }))).toEqual([
      2, 3,
    ]);
    expect(model.getMeiritehuiCounts(special({ activityLimitNum: 4, personWeekNum: 9 }))).toEqual([4, 4]);
    // Without a limit both numbers are 0, so a 0 here does not by itself mean sold out, unlike in
    // `getLeft`.
    expect(model.getMeiritehuiCounts(special({}))).toEqual([0, 0]);
  });
});

test('the last tier that holds a purchase gives its price', () => {
  // A tier reads from, to, price. 4 falls in the first; 5 touches both and takes the later price
  // of 20; 11 is beyond the last and has no price.
  const good = Object.assign(new FastShopVo(), { dailycount: '1,5,10;5,10,20' });
  expect([4, 5, 10, 11].map((n) => good.getPriceByCount(n))).toEqual([10, 20, 20, undefined]);
});
