// Each limited deed is done until it is refused, and has worked exactly as often as its row says.
import { expect, test } from 'vitest';
import { CS848_DailyPreExchangeSchema } from '#proto/activity';
import * as cangbaotu from '#proto/cangbaotu';
import { CS3020_FastExchangeOpenSchema } from '#proto/exchange';
import { CS326_BuyGoodsSchema } from '#proto/item';
import { CS406_NpcExchangeSchema } from '#proto/npc';
import {
  CS2870_TimeLimitLiBaoEndTimeSchema,
  CS2871_TimeLimitLiBaoSchema,
  CS2872_BuyTimeLimitLiBaoSchema,
  SC2871_TimeLimitLiBaoSchema,
} from '#proto/shop';
import { moneyTypes } from '../../../src/core/helpers/goods';
import { dailypreferentialTables } from '../../../src/modules/dailypreferential/tables';
import { limitGiftTables } from '../../../src/modules/limitGift/tables';
import { npcEnterTabBase } from '../../../src/modules/npcEnter/tables';
import { shopTables } from '../../../src/modules/shop/tables';
import { type Good, limitOf } from '../../../src/modules/shop/terms';
import { treasureMapTables } from '../../../src/modules/treasureMap/tables';
import { DIG_TIME } from '../../../src/modules/treasureMap/terms';
import { COMMON_TREASURE_MAP } from '../../content/fieldPlay';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { setAmounts } from '../amounts';
import { inventoryOf } from '../items/Inventory';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

const RICH = 1e8;
const NOBLEST = 10;
/** No limit is higher. */
const MOST = 100;

/**
 * Enough of each currency that the price doesn't end a row of purchases before the limit does.
 */
const wealth = Object.fromEntries(Object.values(moneyTypes).map((of) => [of!, RICH]));

function richHero(): TestClient {
  const hero = testRealm().play({ lv: ALL_OPEN, ...wealth });
  Object.assign(hero.player.data, { nobleLv: NOBLEST, vipLv: 15 });
  return hero.command('@guild 青云门').command('@item I0200002 99').command('@item I2900001 99');
}

/**
 * Written out as text, so that two states can be compared with `===`. Only currencies, ids and
 * counts go in; a change to anything else about him doesn't count as a deed done.
 */
const holdings = ({ player }: TestClient) =>
  JSON.stringify([
    Object.values(moneyTypes).map((of) => player.state[of!]),
    inventoryOf(player)
      .all()
      .map(({ id, count }) => [id, count]),
  ]);

/** What he pays or gets tells that it has worked. */
function timesDone(hero: TestClient, deed: () => void): number {
  // Counts the deeds before the first that changes nothing. With a limit of 3 the first three
  // change his holdings, the fourth doesn't, and the answer is 3. The refused deed has been asked
  // for as well.
  for (let times = 0; times < MOST; times++) {
    const before = holdings(hero);
    deed();
    if (holdings(hero) === before) return times;
  }
  // Reached only if he was never refused; it keeps a deed without any limit from going on for
  // ever.
  return MOST;
}

const { familyVos, fastExchangeVos, mallVos, meiritehuiShopVos, pointsVos } = shopTables;
/**
 * Some tables are arrays and others are records by id; `Object.values` reads both.
 */
const all = <Row>(rows: Record<string, Row> | Row[]): Row[] => Object.values(rows);

