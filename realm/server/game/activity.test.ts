/*
 * Plays the timed events through test clients on a realm whose clock the tests move themselves.
 * Requests go in by `ask`, while deeds and payments may also come straight through `did`, `topUp`
 * and `trade`; the outcome is read from the last panel, the tips, the red dots or the mailbox.
 * Every test makes a realm of its own, so none depends on another. Order counts within a test:
 * rounds are closed at midnight, so deeds must come before the `pass` that ends a round, and
 * letters are looked for after it.
 */
import { expect, test } from 'vitest';
import {
  ActivityRewardStatusEnum,
  CS816_OpenPanelSchema,
  CS817_ReciveRewardSchema,
  CS819_MysteryShopOptSchema,
  CS844_ActivityShowSubTabSchema,
  SC816_OpenPanelSchema,
  SC817_ReciveRewardSchema,
  SC824_MysteryShopInfoSchema,
  SC822_NoticeCanRewardSchema,
  SC844_ActivityShowSubTabSchema,
} from '#proto/activity';
import { RankingTypeEnum, ResultTypeEnum } from '#proto/base';
import { CS2300_GetSysPushAwardSchema } from '#proto/common';
import { CS326_BuyGoodsSchema, CS327_DragonEquipUpSchema } from '#proto/item';
import { CS750_ShowRankingSchema, SC750_ShowRankingSchema } from '#proto/rank';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { DAY } from '../../../src/core/timeUnits';
import { mouse_gold } from '../../../src/modules/operationActivity/terms';
import { pushTables } from '../../../src/modules/pushActivity/tables';
import { PUSH_ACTIVITY } from '../../../src/modules/pushActivity/terms';
import { userTables } from '../../../src/modules/user/tables';
import { MainId } from '../../../src/ui/activity/terms';
import { welfareBosses } from '../../content/bosses';
import { did } from '../rules/deeds';
import { setLevel } from '../rules/growth';
import { mailboxOf } from '../rules/post';
import { isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';
import { topUp } from './topUp';

/**
 * UNDERWAY is a goal not yet reached, NORECEIVE one reached but not claimed, RECEIVE one already
 * claimed.
 */
const { UNDERWAY, NORECEIVE, RECEIVE } = ActivityRewardStatusEnum;

/**
 * It asks anew at each call, so the answer shows the state of this moment and not that of an
 * earlier panel.
 */
const panel = (hero: TestClient, id: string) =>
  hero.ask(CS816_OpenPanelSchema, { id }).last(SC816_OpenPanelSchema)!;
const statuses = (hero: TestClient, id: string) =>
  panel(hero, id).activityInfo.map((sub) => sub.rewardStatus);
/**
 * Rewards are numbered from 1, but `statuses` is an array from 0: the reward claimed with `n` 2 is
 * found at index 1.
 */
const claim = (hero: TestClient, id: string, n: number) =>
  hero.ask(CS817_ReciveRewardSchema, { id, index: `${id}_${n}` });

test('a day counts once, its reward is paid once, and the red dot follows', () => {
  const realm = testRealm();
  // The second login falls on the same day. `countDay` compares `lastDay` with today's midnight,
  // so the count stays at one and the second reward stays under way.
  const hero = realm.play({ lv: 30 }).logOut().logIn();
  expect(statuses(hero, 'kfhd1').slice(0, 2)).toEqual([NORECEIVE, UNDERWAY]);
  expect(hero.redDots.OpenActivity_0).toBe(1);
  expect(claim(hero, 'kfhd1', 2).tips).toEqual([1102]);

  const stones = hero.count('I0200001');
  // The result must come before the panel: the client marks the reward as taken when it reads 817,
  // and the 816 after it puts the true state in place.
  expect(claim(hero, 'kfhd1', 1).order.filter((id) => id === 816 || id === 817)).toEqual([817, 816]);
  expect(claim(hero, 'kfhd1', 1).tips).toEqual([28_101]);
  expect(hero.count('I0200001')).toBe(stones + 5);
  expect(hero.redDots.OpenActivity_0).toBe(0);

  // A whole day crosses one midnight, whatever the hour at which the realm began. `newDay` then
  // counts the second day without a new login, and the client hears of the reward unasked.
  realm.pass(DAY);
  expect(hero.heard(SC822_NoticeCanRewardSchema).map(({ index }) => index)).toContain('kfhd1_2');
  expect(statuses(hero, 'kfhd1').slice(0, 3)).toEqual([RECEIVE, NORECEIVE, UNDERWAY]);
  expect(panel(hero, 'nothing').activityInfo).toEqual([]);
});

test('spending counts for the day, comes back by mail once, and the next day begins at nothing', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 1000 });
  // Five purchases at 50 gold go through and the sixth is refused, which gives the single tip and
  // the 250 gold below. The 12 in `param` is the gold that the letter brings later.
  for (let i = 0; i < 6; i++) claim(hero, 'yyhd13', 1);
  expect(hero.tips).toEqual([28_101]);
  expect(panel(hero, 'yyhd16')).toMatchObject({ count: 250, param: 12 });
  expect(panel(hero, 'yyhd06').totalRecharge).toBe(250);

  hero.logOut();
  // Two midnights pass while he is away. The first closes the day's round and deletes its tally,
  // so the second has nothing to refund and there is one letter, not two.
  realm.pass(2 * DAY);
  const refunds = mailboxOf(hero.player).mails.filter(({ title }) => title === '消费返还');
  expect(refunds.map(({ reward }) => reward)).toEqual([[{ of: 'gold', count: 12 }]]);
  realm.pass(7 * DAY);
  expect(mailboxOf(hero.player).mails.filter(({ title }) => title === '消费有礼')).toHaveLength(1);
  expect(panel(hero.logIn(), 'yyhd16').count).toBe(0);
});

