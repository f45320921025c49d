/*
 * Plays through packs, cards, gifts, blessings, time away and official ranks by sending a client's
 * requests to a test realm. Each test starts a realm of its own, moves its clock with `pass`, and
 * reads gold, items or the last message of a kind. A refusal often shows only as a total that did
 * not change, which is why many claims are made twice. A number of the expected amounts depend on
 * the content tables and have to change with them.
 */
import { expect, test } from 'vitest';
import { CS3061_PrivilegesRewardSchema } from '#proto/activity';
import {
  CS2860_BlessInfoSchema,
  CS2861_BlessOnceSchema,
  SC2860_BlessInfoSchema,
  SC2861_BlessOnceSchema,
} from '#proto/bless';
import { CS2371_HandBookUpSchema, SC2371_HandBookUpSchema } from '#proto/handbook';
import { CS723_HuoYueDuInfoSchema, SC723_HuoYueDuInfoSchema } from '#proto/huoyuedu';
import { CS2381_XiangYaoRewardSchema } from '#proto/player';
import {
  CS2632_WeekMonthCardInfoSchema,
  CS2633_BuyWeekMonthCardSchema,
  CS2634_WeekMonthCardRewardSchema,
  CS494_ReceiveGoldBlessingBagSchema,
  SC2632_WeekMonthCardInfoSchema,
} from '#proto/vip';
import { CS2601_OfflineRevenueRewardSchema, CS2631_BuyFuliPackSchema } from '#proto/welfare';
import { standIns, TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { DAY, HOUR, MINUTE } from '../../../src/core/timeUnits';
import { blessTables } from '../../../src/modules/bless/tables';
import { handBookTables } from '../../../src/modules/handBook/tables';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { huntingGrounds } from '../../content/tables/tasks/branch';
import { kindOf } from '../combat/testField';
import { countOf } from '../rules/conditions';
import { did } from '../rules/deeds';
import { mailboxOf } from '../rules/post';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';
import { withheldCells } from './weekMonthCard';

test('a pack is sold up to its limit, and again the next day', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 1000 });
  const buy = (id: number) => hero.ask(CS2631_BuyFuliPackSchema, { id });
  const vouchers = hero.count(TOPUP_ITEM);
  for (const id of [1, 1, 5, 5, 99]) buy(id);
  // Five requests bring 30 vouchers and cost 128 gold. As pack 1 alone brings 30 the next day, its
  // second purchase today gave none.
  expect([hero.count(TOPUP_ITEM) - vouchers, hero.state.gold]).toEqual([30, 872]);
  realm.pass(DAY);
  expect(buy(1).count(TOPUP_ITEM) - vouchers).toBe(60);
});

test('the weekly pack of experience brings its bonus at once, for a week', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, gold: 1000 });
  const hasBonus = () => countOf(hero.player, standIns.expBonus) > 0;
  hero.ask(CS2631_BuyFuliPackSchema, { id: 2, isWeekly: true });
  expect([hasBonus(), hero.state.gold]).toEqual([true, 872]);
  // Bought again on Monday, it loses none of the days that are left.
  realm.pass(6 * DAY);
  hero.ask(CS2631_BuyFuliPackSchema, { id: 2, isWeekly: true });
  // The second week is added to the end of the first, so the bonus ends on day 14. This is day 13,
  // when it still runs, and one more day ends it.
  realm.pass(7 * DAY);
  expect([hasBonus(), hero.state.gold]).toEqual([true, 744]);
  realm.pass(DAY);
  expect(hasBonus()).toBe(false);
});

test('the week card adds up, gives its gift once a day, and brings its bag cells once', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 40, gold: 560, bindMoney: 0 });
  // Returns the money held after the request, paid or refused, so a refused claim repeats the last
  // number.
  const claim = () => hero.ask(CS2634_WeekMonthCardRewardSchema, { id: 1 }).state.bindMoney;
  // Without a card there is no gift, and all 20 cells of the week card are withheld.
  expect([claim(), withheldCells(hero.player)]).toEqual([0, 20]);
  // The gold is enough for two cards of 7 days. The third request is refused, and the end stands
  // 14 days away.
  for (let i = 0; i < 3; i++) hero.ask(CS2633_BuyWeekMonthCardSchema, { id: 1 });
  expect(hero.state.weekCardEndTime - hero.player.game.now()).toBe(14 * DAY);
  // Two cards were bought, yet the 20 cells were added once, to a bag of 60.
  expect(hero.state.packIndex).toBe(80);
  expect([claim(), claim(), withheldCells(hero.player)]).toEqual([5000, 5000, 0]);
  expect(hero.ask(CS2632_WeekMonthCardInfoSchema).last(SC2632_WeekMonthCardInfoSchema)).toMatchObject({
    receiveIds: [1],
    hasCells: true,
  });
  realm.pass(DAY);
  expect(claim()).toBe(10_000);
  expect(hero.last(SC2632_WeekMonthCardInfoSchema)?.receiveIds).toEqual([1]);
  // One millisecond before the end of the 14 days the card still runs, and that day's gift is
  // unclaimed, so the dot shows. At the end itself the card no longer counts.
  realm.pass(13 * DAY - 1);
  expect(hero.redDots.WeekMonthCard).toBe(1);
  realm.pass(1);
  expect(hero.redDots.WeekMonthCard).toBe(0);
});

test('a card that runs out while he is away tells him so, once', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 40, gold: 280 }).ask(CS2633_BuyWeekMonthCardSchema, { id: 1 });
  // The card lasts 7 days. After 6 it still runs, after 8 it has run out in his absence and a mail
  // comes, and after 9 no second one has joined it.
  const told = [6, 2, 1].map((days) => {
    hero.logOut();
    realm.pass(days * DAY);
    return mailboxOf(hero.logIn().player).mails.filter(({ title }) => title === '周卡到期').length;
  });
  expect(told).toEqual([0, 1, 1]);
});