/** By name, how often each may be done, and how. */
const limited: Record<string, (hero: TestClient) => [name: string, most: number, deed: () => void][]> = {
  goods: (hero) =>
    [mallVos, familyVos, pointsVos, meiritehuiShopVos].flatMap((table) =>
      all<Good>(rowsOf<Record<string, Good> | Good[]>(table)).flatMap((good) => {
        // Goods without a limit give an empty list, which `flatMap` drops: there is no number to
        // hold them against.
        const most = limitOf(good)?.most;
        const buy = () => void hero.ask(CS326_BuyGoodsSchema, { id: good.shopId, count: 1 });
        return most ? [[good.shopId, most, buy]] : [];
      }),
    ),
  // Which gift shop is on offer is the realm's choice, so its id is read from the answer, and the
  // gifts to try are those in the row of that id.
  gifts(hero) {
    hero.ask(CS2870_TimeLimitLiBaoEndTimeSchema);
    const shopId = hero.ask(CS2871_TimeLimitLiBaoSchema).last(SC2871_TimeLimitLiBaoSchema)!.libaoId;
    return rowsOf(limitGiftTables.timelimitGift)[shopId].idlist.map((id) => [
      id,
      rowsOf(limitGiftTables.limitgiftshop)[id].personNum,
      () => void hero.ask(CS2872_BuyTimeLimitLiBaoSchema, { shopId, libaoId: Number(id), count: 1 }),
    ]);
  },
  // As a coupon exchange asks for two pieces, its limit in deeds is half that of the row, rounded
  // down: a `receiveCount` of 5 allows two deeds, and the fifth piece is never asked for.
  exchanges: (hero) => [
    // Two at a time.
    ...all(rowsOf(dailypreferentialTables.tbDailyPreExchangeData)).map(
      ({ id, receiveCount }): [string, number, () => void] => [
        `coupons' exchange ${id}`,
        Math.floor(receiveCount / 2),
        () => void hero.ask(CS848_DailyPreExchangeSchema, { id, count: 2 }),
      ],
    ),
    ...all(rowsOf(fastExchangeVos)).map(({ id, limit }): [string, number, () => void] => [
      `exchange ${id}`,
      limit,
      () => void hero.ask(CS3020_FastExchangeOpenSchema, { id, type: 1 }),
    ]),
    ...all(rowsOf(npcEnterTabBase.npcExchangeVos)).map(({ id, dayLimit }): [string, number, () => void] => [
      `somebody's exchange ${id}`,
      dayLimit,
      () => void hero.ask(CS406_NpcExchangeSchema, { id, type: 1 }),
    ]),
  ],
};

// One hero does all the deeds of a kind in turn, so what he has bought or spent on one row is
// still so at the next.
test.each(Object.entries(limited))('%s: each is given as often as its row says', (_, dealsOf) => {
  const hero = richHero();
  const done = dealsOf(hero).map(([name, most, deed]) => ({ name, most, times: timesDone(hero, deed) }));
  // What he needs no more, or may not have, isn't sold to him at all.
  expect(done.filter(({ times, most }) => times && times !== most)).toEqual([]);
  // Rows that never worked are passed over above, so without this a realm that refused everything
  // would pass. Of 10 rows at least 6 must have worked.
  expect(done.filter(({ times }) => times).length).toBeGreaterThan(done.length / 2);
});

test('maps that were given back are dug up once each, behind those of the day', () => {
  const hero = richHero().command(`@item ${COMMON_TREASURE_MAP} 30`);
  const most = Number(rowsOf(treasureMapTables.tbTreasureMapConfigData).maxUse.value);
  // One use is left of the day's, and two were given back.
  setAmounts(hero.player, { cangBaoTuUseCount: most - 1, cangBaoTuExtCount: 2 });
  let chambers = 0;
  // One dig is the whole way: open a map, go to the spot that the answer names, let the digging
  // time pass, and report its end. Without a spot he returns at once with his holdings unchanged,
  // which ends the count.
  const digs = timesDone(hero, () => {
    hero.ask(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType: 1 });
    sceneOf(hero.player).show(hero.player);
    const spot = hero.last(cangbaotu.SC3002_OpenCangBaoTuSchema);
    if (!spot) return;
    sceneOf(hero.player).switchMap(hero.player, spot.mapId, spot.point);
    hero.realm.pass(DIG_TIME);
    if (
      hero.ask(cangbaotu.CS3003_ReadEndCangBaoTuToSchema).last(cangbaotu.SC3003_ReadEndCangBaoTuToSchema)
        ?.param
    )
      chambers++;
  });
  // One of the day and two given back make 3. Each dig whose answer bore a `param` is expected to
  // leave room for one more, so with one of them it is 4.
  expect(digs).toBe(1 + 2 + chambers);
});