test('an event sells nothing before the button of its window has come', () => {
  const hero = testRealm().play({ lv: 1, gold: 1000 });
  // Gold is compared, not tips, because the point is that nothing was paid. The id is passed as
  // the message, so that a failure names its event.
  for (const id of ['yyhd13', 'khqd015', 'xqth02']) expect(claim(hero, id, 1).state.gold, id).toBe(1000);
  expect(hero.ask(CS819_MysteryShopOptSchema, { activityId: 'yyhd07' }).state.gold).toBe(1000);
});

test('a request that comes before the timer of midnight loses nothing of the day', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 1000 });
  for (let i = 0; i < 5; i++) claim(hero, 'yyhd13', 1);
  // The machine has slept: the time has moved, and no timer has run yet.
  realm.game.keep('clock', () => ({ ahead: 0 })).ahead += DAY;
  // This request is the first thing to run on the new day. It must not wipe the 250 gold spent the
  // day before, for the refund is posted only when `pass(0)` lets the overdue timer run.
  panel(hero, 'yyhd16');
  realm.pass(0);
  expect(mailboxOf(hero.player).mails.filter(({ title }) => title === '消费返还')).toHaveLength(1);
});

test('the mystery shop sells only what is on its shelf, and each good once', () => {
  const hero = testRealm().play({ lv: 50, gold: 1000, bindMoney: 100_000, heavenlyCoin: 1000 });
  const buy = (id: string, count = 1) => hero.ask(CS326_BuyGoodsSchema, { id, count });
  // The first entry of the list is left out, which leaves the four goods. A `value` of 0 means
  // still to be had, 1 means sold.
  const shelf = () => hero.last(SC824_MysteryShopInfoSchema)!.shopList.slice(1);
  expect(buy('SECRET_IRON').tips).toEqual([25_002]);

  // Opening the page brings the shelf. Before that a good is refused with the same tip as one
  // already sold.
  panel(hero, 'yyhd07');
  const [{ key }] = shelf();
  expect(buy(key, 2).tips).toEqual([99]);
  buy(key);
  expect(shelf()[0]).toMatchObject({ key, value: 1 });
  // The sold good is among these keys too, so the check at the end also shows that a new shelf
  // does not bring it back.
  const seen = new Set(shelf().map((good) => good.key));
  expect(buy(key).tips).toEqual([25_002]);
  // Read after the purchase, so that the difference of 20 is the price of the new shelf alone.
  const { gold } = hero.state;
  hero.ask(CS819_MysteryShopOptSchema, { activityId: 'yyhd07' });
  expect(gold - hero.state.gold).toBe(20);
  expect(shelf().map(({ value }) => value)).toEqual([0, 0, 0, 0]);
  expect(shelf().filter(({ key }) => seen.has(key))).toEqual([]);
});

