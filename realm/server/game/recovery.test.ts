/*
 * Plays whole days on a test realm to check what is sold back of yesterday's missed tasks and
 * dungeon entries. The first test covers prices, rewards and limits of bounties; the second covers
 * dungeon entries, including a run that crosses midnight. Both read the offer through the same
 * request a client sends, and move the realm's clock instead of waiting.
 */
import { expect, test } from 'vitest';
import { CS1993_MaterialCopySweepSchema } from '#proto/copymap';
import * as welfare from '#proto/welfare';
import { midnightOf } from '../../../src/core/helpers/days';
import { DAY } from '../../../src/core/timeUnits';
import { bountyTables, offersFor } from '../../../src/modules/bountyTask/tables';
import { HuoYueDuTaskMainEnum } from '../../../src/modules/daily/tables';
import { enterCopy, fellAll } from '../copies/testRuns';
import { did } from '../rules/deeds';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

const BOUNTY = 1;
const MATERIALS = 3;

const offerOf = (hero: TestClient, id: number) =>
  hero
    .ask(welfare.CS1208_GetResourceRecoveryLIstSchema)
    .last(welfare.SC1208_GetResourceRecoveryLIstSchema)
    ?.resourcelist.find(({ recoveryid }) => recoveryid === id);
const bounties = (hero: TestClient) => offerOf(hero, BOUNTY);

test("yesterday's undone tasks are sold back: first for coins, then extra for gold, and no more than were missed", () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 40, gold: 100, bindMoney: 100_000 });
  const recover = (recoveryNum: number) =>
    hero.ask(welfare.CS1209_RecoveryResourceSchema, { recoveryId: BOUNTY, recoveryNum });
  // Logged out while the time passes, so the offer must be right on his return.
  const sleep = (days: number) => {
    hero.logOut();
    realm.pass(days * DAY);
    hero.logIn();
  };
  // Seven done leave three missed, as the offer after the night shows.
  for (let i = 0; i < 7; i++)
    hero.player.game.turn.run(() => did(hero.player, { kind: 'task', of: 'bounty', id: '' }));
  expect(bounties(hero)).toBeUndefined();

  sleep(1);
  // Each call acts on what the earlier ones left. 4 exceeds the three on offer, -1 and 0 are below
  // one; then 3 buys all the normal ones, 2 both extra ones, and nothing remains for the last.
  const tips = [4, -1, 0, 3, 2, 1].map((times) => recover(times).tips[0]);
  expect(tips).toEqual([603, 603, 603, undefined, undefined, 603]);
  expect(bounties(hero)).toMatchObject({ recoveryTotalNum: 3, recoveryNum: 0, vipRecoveryNum: 0 });
  // Two extra ones bring what bounties pay on average, those for coins half the experience.
  const paid = offersFor(rowsOf(bountyTables.bountyIdTask), 40, 0).map(({ rewardPars }) =>
    rewardPars.flat().map(Number),
  );
  // Column 0 of the rewards is compared with experience, column 1 with bindMoney.
  const average = (column: number) => paid.reduce((sum, row) => sum + row[column], 0) / paid.length;
  // Three at half the experience and two at the whole make 1.5 + 2 = 3.5 averages.
  expect(hero.state.currentExp / average(0)).toBeCloseTo(3 / 2 + 2, 2);
  // Three for coins cost 6000, or 2000 each, and bring no coins themselves; the two extra ones
  // cost 20 gold.
  expect([hero.state.bindMoney, hero.state.gold]).toEqual([94_000 + 2 * average(1), 80]);

  sleep(3);
  // Three days away still offer ten, not thirty: only the last day counts.
  expect(bounties(hero)).toMatchObject({ recoveryTotalNum: 10, recoveryNum: 10 });
  // The second band begins at that very level.
  hero.command('@level 60');
  const before = hero.state.bindMoney;
  recover(1);
  // Twice the 2000 that one cost at level 40.
  expect(before - hero.state.bindMoney).toBe(4000);

  // He has asked for what was on offer before midnight.
  for (let i = 0; i < 10; i++)
    hero.player.game.turn.run(() => did(hero.player, { kind: 'task', of: 'bounty', id: '' }));
  realm.pass(DAY);
  const { tips: refusal, order } = recover(1);
  // With all ten done nothing is on offer; the tip is followed by a fresh list.
  expect([refusal, order]).toEqual([[603], [8, 1208]]);
});

test('of a dungeon, the entries that have lapsed are sold back', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 99, bindMoney: 1_000_000 }).command('@privilege 1');
  const missed = () => offerOf(hero, MATERIALS)?.recoveryNum;
  const left = () =>
    realm.game.named('dailyEntries', String(HuoYueDuTaskMainEnum.MATERIALCOPY))!(hero.player).left;
  const all = left();
  hero.ask(CS1993_MaterialCopySweepSchema, { mapId: 'F400' });
  // The sweep has used up some entries, so what is left now must be what tomorrow's offer holds.
  const lapsed = left();
  expect(lapsed).toBeLessThan(all);
  realm.pass(DAY);
  expect([missed(), left()]).toEqual([lapsed, all]);
  // Nor does it matter that he was away.
  hero.logOut();
  realm.pass(3 * DAY);
  hero.logIn();
  expect(missed()).toBe(all);

  // One that he still uses, in a fight over midnight, is no longer sold, whatever he has bought back meanwhile.
  realm.pass(midnightOf(realm.game.now(), 1) - realm.game.now() - 1000);
  enterCopy(hero, 'F400');
  realm.pass(2000);
  expect(missed()).toBe(all);
  hero.ask(welfare.CS1209_RecoveryResourceSchema, { recoveryId: MATERIALS, recoveryNum: 1 });
  expect(missed()).toBe(all - 1);
  fellAll(hero);
  // One was bought and one taken by the finished fight, which counts for yesterday: today's
  // entries are still complete.
  expect([missed(), left()]).toEqual([all - 2, all]);
});
