/*
 * Plays the treasure draws through a client: paying keys, filling and emptying the store, claiming
 * the day's reward, and what a long run of draws opens up. The first test works with scarce keys
 * and a full bag. The second makes 300 draws, enough to reach the second pool and the hunting
 * grounds.
 */
import { expect, test } from 'vitest';
import { CS816_OpenPanelSchema, SC816_OpenPanelSchema } from '#proto/activity';
import { CS157_SwitchMapFreeSchema } from '#proto/common';
import { ItemContainerTypeEnum } from '#proto/item';
import * as lottery from '#proto/lottery';
import { DAY } from '../../../src/core/timeUnits';
import { SKILL_BOOK } from '../../content/items';
import { FULL_WISH, TREASURE_KEY as KEY } from '../../content/tables/treasurePools';
import { inventoryOf } from '../items/Inventory';
import { type TestClient, testRealm } from '../testRealm';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;
const draw = (hero: TestClient, drawCount: number) =>
  hero.ask(lottery.CS683_LotteryDrawSchema, { drawCount });
/**
 * Adds up the counts of the stacks, not the cells they take.
 */
const stored = ({ player }: TestClient) =>
  inventoryOf(player)
    .all([LotteryStore])
    .reduce((sum, { count }) => sum + count, 0);

test('draws cost keys and fill the store, which is emptied as far as the bag has room', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80, items: { [KEY]: 12 } });
  expect(draw(hero, 10).last(lottery.SC683_LotteryDrawSchema)?.itemID).toHaveLength(10);
  expect(hero.last(lottery.SC680_LotteryInfoSchema)).toMatchObject({
    totalCount: 10,
    todayCount: 10,
    score: 10,
  });
  // Two keys are left of twelve, too few for ten draws. Two draws could be paid for but are no
  // size on offer, and neither is -1.
  for (const refused of [10, 2, -1]) expect(draw(hero, refused).tips).toHaveLength(1);
  expect([hero.count(KEY), stored(hero), hero.redDots.Treasure_1]).toEqual([2, 10, 1]);

  const inventory = inventoryOf(hero.player);
  // With no free cell left the store can't be emptied, and the player is told so.
  while (inventory.freeCell(BACKPACK) !== undefined) inventory.give({ id: 'E1010000' });
  expect(hero.ask(lottery.CS687_LotteryTakeSchema).tips).toEqual([121]);
  expect(stored(hero)).toBeGreaterThan(0);
  // Ten cells become free, enough for ten prizes even if none of them stack.
  inventory.transaction(() => inventory.remove('E1010000', 10));
  expect(hero.ask(lottery.CS687_LotteryTakeSchema).tips).toEqual([]);
  expect(stored(hero)).toBe(0);

  expect(
    hero.ask(lottery.CS689_LotteryRewardSchema).last(lottery.SC680_LotteryInfoSchema)?.todayRewardId,
  ).toBe(10);
  // The step at ten draws has been claimed and the next is not reached, so nothing is sent.
  expect(hero.ask(lottery.CS689_LotteryRewardSchema).order).toEqual([]);
  // A new day starts again at no draws, so yesterday's ten earn nothing.
  realm.pass(DAY);
  expect(hero.ask(lottery.CS689_LotteryRewardSchema).order).toEqual([]);
});

test('many draws bring a great prize for certain, the hunting grounds and the second pool', () => {
  // The keys pay for exactly thirty rounds of ten.
  const hero = testRealm().play({ lv: 80, items: { [KEY]: 300, [SKILL_BOOK]: 24 } });
  const enter = () => hero.ask(CS157_SwitchMapFreeSchema, { id: 'XB_30001' });
  expect(enter().tips).toEqual([156]);
  const won = Array.from(
    { length: 30 },
    () => draw(hero, 10).last(lottery.SC683_LotteryDrawSchema)!.itemID,
  ).flat();
  // He has as many as he can use.
  expect(won).not.toContain(SKILL_BOOK);
  // A run of misses is bound to end by draw number `FULL_WISH`, so the first that many prizes must
  // hold a great one.
  expect(won.slice(0, FULL_WISH).some((id) => id.startsWith('E915'))).toBe(true);
  expect(hero.last(lottery.SC680_LotteryInfoSchema)).toMatchObject({
    id: 2,
    totalCount: 300,
    todayCount: 300,
  });
  // The event that shows the pool's prizes follows.
  expect(hero.ask(CS816_OpenPanelSchema, { id: 'yyhd08' }).last(SC816_OpenPanelSchema)?.param).toBe(2);
  // The same transfer that was refused at the start now lets him in.
  expect(enter().player.common.mapId).toBe('30001');
});