test('a lease is sold once, by its top-up alone', () => {
  const hero = testRealm().play({ lv: 50, items: { I0102009: 200 } });
  // Counted before the refused top-ups as well. The 98 vouchers missing at the end are thus the
  // price of the two sales that succeeded, and the refusals have cost nothing.
  const vouchers = hero.count('I0102009');
  expect(claim(hero, 'lwzl01', 1).tips).toEqual([1102]);
  expect(topUp(hero.player, '28101')).toBe(false);
  hero.command('@pet').command('@pet 0');
  hero.state.petId = 0;
  // Without elves their gift is of no use.
  expect(topUp(hero.player, '28102')).toBe(false);
  hero.state.elfId = 1;
  // The calls run from left to right, each lease twice in a row: the first is sold, and the repeat
  // fails because the lease is already his.
  expect(['28101', '28101', '28102', '28102'].map((id) => topUp(hero.player, id))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect(hero.count('I0102009')).toBe(vouchers - 98);
  expect([panel(hero, 'lwzl01').count, ...statuses(hero, 'lwzl02')]).toEqual([1, RECEIVE]);
});

test('what a top-up has earned comes by mail with the end of its round, unless it was claimed', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, items: { I0102009: 200 } });
  // The small top-up is there for the sum: 20 + 680 = 700 gold earn seven tokens, while 680 alone
  // would earn six.
  realm.game.turn.run(() => {
    did(hero.player, { kind: 'topUp', giftId: '', gold: 20 });
    topUp(hero.player, '3');
  });
  expect(statuses(hero, 'yyhd14')).toEqual([NORECEIVE, NORECEIVE, UNDERWAY, UNDERWAY]);
  // Two rewards are reached and one is claimed here, so the letter at the end of the round may
  // hold only the other.
  claim(hero, 'yyhd14', 1);
  realm.pass(8 * DAY);
  const rebates = mailboxOf(hero.player).mails.filter(({ title }) => title === '充值回馈');
  // The second tier's tokens, without those of the first.
  expect(rebates).toMatchObject([
    { reward: expect.arrayContaining([expect.objectContaining({ id: mouse_gold, count: 4 })]) },
  ]);
  // Of 20 and 680 gold, each hundred has earned a token.
  expect(mailboxOf(hero.player).mails.filter(({ title }) => title === '充值返利')).toMatchObject([
    { reward: [{ id: mouse_gold, count: 7 }] },
  ]);
});

test.each([
  ['topUp', 'khqd013', 60],
  ['topUp', MainId.CHARGE, 60],
  ['spend', MainId.CONSUME, 100],
] as const)('a reward for "%s" in %s waits from exactly %i gold on', (kind, id, least) => {
  const hero = testRealm().play({ lv: 50, gold: 1000 });
  // A top-up is reported as a deed, but spending goes through a real payment, so that case also
  // covers `trade` reporting what was spent.
  const moves = (gold: number) =>
    hero.realm.game.turn.run(() =>
      kind === 'topUp'
        ? did(hero.player, { kind, giftId: '', gold })
        : trade(hero.player, [{ of: 'gold', count: gold }]),
    );
  // The comma makes the move first and reads the status after it. Amounts add up between calls:
  // for a least of 60, 59 gold leave the reward under way, and 1 more makes exactly 60.
  const after = (gold: number) => (moves(gold), statuses(hero, id)[0]);
  expect([after(least - 1), after(1)]).toEqual([UNDERWAY, NORECEIVE]);
});

test("the carnival's targets count what was done before their day", () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 500 });
  trade(hero.player, [{ of: 'gold', count: 150 }]);
  expect(statuses(hero, 'khqd005')).toEqual([UNDERWAY, UNDERWAY, UNDERWAY]);
  // Nothing is spent after this. The 150 gold of the day before fulfil the first target as soon as
  // its day has come.
  realm.pass(DAY);
  expect(statuses(hero, 'khqd005')).toEqual([NORECEIVE, UNDERWAY, UNDERWAY]);
});

test("the merge's events run from its date on", () => {
  const hero = testRealm().play({ lv: 50 });
  expect(claim(hero, 'hfhd001', 1).tips).toEqual([28_100]);
  // The command sets the merge date to today's midnight and runs `newDay` for the players, so his
  // tally begins at once and he need not log in again.
  expect(statuses(hero.command('@merge'), 'hfhd001')[0]).toBe(NORECEIVE);
});

test('a second merge closes the events of the first, also for who is online', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 2000, items: { I0102009: 200 } }).command('@merge');
  realm.game.turn.run(() => {
    topUp(hero.player, '3');
    trade(hero.player, [{ of: 'gold', count: 1000 }]);
  });
  realm.pass(3 * DAY);
  // The first command closes the rounds of the earlier merge and posts what they owe. Each tally
  // is deleted once it is paid, so the second command has nothing left to post, and each title
  // comes once.
  hero.command('@merge').command('@merge');
  const titles = mailboxOf(hero.player).mails.map(({ title }) => title);
  for (const title of ['首充再享', '消费排行']) {
    expect(
      titles.filter((one) => one === title),
      title,
    ).toHaveLength(1);
  }
  // The top-up made under the first merge does not count for the second: his new tally starts
  // empty.
  expect(statuses(hero, 'hfhd003')).toEqual([UNDERWAY]);
});

