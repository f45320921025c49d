/*
 * Runs the red packets on a stopped clock: the tests let time pass until a packet opens, let
 * heroes grab from it, and check shares, money, daily limits, purchases and the record.
 */
import { expect, test } from 'vitest';
import * as packets from '#proto/redpacket';
import { DAY, HOUR, MINUTE } from '../../../src/core/timeUnits';
import { type TestClient, testRealm } from '../testRealm';

/**
 * Late enough that passing one more minute opens a packet.
 */
const stoppedAt = new Date(2027, 0, 6, 9, 19).getTime();

const news = (hero: TestClient) => hero.last(packets.SC2616_RedPacketStaticSchema)!;
const grab = (hero: TestClient, uid: string) => hero.ask(packets.CS2615_GetRedPacketSchema, { uid });

test('a packet gives each a share once, until none is left, and expires', () => {
  const realm = testRealm({ stoppedAt });
  // The packet has 12 shares and three go to residents before it is announced, so ten heroes
  // compete for nine.
  const heroes = Array.from({ length: 10 }, () => realm.play({ lv: 30, bindMoney: 0 }));
  realm.pass(MINUTE);
  const { uid } = news(heroes[0]);
  // The double grab must pay once, which the comparison of money and amounts below proves.
  for (const hero of heroes) grab(grab(hero, uid), uid);
  const amounts = heroes.map((hero) => hero.last(packets.SC2615_GetRedPacketSchema)?.num);
  expect(amounts.map(Boolean)).toEqual([...Array<boolean>(9).fill(true), false]);
  expect(heroes.map(({ state }) => state.bindMoney)).toEqual(amounts);
  // The tenth hero came too late and still has a count of 0, so his grab was not used up.
  expect(heroes[9].last(packets.SC2614_RedPacketInfoSchema)?.info).toMatchObject({
    count: 0,
    list: { length: 12 },
  });

  realm.pass(10 * MINUTE);
  expect(news(heroes[0])).toMatchObject({ uid, static: false, timeOut: true });
  expect(grab(heroes[9], uid).tips).toEqual([593]);
});

test('a grab that he has bought waits until he uses it', () => {
  const realm = testRealm({ stoppedAt });
  const hero = realm.play({ lv: 30, gold: 10 }).ask(packets.CS2618_RedPacketBuyCountSchema);
  expect(hero.state.gold).toBe(8);
  realm.pass(2 * DAY + MINUTE);
  // Three free grabs and the bought one, which two changes of day have not removed.
  expect(news(hero).residueNum).toBe(4);
});

test('three grabs a day; more are bought at rising prices', () => {
  // Two minutes later than the other start, so that each passing hour stops while a packet is
  // open.
  const realm = testRealm({ stoppedAt: stoppedAt + 2 * MINUTE });
  const hero = realm.play({ lv: 30, bindMoney: 0, gold: 100 });
  let uid = '';
  for (let i = 0; i < 4; i++) {
    realm.pass(HOUR);
    grab(hero, (uid = news(hero).uid));
  }
  expect(hero.tips).toEqual([22_110]);
  for (let i = 0; i < 4; i++) hero.ask(packets.CS2618_RedPacketBuyCountSchema);
  const record = grab(hero, uid).ask(packets.CS2617_RedPacketRecordInfoSchema);
  // Three purchases cost 12 gold and the fourth is refused. With one bought grab used, two are
  // left, so the count is 3 - 2 = 1.
  expect([hero.state.gold, record.last(packets.SC2617_RedPacketRecordInfoSchema)]).toMatchObject([
    88,
    { count: 1, todayBuyCount: 3, totalMoney: hero.state.bindMoney, moneyRecordList: { length: 4 } },
  ]);
});

test('the record lists his grabs, the newest first', () => {
  const realm = testRealm({ stoppedAt: stoppedAt + 2 * MINUTE });
  const hero = realm.play({ lv: 30 });
  const amounts: number[] = [];
  for (let i = 0; i < 3; i++) {
    realm.pass(HOUR);
    grab(hero, news(hero).uid);
    amounts.unshift(hero.last(packets.SC2615_GetRedPacketSchema)!.num);
  }
  hero.ask(packets.CS2617_RedPacketRecordInfoSchema);
  expect(hero.last(packets.SC2617_RedPacketRecordInfoSchema)?.moneyRecordList).toEqual(amounts);
});
