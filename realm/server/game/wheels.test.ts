/*
 * Plays three wheels through client requests: the one for top-ups, the tower's, and the turntable
 * that takes a stake. The tests follow how spins are earned, what they give, and how one too many
 * is refused with a tip. What a wheel asks for is set through state, commands or deeds, so that no
 * test has to play its way there.
 */
import { expect, test } from 'vitest';
import * as activity from '#proto/activity';
import * as copymap from '#proto/copymap';
import * as own from '#proto/player';
import { TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { DAY } from '../../../src/core/timeUnits';
import { laterLevels } from '../../content/tables/laterLevels';
import { did } from '../rules/deeds';
import { testRealm } from '../testRealm';
import { topUp } from './topUp';

test('the wheel of top-ups counts a spin at once, pays it once, and gives no prize twice', () => {
  const hero = testRealm().play({ lv: 80, allRecharge: 299 });
  const spin = () => hero.ask(own.CS2391_ZhuanPanOpenSchema).last(own.SC2391_ZhuanPanOpenSchema)?.itemId;
  const won = () => hero.ask(own.CS2390_ZhuanPanInfoSchema).last(own.SC2390_ZhuanPanInfoSchema)?.itemId;
  const first = spin()!;
  const before = hero.count(first);
  // The prize is listed as won before it is paid. The first reward request then raises the count,
  // and the second leaves it alone.
  expect(won()).toEqual([first]);
  const after = hero.ask(own.CS2392_GetZhuanPanRewardSchema).count(first);
  expect(after).toBeGreaterThan(before);
  expect(hero.ask(own.CS2392_GetZhuanPanRewardSchema).count(first)).toBe(after);
  expect([spin(), hero.tips]).toEqual([undefined, [419]]);

  hero.state.allRecharge = 9999;
  // One prize is already won, so seven of these spins take the rest of the eight. The last finds
  // none left and is refused with a different tip.
  for (let i = 0; i < 8; i++) spin();
  expect(hero.tips).toEqual([33]);
  expect(new Set(won()).size).toBe(8);
});

test('spins that he has earned before he can get at their wheel wait for him, and then lapse on Monday', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80, items: { [TOPUP_ITEM]: 100 } });
  topUp(hero.player, '3');
  const left = () =>
    hero.ask(activity.CS841_ActivityZhuanPanInfoSchema).last(activity.SC841_ActivityZhuanPanInfoSchema)!
      .leftCount;
  const earned = left();
  expect(earned).toBeGreaterThan(0);
  // Eight days include a Monday, yet the spins stay, because his level does not open the wheel
  // yet. Once it does, the next seven days include another Monday, and they lapse.
  realm.pass(8 * DAY);
  expect(left()).toBe(earned);
  hero.command(`@level ${laterLevels.dualBlades}`);
  expect(left()).toBe(earned);
  realm.pass(7 * DAY);
  expect(left()).toBe(0);
});

test("the tower's wheel empties one pool before the next, for the layers cleared", () => {
  const hero = testRealm().play({ lv: 80 });
  hero.state.fuwentaMaxIndex = 35;
  const spin = () =>
    hero.ask(copymap.CS1306_TianGuanProduceAailySchema).last(copymap.SC1306_TianGuanProduceAailySchema)
      ?.lotteryItemIndex;
  // Ten spins with ten different places empty the first pool. The eleventh comes from the second,
  // which is why that pool lists `pos` alone, and the twelfth is refused.
  expect(new Set(Array.from({ length: 10 }, spin)).size).toBe(10);
  const pos = spin();
  expect([spin(), hero.tips]).toEqual([undefined, [442]]);
  expect(
    hero.ask(copymap.CS1303_TianGuanLotterySchema).last(copymap.SC1303_TianGuanLotterySchema),
  ).toMatchObject({
    lotteryCount: 0,
    lotteryPond: 2,
    AlreadlyLotteryItems: [{ pos }],
  });
});

test('the turntable takes the stake for a spin that was earned, and pays also who leaves', () => {
  const hero = testRealm().play({ lv: laterLevels.dualBlades, gold: 30 });
  const spin = () => hero.ask(activity.CS842_ActivityZhuanPanOptSchema, { type: 0 });
  // He holds the stake of 30 but has earned no spin, so he is refused.
  expect(spin().tips).toEqual([540]);
  // The two sums count together: 60 and 40 make the 100 that earns one spin.
  for (const gold of [60, 40]) did(hero.player, { kind: 'topUp', giftId: '', gold });
  expect(hero.last(activity.SC841_ActivityZhuanPanInfoSchema)).toMatchObject({
    leftCount: 1,
    needRecharge: 200,
  });
  // The stake is gone at once while the prize is still owed. Logging out pays it, so he ends with
  // more than the 30 he began with.
  expect(spin().state.gold).toBe(0);
  expect(spin().tips).toEqual([540]);
  expect(hero.logOut().state.gold).toBeGreaterThan(30);
  // Its window is shut to him.
  const newcomer = testRealm().play({ lv: laterLevels.dualBlades - 1, gold: 30 });
  did(newcomer.player, { kind: 'topUp', giftId: '', gold: 100 });
  expect(newcomer.ask(activity.CS842_ActivityZhuanPanOptSchema, { type: 0 }).state.gold).toBe(30);
});
