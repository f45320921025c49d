/*
 * Buys goods through the web entry that stands in for a payment service, and checks what becomes
 * of vouchers, gold, recharge counters, nobility and the privilege card. Each case makes a realm
 * of its own, sends a query through pay, and then reads the player's state or the last message his
 * client got. The tests move the realm's clock themselves, to see the daily counter and the card
 * run out.
 */
import { expect, test } from 'vitest';
import { SC3059_PrivilegeCardSchema } from '#proto/activity';
import { PropertyType } from '#proto/property';
import { SC2851_GetNobleAwardSchema } from '#proto/vip';
import { DAY } from '../../../src/core/timeUnits';
import { propertyOf } from '../amounts';
import { type TestClient, testRealm } from '../testRealm';
import { hasPrivilege } from './privilege';
import { web } from './topUp';

/**
 * A new hero holds 100 of these, as the refused cases show: SMALL leaves 70, three copper cards
 * cost 90, and LARGE is out of reach.
 */
const VOUCHER = 'I0102009';
/** Goods: 300 gold for 30 vouchers, 3280 for 328, and the copper card for 30. */
const [SMALL, LARGE, COPPER_CARD] = ['2', '6', '21'];
const SWEEPING = 10;

/**
 * The query is spread last, so a case can put a foreign openId or sid over the hero's own.
 */
function pay({ realm, player }: TestClient, query: Record<string, string>, remote = '127.0.0.1') {
  const { account: openId, serverId: sid, name } = player.character;
  return web!.gmPay(realm.game, { openId, sid, name, money: '1', ...query }, remote);
}

test('a top-up takes the price of its row, brings gold and nobility, and counts for the day', () => {
  const realm = testRealm();
  const hero = realm.play({ gold: 0 });
  const { power } = hero.state;
  expect(pay(hero, { giftId: SMALL })).toEqual({ success: true });
  expect(hero.count(VOUCHER)).toBe(70);
  expect(hero.state).toMatchObject({ gold: 300, allRecharge: 300, everyDayRecharge: 300 });
  expect(hero.last(SC2851_GetNobleAwardSchema)?.nobleLv).toBe(2);
  // What others see beside his name.
  expect(propertyOf(hero.player, PropertyType.nobleLv)).toBe(2);
  expect(hero.state.power).toBeGreaterThan(power);
  realm.pass(DAY);
  expect(hero.state).toMatchObject({ allRecharge: 300, everyDayRecharge: 0, playerData: { nobleLv: 2 } });
  pay(hero, { giftId: SMALL });
  expect(hero.state).toMatchObject({ allRecharge: 600, everyDayRecharge: 300 });
});

// Plain objects inherit the name constructor, so the table must not answer to it with a row.
test.each<[string, Record<string, string>, string?]>([
  ['too few vouchers', { giftId: LARGE }],
  ['an unknown good', { giftId: 'constructor' }],
  ["another's account", { giftId: SMALL, openId: 'stranger' }],
  ['another server', { giftId: SMALL, sid: '2' }],
  ['another machine', { giftId: SMALL }, '192.168.127.1'],
])('refused: %s', (_case, query, remote) => {
  const hero = testRealm().play({ gold: 0 });
  expect(pay(hero, query, remote)).toEqual({ success: false });
  expect([hero.count(VOUCHER), hero.state.gold, hero.state.allRecharge]).toEqual([100, 0, 0]);
});

test('a privilege card bought twice lasts twice as long, and then ends; the trial does not come again', () => {
  const realm = testRealm();
  const hero = realm.play();
  const daysLeft = () =>
    hero.last(SC3059_PrivilegeCardSchema)?.privilegeCardData.map(({ lessDay }) => lessDay);
  expect(hasPrivilege(hero.player, SWEEPING)).toBe(false);
  pay(hero, { giftId: COPPER_CARD });
  pay(hero, { giftId: COPPER_CARD });
  // Two cards of 30 days add up to 60; the trial's 7 days stay as they are.
  expect(daysLeft()).toEqual([60, 7]);
  expect([hasPrivilege(hero.player, SWEEPING), hero.state.allRecharge]).toEqual([true, 600]);
  realm.pass(60 * DAY);
  expect(hasPrivilege(hero.player, SWEEPING)).toBe(false);
  pay(hero.logOut().logIn(), { giftId: COPPER_CARD });
  expect(daysLeft()).toEqual([30, 0]);
});