test("what comes by mail when the merge's events end can still be spent in its shop", () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, items: { I0102009: 30 } }).command('@merge');
  // Reads the result of the claim, so the same call serves for the refusal and for the purchase.
  const buy = () =>
    claim(hero, 'hfhd008', 1).last(SC817_ReciveRewardSchema)!.result === ResultTypeEnum.SUCCESS;
  expect(buy()).toBe(false);
  topUp(hero.player, '3');
  realm.pass(14 * DAY);
  const letter = mailboxOf(hero.player).mails.find(({ title }) => title === '首充再享')!;
  // With an empty price, `trade` just hands him the goods of the letter, in place of taking them
  // from the mailbox. They are what he lacked at the first attempt.
  trade(hero.player, [], letter.reward!);
  expect(buy()).toBe(true);
  expect(isOpen(hero.player, 28_156)).toBe(true);
});

test('a tab that leads to the treasure hunt comes with it', () => {
  const realm = testRealm();
  // Each level gets a player of its own, so the list for 58 owes nothing to the one for 57.
  const tabs = (lv: number) =>
    realm
      .play({ lv })
      .ask(CS844_ActivityShowSubTabSchema, { panelType: 22 })
      .last(SC844_ActivityShowSubTabSchema)!
      .list.map(({ key }) => key);
  expect([57, 58].map((lv) => tabs(lv).includes('yyhd08'))).toEqual([false, true]);
});

test('a system is announced for the level at which it opens, pays once, and one more calls him again', () => {
  const links = rowsOf(userTables.linkVos);
  // Two tables state the same level: the announcement in its condition, and the system that its
  // link leads to. Changing one without the other fails here.
  for (const { condition_param, linkId } of Object.values(rowsOf(pushTables.pushActVo)))
    expect(rowsOf(sharedTables.tbSysOpenData)[links[linkId].openPar].level).toBe(Number(condition_param[0]));
  const hero = testRealm().play({ lv: 20 });
  expect(hero.redDots[PUSH_ACTIVITY]).toBe(1);
  // The repeated 1 must not pay twice, and 2 is not reached at level 20, so only 1 is recorded.
  for (const id of [1, 1, 2]) hero.ask(CS2300_GetSysPushAwardSchema, { id });
  expect([hero.state.sysPushId, hero.redDots[PUSH_ACTIVITY]]).toEqual([[1], 0]);
  // The dot counts announcements not yet claimed. One more has come by level 30, and by level 60
  // there are three.
  const waiting = [30, 60].map((lv) => hero.command(`@level ${lv}`).redDots[PUSH_ACTIVITY]);
  expect(waiting).toEqual([1, 3]);
});

test('each token that a top-up earns calls him anew', () => {
  // He asks for the tabs once. The lists read below come by themselves after each top-up, with 1
  // and then 2 tokens waiting.
  const hero = testRealm().play({ lv: 50 }).ask(CS844_ActivityShowSubTabSchema, { panelType: 21 });
  const waiting = [100, 100].map((gold) => {
    hero.realm.game.turn.run(() => did(hero.player, { kind: 'topUp', giftId: '', gold }));
    return hero.last(SC844_ActivityShowSubTabSchema)!.list.find(({ key }) => key === 'yyhd05')?.value;
  });
  expect(waiting).toEqual([1, 2]);
});