test('a card rises for exactly what its row asks', () => {
  const [{ id, typeitemid }] = Object.values(rowsOf(handBookTables.HandBookListVos2));
  const hero = testRealm().play({ lv: ALL_OPEN });
  const raise = () => hero.ask(CS2371_HandBookUpSchema, { key: id }).last(SC2371_HandBookUpSchema)?.level;
  // Without the item the request gets no answer, so there is no level to read.
  expect(raise()).toBeUndefined();
  // Gives exactly the cost in the row of the first level. A count of 0 afterwards shows that the
  // whole cost was taken and no more was needed.
  hero.command(`@item ${typeitemid} ${rowsOf(handBookTables.HandBookVos1)[`${id}_1`].cost}`);
  expect([raise(), hero.count(typeitemid)]).toEqual([1, 0]);
});

test('only a privilege that runs gives its gift, once a day, and its power', () => {
  const realm = testRealm();
  const hero = realm.play({ gold: 0 });
  const claim = (id: number) => hero.ask(CS3061_PrivilegesRewardSchema, { id }).state.gold;
  // Privilege 3 does not run yet and pays nothing; privilege 2 pays 10 gold the first time and
  // nothing the second.
  expect([claim(3), claim(2), claim(2)]).toEqual([0, 10, 10]);
  const { power } = hero.state;
  expect(hero.command('@privilege 3').state.power).toBeGreaterThan(power);
  // When the 30 days are over the power must be back at its earlier number, so no other source of
  // power may change in between.
  realm.pass(30 * DAY);
  expect(hero.state.power).toBe(power);
});

test('a blessing for money pays as it says, and names the next one, until none is left', () => {
  const hero = testRealm().play({ lv: 80, gold: 100_000 });
  const { ids } = hero.ask(CS2860_BlessInfoSchema).last(SC2860_BlessInfoSchema)!;
  const amounts = Object.values(rowsOf(blessTables.moneyRows)).map(({ amount }) => amount);
  // Asks once for every row of the table, in its order, and checks the money against that row's
  // amount times the `beiShu` in the answer.
  const answers = amounts.map((amount) => {
    const before = hero.state.bindMoney;
    const { id, beiShu } = hero.ask(CS2861_BlessOnceSchema).last(SC2861_BlessOnceSchema)!;
    return { id, isPaid: hero.state.bindMoney === before + amount * beiShu };
  });
  // Each answer names the blessing that comes next, and the last one names 0: ids of 1, 2 and 3
  // would be answered with 2, 3 and 0.
  expect(answers).toEqual([...ids.slice(1), 0].map((id) => ({ id, isPaid: true })));
});

test('a blessing bag pays when it is full, as often as the VIP level allows', () => {
  const realm = testRealm();
  const hero = realm.play({ gold: 0 }).command('@vip 1');
  const claimAfter = (time: number) => {
    realm.pass(time);
    return hero.ask(CS494_ReceiveGoldBlessingBagSchema).state.gold;
  };
  expect([claimAfter(MINUTE), claimAfter(20 * MINUTE), claimAfter(HOUR)]).toEqual([0, 10, 10]);
  // The next day's has filled soon, and is still full a minute after that day.
  expect(claimAfter(34 * HOUR + 40 * MINUTE)).toBe(20);
});

test('time away yields up to twelve hours, and is paid once', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 50, bindMoney: 0 });
  const awayFor = (time: number) => {
    hero.logOut();
    realm.pass(time);
    return hero.logIn().state.offlineRevenueTotalTime;
  };
  const claim = () => hero.ask(CS2601_OfflineRevenueRewardSchema).state.bindMoney;
  // Times that were not claimed add up: a minute counts as nothing, two absences of an hour make
  // two hours, and a whole day on top stops at twelve.
  const absences = [MINUTE, HOUR, HOUR, DAY].map(awayFor);
  expect(absences).toEqual([0, HOUR, 2 * HOUR, 12 * HOUR]);
  // Twelve hours pay 36,000, which is 3,000 an hour at this level. The second claim adds nothing.
  expect([claim(), claim()]).toEqual([36_000, 36_000]);
});

test('a medal of earlier versions stays where the office now stands', () => {
  const hero = testRealm().play({ lv: 50 });
  const { player } = hero;
  // Removes the medal from the record and puts its number where the office stands, to imitate an
  // old save. The next login has to move the 4 back and leave the office at 0.
  delete player.keep('activity', (): { medal?: number } => ({})).medal;
  player.data.huoyueduId = 4;
  const again = hero.logOut().logIn();
  expect(again.player.data.huoyueduId).toBe(0);
  expect(again.ask(CS723_HuoYueDuInfoSchema).last(SC723_HuoYueDuInfoSchema)?.id).toBe(4);
});

test('an official rises by his kills', () => {
  const hero = testRealm().play({ lv: 50, gold: 0 });
  const rise = () => hero.ask(CS2381_XiangYaoRewardSchema).state.xiangYaoId;
  expect(rise()).toBe(0);
  const kill = { kind: 'kill', monsterId: kindOf(huntingGrounds[0].name), mapId: '1002' } as const;
  for (let i = 0; i < 30; i++) did(hero.player, kill);
  // Thirty kills take him to id 2. The second request leaves him there, and the gold after both is
  // 20.
  expect([rise(), rise(), hero.state.gold]).toEqual([2, 2, 20]);
  // Others read the same above him.
  expect(hero.player.data.huoyueduId).toBe(2);
});
