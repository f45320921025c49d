/*
 * Checks the gold recovery from outside, by sending the requests a client would send and reading
 * the answers, balances and mailboxes. The first test fights bosses on a combat field; the other
 * two use a test realm whose clock they push forward, since ties and the end of a round depend on
 * time.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  CS2103_ZsRecycleBossKillReceiveSchema,
  CS2105_ZsRecycleHongbaoRecycleSchema,
  CS2106_ZsRecycleGoldRankInfoSchema,
  SC2102_ZsRecycleBossKillInfoSchema,
  SC2106_ZsRecycleGoldRankInfoSchema,
} from '#proto/zsrecycle';
import { TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { field, kindOf } from '../combat/testField';
import { mailboxOf } from '../rules/post';
import { testRealm } from '../testRealm';

afterEach(() => void vi.restoreAllMocks());

test('a boss pays his killer once, his first killer by mail, and all who took part', () => {
  const { join, spawn } = field();
  const [first, helper] = [join({ lv: 50 }), join({ lv: 50 })];
  const monsterId = kindOf('黑风寨主');
  const kill = (hero: typeof first) => {
    const boss = spawn('黑风寨主', 4);
    // The helper's single point of damage enters him among those who took part, before the hero
    // deals all the health that is left.
    strike(fighterOf(helper.player), [boss], { skillId: '110000', amount: 1 });
    strike(fighterOf(hero.player), [boss], { skillId: '110000', amount: boss.hp });
  };
  const claim = (hero: typeof first, type: number) => {
    // Gold and I2511401 are added up and compared before and after, so a reward paid in either
    // form shows.
    const before = hero.state.gold + hero.count('I2511401');
    hero.ask(CS2103_ZsRecycleBossKillReceiveSchema, { monsterId, type });
    return hero.state.gold + hero.count('I2511401') - before;
  };
  kill(first);
  // The killer gets 20 once. The helper gets nothing for a kill that was not his, then 2 for
  // taking part, and nothing when he asks again.
  expect([claim(first, 1), claim(first, 1), claim(helper, 1), claim(helper, 0), claim(helper, 0)]).toEqual([
    20, 0, 0, 2, 0,
  ]);
  // The ranking counts the gold of the letter, too.
  const { myCount } = first.ask(CS2106_ZsRecycleGoldRankInfoSchema).last(SC2106_ZsRecycleGoldRankInfoSchema)!;
  // The 100 were entered when the boss fell and the 20 by the claim. His share for taking part is
  // still unclaimed and so is missing here.
  expect(myCount).toBe(100 + 20);
  kill(helper);
  expect(helper.last(SC2102_ZsRecycleBossKillInfoSchema)?.dataList[0]).toMatchObject({
    bossKillPlayerName: first.player.common.name,
    personBossKillStatus: 1,
  });
  // Two of a kind stand and one falls, so no return time is announced.
  const [one] = [spawn('黑风寨主', 4, 0, { respawn: MINUTE }), spawn('黑风寨主', 4, 0, { respawn: MINUTE })];
  const returns = () => Number(helper.last(SC2102_ZsRecycleBossKillInfoSchema)!.dataList[0].reliveTime);
  strike(fighterOf(helper.player), [one], { skillId: '110000', amount: one.hp });
  expect(returns()).toBe(0);
  const letters = ({ player }: typeof first) =>
    mailboxOf(player).mails.filter(({ title }) => title.includes('首杀')).length;
  expect([first, helper].map(letters)).toEqual([1, 0]);
});

test('of two with as much gold, who had it first leads', () => {
  const realm = testRealm();
  const [late, early] = [realm.play({ lv: 50 }), realm.play({ lv: 50 })];
  const recover = (hero: typeof late, count: number) => {
    hero.command(`@item I2511404 ${count}`).ask(CS2105_ZsRecycleHongbaoRecycleSchema, { itemId: 'I2511404' });
    realm.pass(MINUTE);
  };
  // Both end with two packets, but the early one reached that sum a minute before the late one
  // caught up.
  recover(late, 1);
  recover(early, 2);
  recover(late, 1);
  const rank = (hero: typeof late) =>
    hero.ask(CS2106_ZsRecycleGoldRankInfoSchema).last(SC2106_ZsRecycleGoldRankInfoSchema)?.myRank;
  expect([early, late].map(rank)).toEqual([1, 2]);
});

test('red packets bring gold and a rank, which is paid once when the round ends', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 0, items: { I2511404: 2 } });
  // The first request takes both packets at 88 each, which makes 176. The second finds none left,
  // and the third names an item that is no red packet.
  for (const itemId of ['I2511404', 'I2511404', TOPUP_ITEM])
    hero.ask(CS2105_ZsRecycleHongbaoRecycleSchema, { itemId });
  const ranking = () => hero.ask(CS2106_ZsRecycleGoldRankInfoSchema).last(SC2106_ZsRecycleGoldRankInfoSchema);
  expect([hero.state.gold, ranking()?.myRank]).toEqual([176, 1]);
  hero.logOut();
  // The round ends while he is logged out, so the reward has to wait for him as a letter.
  realm.pass(8 * DAY);
  hero.logIn();
  expect(mailboxOf(hero.player).mails.filter(({ title }) => title === '元宝排行奖励')).toHaveLength(1);
  expect(ranking()?.myRank).toBe(0);
});