test('rankings, contests, the koi and the thanks for bosses are mailed once, when their round is over', () => {
  const realm = testRealm();
  // Far below the first of the realm's own people, who win nothing.
  const hero = realm.play({ lv: 150, gold: 90_000, items: { I0102009: 50 } }).command('@merge');
  const rival = realm.play({ lv: 149, gold: 700 }).logOut();
  realm.game.turn.run(() => {
    topUp(hero.player, '1');
    trade(hero.player, [{ of: 'gold', count: 50_000 }]);
    trade(rival.player, [{ of: 'gold', count: 700 }]);
    for (let i = 0; i < 7; i++) did(hero.player, { kind: 'kill', monsterId: welfareBosses[0].id, mapId: '' });
  });
  // He is away at midnight, so the letters must reach the mailbox of a player who is offline.
  hero.logOut();
  const mails = (title: string) => mailboxOf(hero.player).mails.filter((mail) => mail.title === title);
  realm.pass(DAY);
  expect(mails('天降锦鲤')).toMatchObject([{ reward: [{ of: 'gold', count: 308 }] }]);
  const records = panel(hero.logIn(), 'yyhd15').topThreePlayerRankInfo;
  expect(new Set(records.map(({ time }) => time)).size).toBe(records.length);
  // Nobody can have won less than he, who was alone.
  expect(Math.min(...records.map(({ value }) => Number(value)))).toBe(308);
  hero.logOut();
  expect(mails('感恩讨伐')).toMatchObject([{ reward: [{ count: 5 }, { count: 10 }] }]);
  // After one day the contest's round still runs, so its letter would be too early.
  expect(mails('积分排行')).toEqual([]);

  realm.pass(7 * DAY);
  // An array of one matches exactly one letter, so this also proves that none came twice. Of the
  // reward it asks only that it is not empty.
  const first = [
    { content: expect.stringContaining('第1名'), reward: { length: expect.toSatisfy(Boolean) } },
  ];
  for (const title of ['积分排行', '等级竞技', '首领排行']) expect(mails(title), title).toMatchObject(first);
  const [best] = mails('等级竞技');
  const [next] = mailboxOf(rival.player).mails.filter(({ title }) => title === best.title);
  expect(next.content).toContain('第2名');
  expect(next.reward).not.toEqual(best.reward);
  // The ranking of spending belongs to the merge and runs longer than the contests, so its letter
  // is looked for a week later.
  realm.pass(7 * DAY);
  expect(mails('消费排行')).toMatchObject(first);
  expect(mailboxOf(rival.player).mails.find(({ title }) => title === '消费排行')?.content).toContain('第2名');
});

test('of equals, the dragon contest shows in front whom it pays, also in a later round', () => {
  const realm = testRealm();
  const pieces = Object.fromEntries(Array.from({ length: 10 }, (_, place) => [`E915${place}`, 1]));
  // The late one is created first, so an order by creation would put him in front and fail the
  // test.
  const [late, early] = [realm.play({ lv: 100, items: pieces }), realm.play({ lv: 100, items: pieces })];
  for (const one of [early, late]) {
    for (let pos = 150; pos < 160; pos++) one.ask(CS327_DragonEquipUpSchema, { pos });
    // A second between them gives their equal results different times, which is what decides the
    // place.
    realm.pass(1000);
  }
  for (const one of [early, late]) one.logOut();
  realm.pass(7 * DAY);
  // Now the late one logs in first and so enters the new round first. The early one must lead all
  // the same, in the ranking and on the event's page.
  for (const one of [late, early]) {
    one.logIn();
    realm.pass(1000);
  }
  const type = RankingTypeEnum.DRAGONFIGHT;
  const shown = late.ask(CS750_ShowRankingSchema, { type }).last(SC750_ShowRankingSchema)!.index;
  expect([shown, panel(late, 'dragonPlaces').param]).toEqual([2, 2]);
});

test('of equals, who got there first leads: in the contests, their prizes and the rankings', () => {
  const realm = testRealm();
  const [older, younger] = [realm.play({ gold: 5000 }), realm.play({ gold: 5000 })];
  const reach = ({ player }: TestClient, lv: number) => {
    setLevel(player, lv);
    realm.game.turn.run(() => {
      trade(player, [{ of: 'gold', count: 900 }]);
      for (let i = 0; i < 5; i++) did(player, { kind: 'kill', monsterId: welfareBosses[0].id, mapId: '' });
    });
    realm.pass(1000);
  };
  // Without a merge its ranking would not run, and the third of the contests below would have no
  // places.
  older.command('@merge');
  reach(younger, 150);
  // He has passed by where the other stands, who goes on with something else.
  reach(older, 150);
  // A new login must not renew the time at which he got there, or he would fall behind the older
  // one.
  younger.logOut().logIn();
  const places = ['levelPlaces', 'dragonBosses', MainId.MERGE_RANK].map((id) =>
    panel(older, id)
      .topThreePlayerRankInfo.slice(0, 2)
      .map(({ id: one }) => one),
  );
  expect(places).toEqual(places.map(() => [younger.player.id, older.player.id]));
  const type = RankingTypeEnum.PLAYERLV;
  const ranked = older.ask(CS750_ShowRankingSchema, { type }).last(SC750_ShowRankingSchema)!.rankInfo;
  // The realm's own people stand in this list too, so the two are compared with each other and not
  // by fixed places.
  const ids = ranked.map(({ id }) => id);
  expect(ids.indexOf(younger.player.id)).toBeLessThan(ids.indexOf(older.player.id));

  realm.pass(7 * DAY);
  const letter = ({ player }: TestClient) =>
    mailboxOf(player).mails.find(({ title }) => title === '等级竞技')?.content;
  expect([younger, older].map(letter)).toEqual(
    [1, 2].map((place) => expect.stringContaining(`第${place}名`)),
  );
});
