/*
 * Tests rules that features share: growth, days and timers, red dots, chat commands, residents and
 * alarms. A test builds a realm, often with a small feature of its own whose hooks read the test's
 * variables, lets a hero play, and compares his state with the messages he heard. The clock moves
 * when a test moves it, by `pass`, `advance` or a command, so moments can be checked to the
 * millisecond.
 */
import { describe, expect, test, vi } from 'vitest';
import { CS202_ChatSchema } from '#proto/chat';
import {
  CS40_GetServerTimeSchema,
  CS6_PingSchema,
  SC17_NoticeAddExpSchema,
  SC19_NoticeOperateSchema,
  SC23_ZeroRefreshTimeSchema,
  SC353_UpdateAttributeSchema,
  SC6_PingSchema,
} from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyType } from '#proto/property';
import { PropertyType as A } from '../../../src/core/attributes/PropertyType';
import { followZone } from '../../../src/core/helpers/days';
import { TaskBaseVo } from '../../../src/core/tables/TaskBaseVo';
import { DAY, HOUR, MINUTE } from '../../../src/core/timeUnits';
import { dailyTables } from '../../../src/modules/daily/tables';
import { levelTable } from '../../../src/modules/user/LevelVo';
import { userTables } from '../../../src/modules/user/tables';
import { propertyOf, setProperties } from '../amounts';
import type { Feature } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { rowsOf, tableRows } from '../tables';
import { allFeatures, type TestClient, testRealm } from '../testRealm';
import { calendarOf, serverDay } from './calendar';
import { command } from './commands';
import { meets } from './conditions';
import type { Deed } from './deeds';
import { highestLevel } from './growth';
import { mailboxOf } from './post';
import { residentsOf } from './residents';

const { nowHp, maxHp, maxAttack } = PropertyType;
/**
 * By level: `levels[1].needExp` is what it takes to get from level 1 to level 2.
 */
const levels = rowsOf(levelTable);

describe('growth', () => {
  test('experience raises levels up to the cap, heals, and counts on when the cap rises', () => {
    // The hook reads this anew at each call, so raising it later in the test lifts the cap of the
    // running realm.
    let cap = 3;
    const deeds: Deed[] = [];
    const feature: Feature = {
      levelCap: () => cap,
      happened: (_, deed) => void (deed.kind === 'level' && deeds.push(deed)),
    };
    const hero = testRealm({ features: [feature] }).play();
    // Emptied in place, for the hook goes on pushing into this same array; what starting to play
    // brought is not counted.
    deeds.length = 0;
    // With 1 health left, the full health expected below can only come from the healing.
    setProperties(hero.player, { [nowHp]: 1 });
    // Enough for levels 2 and 3, and for level 4 with 5 to spare. The cap of 3 holds him there, so
    // he keeps `levels[3].needExp + 5`, more than his level takes.
    const addExp = levels[1].needExp + levels[2].needExp + levels[3].needExp + 5;
    hero.command(`@exp ${addExp}`);
    expect(hero.last(SC17_NoticeAddExpSchema)).toMatchObject({ addExp, rate: 0 });
    const told = hero.heard(SC353_UpdateAttributeSchema).flatMap(({ propertyInfo }) => propertyInfo);
    // A type may be told several times; the last value wins here, as it would for a client that
    // overwrites.
    expect(Object.fromEntries(told.map(({ type, value }) => [type, value]))).toMatchObject({
      [PropertyType.lv]: 3,
      [PropertyType.currentExp]: levels[3].needExp + 5,
      [PropertyType.needExp]: levels[3].needExp,
      [PropertyType.power]: hero.state.power,
      [nowHp]: propertyOf(hero.player, maxHp),
    });
    cap = 10;
    // No experience is added: `changed` alone has to notice the higher cap, spend what was held
    // back on level 4 and leave 5.
    hero.player.changed();
    expect(hero.state.currentExp).toBe(5);
    // One deed covers a leap over several levels, from 1 to 3, and the raised cap brings a second
    // one.
    expect(deeds).toEqual([
      { kind: 'level', lv: 3, from: 1 },
      { kind: 'level', lv: 4, from: 3 },
    ]);
  });

  test('who gains a level is told of his experience there alone, never of more than his level takes', () => {
    const hero = testRealm().play({ lv: 10 });
    hero.command(`@exp ${levels[10].needExp + 5}`);
    const told = hero.heard(SC353_UpdateAttributeSchema).flatMap(({ propertyInfo }) => propertyInfo);
    // Keeps every value told, not just the last: a message with the whole `needExp + 5` before the
    // rise would show up as a second entry.
    expect(told.filter(({ type }) => type === PropertyType.currentExp).map(({ value }) => value)).toEqual([
      5,
    ]);
  });

  test('the last level asks for no more', () => {
    // There is no next level to pay for, so the 100 are simply kept.
    const hero = testRealm().play({ lv: highestLevel() }).command('@exp 100');
    expect([hero.state.needExp, hero.state.currentExp]).toEqual([0, 100]);
  });

  test("features' attributes count after any request or alarm; taking them on and off heals nobody", () => {
    let own: { key: string; value: number }[] = [];
    const realm = testRealm({ features: [{ attributes: () => own }] });
    const hero = realm.play();
    const values = () => [
      hero.state.power,
      ...[maxAttack, maxHp, nowHp].map((type) => propertyOf(hero.player, type)),
    ];
    // Below the maximum and unlike it, so that any healing when the attributes come or go would
    // show.
    setProperties(hero.player, { [nowHp]: 50 });
    const [power, attack, hp] = values();
    own = [
      { key: A.MAX_ATK, value: 100 },
      { key: A.HP_RATIO, value: 0.5 },
    ];
    // A request that has nothing to do with attributes: the new ones count because a request was
    // handled, not because somebody reported them.
    hero.ask(CS40_GetServerTimeSchema);
    // Each point of attack adds 2 to the power and the health ratio is weighed with 6000, so it
    // rises by 200 + 3000. Maximum health grows by half while the current stays at 50.
    expect(values()).toEqual([power + 100 * 2 + 0.5 * 6000, attack + 100, Math.round(hp * 1.5), 50]);
    own = [];
    // This alarm has no callback of its own. That it rings is enough to have the attributes worked
    // out again, now without the two.
    hero.player.setAlarm('own', realm.game.now() + 1000);
    realm.pass(1000);
    expect(values()).toEqual([power, attack, hp, 50]);
  });
});

describe('time', () => {
  // A record for one day. The maker is handed the last one, so `before` shows whether yesterday's
  // count reached it.
  const count = (player: Player) =>
    player.daily<{ done: number; before?: number }>('count', (last) => ({ done: 0, before: last?.done }));

  test('a new day comes to who plays at midnight, and once to who was away', () => {
    const woken: [string, number][] = [];
    const realm = testRealm({ features: [{ newDay: ({ id }, days) => void woken.push([id, days]) }] });
    const [owl, sleeper] = [realm.play({ everyDayRecharge: 6 }), realm.play().logOut()];
    for (const { player } of [owl, sleeper]) count(player).done = 2;
    // The realm starts at noon, so this is the last millisecond of its first day; the one that
    // follows makes it midnight.
    realm.pass(12 * HOUR - 1);
    expect([owl.last(SC23_ZeroRefreshTimeSchema), count(owl.player).done]).toEqual([undefined, 2]);
    realm.pass(1);
    expect(owl.heard(SC23_ZeroRefreshTimeSchema)).toHaveLength(1);
    expect([count(owl.player), owl.state.everyDayRecharge, serverDay(realm.game)]).toEqual([
      { done: 0, before: 2 },
      0,
      2,
    ]);

    owl.logOut();
    realm.pass(2 * DAY + HOUR);
    // The second login falls on the same day and must not wake him again, which the single entry
    // for the sleeper below proves.
    const { serverOpenTime } = sleeper.logIn().logOut().logIn().last(SC2_PlayerLoginSchema)!;
    // The owl left on day 2 and hears of no later midnight. The sleeper missed three, and gets
    // them as one call with 3 days.
    expect(woken).toEqual([
      [owl.player.id, 1],
      [sleeper.player.id, 3],
    ]);
    // His count of 2 is from three days ago, not from yesterday, so it is not handed on.
    expect(count(sleeper.player)).toEqual({ done: 0, before: undefined });
    // It is now 1 o'clock on the fourth day, and the realm counts from the midnight before its
    // start: three days and an hour ago.
    expect(serverOpenTime).toBe(realm.game.now() - 3 * DAY - HOUR);
    expect(['3', '4'].map((day) => meets(sleeper.player, 'checkOpenTime', day))).toEqual([false, true]);
  });

  test('what he leaves comes once for each day, whether or not somebody looks at him meanwhile', () => {
    const taken = (player: Player) => player.daily('gift', () => ({ isTaken: false }));
    const unclaimed: Feature['unclaimed'] = (player) => ({
      点数: taken(player).isTaken ? [] : [{ of: 'points', count: 1 }],
    });
    const realm = testRealm({ features: [{ unclaimed }] });
    // Sums the points over all his mails, so it does not matter whether the days come in one mail
    // or in several.
    const sentTo = ({ player }: TestClient) =>
      mailboxOf(player)
        .mails.flatMap(({ reward = [] }) => reward)
        .reduce((sum, one) => sum + ('of' in one && one.of === 'points' ? one.count : 0), 0);
    const [known, unknown, old] = [realm.play().logOut(), realm.play().logOut(), realm.play().logOut()];
    for (let day = 0; day < 3; day++) {
      realm.pass(DAY);
      // Looking at his record while he is away starts a new one for that day, which must neither
      // lose nor double what the day before left.
      taken(known.player);
    }
    // One point for each of the three days, for him who was looked at and for him who was not.
    expect([known, unknown].map((one) => sentTo(one.logIn()))).toEqual([3, 3]);
    expect(mailboxOf(known.player).mails).toHaveLength(1);
    // An earlier version has begun today's record while he was away: what is in it he can still claim.
    old.player.character.kept.calendar = { today: realm.game.now() - 3 * DAY };
    expect(sentTo(old.logIn())).toBe(0);
  });

  test('a week ends on Sunday night', () => {
    const realm = testRealm();
    const { player } = realm.play().logOut();
    const week = () => player.weekly('week', () => ({ began: realm.game.now() }));
    const first = week();
    // From noon on Wednesday this leads to 23:00 on Sunday, still in the same week; the next hour
    // ends it.
    realm.pass(4 * DAY + 11 * HOUR);
    // The very same record, not an equal one: what a feature writes into it during the week has to
    // last.
    expect(week()).toBe(first);
    realm.pass(HOUR);
    expect(new Date(week().began).getDay()).toBe(1);
  });

  test('a page in another time zone finds open what the realm has open', () => {
    vi.stubEnv('TZ', 'UTC');
    // Ten past nine in the evening by the realm's clock is ten past five the next morning in
    // Shanghai, so a page that went by its device would judge another hour and day.
    const realm = testRealm({ stoppedAt: Date.UTC(2027, 0, 6, 21, 10) });
    const { serverTime, timeZone, utcOffset } = realm.play().logOut().logIn().last(SC2_PlayerLoginSchema)!;
    const open = () => {
      const calendar = { ...calendarOf(realm.game), now: serverTime };
      return Object.values(rowsOf(dailyTables.huodongVos)).filter((row) => row.sectionAt(calendar));
    };
    const here = open();
    vi.stubEnv('TZ', 'Asia/Shanghai');
    followZone();
    const byDevice = open();
    // Now by the zone that the login message carried, though the device is still set to Shanghai.
    followZone(timeZone, utcOffset);
    const byRealm = open();
    vi.unstubAllEnvs();
    // The zone is kept outside this test, so it is set back after the environment is, or later
    // tests would reckon in the wrong one.
    followZone();
    expect(byDevice.length).toBeLessThan(here.length);
    expect(byRealm).toEqual(here);
  });

  test('timers run in order, each at its moment; one that repeats sleeps through a long leap', () => {
    const { game } = testRealm();
    const [start, rung] = [game.now(), [] as number[]];
    const ring = () => void rung.push(game.now() - start);
    game.clock.after(300, ring);
    game.clock.after(200, ring).cancel();
    // A timer set by a timer counts from the moment that one rang, not from the end of the leap:
    // 100 + 50 = 150.
    game.clock.after(100, () => game.clock.after(50, ring));
    game.clock.every(400, ring);
    game.clock.advance(1000);
    expect(rung).toEqual([150, 300, 400, 800]);
    // Ringing every 400 ms for a whole day would make 216,000 calls. Most are skipped, yet the
    // rhythm is kept: the last multiple of 400 before DAY + 1000 is DAY + 800.
    game.clock.advance(DAY);
    expect(rung.length).toBeLessThan(200);
    expect(rung.at(-1)).toBe(DAY + 800);
  });
});

test('red dots travel when they change, only those, and once for all that happens in a moment', () => {
  let looks = 0;
  const redDots: Feature['redDots'] = ({ state }) => {
    looks++;
    return { always: 2, ...(state.gold >= 100 && { rich: true }) };
  };
  const hero = testRealm({ features: [{ redDots }] }).play({ gold: 0 });
  // Lets whatever playing has set going settle, so that it does not count as a look in the first
  // `news`.
  hero.realm.pass(200);
  const news = (...texts: string[]) => {
    hero.forget();
    looks = 0;
    for (const text of texts) hero.command(text);
    hero.realm.pass(200);
    const data = hero.heard(SC19_NoticeOperateSchema).flatMap((message) => message.data);
    // Other dots may travel in the same message; only the two of this test matter.
    const own = data.filter(({ key }) => key === 'always' || key === 'rich');
    return [looks, ...own.map(({ key, value }) => `${key} ${value}`)];
  };
  expect(hero.redDots.always).toBe(2);
  expect(news('@money gold 99')).toEqual([1]);
  // The gold goes from 99 to 102 in three changes within one moment: one look, and one message
  // about the dot that has lit up.
  expect(news('@money gold 1', '@money gold 1', '@money gold 1')).toEqual([1, 'rich 1']);
  expect(news()).toEqual([0]);
  // At 52 gold the hook leaves `rich` out altogether; a key that is gone has to be sent as 0, or
  // the client would go on showing it.
  expect(news('@money gold -50')).toEqual([1, 'rich 0']);
});

describe('commands', () => {
  test.each([true, false])('in the chat, when development is %s', (development) => {
    const hero = testRealm({ development }).play();
    hero.ask(CS202_ChatSchema, { content: '@level 20' });
    expect(hero.player.common.lv).toBe(development ? 20 : 1);
    if (!development) expect(hero.order).toEqual([]);
  });

  test('give items, tasks and places, and move the clock', () => {
    const hero = testRealm().play();
    // The time is read before the commands, so the ping at the end has to show exactly 90 minutes
    // more.
    const [now, task] = [hero.realm.game.now(), tableRows(userTables.taskVos.name, TaskBaseVo)[2].id];
    for (const text of ['@item I0200004,3', `@task ${task}`, '@teleport 1002', '@time 90'])
      hero.command(text);
    expect([hero.count('I0200004'), hero.player.common.mapId, hero.state.taskData?.id]).toEqual([
      3,
      '1002',
      task,
    ]);
    expect(hero.ask(CS6_PingSchema).last(SC6_PingSchema)?.serverCurTime).toBe(now + 90 * MINUTE);
  });

  test('make nothing of nonsense, and no two share a name', () => {
    const { player } = testRealm().play();
    const texts = [
      '@level',
      '@level 0',
      '@level 1e9',
      '@money toString 1',
      '@teleport 404',
      '@time -1',
      '@constructor',
    ];
    expect(texts.filter((text) => command(player, text))).toEqual([]);
    const names = allFeatures.flatMap(({ commands = {} }) => Object.keys(commands));
    // A repeated name would be missing from the set, and the lists would differ in length.
    expect(names).toEqual([...new Set(names)]);
  });
});

test("the realm's own people are there before any feature starts, each with his own level, name and gear", () => {
  let residents: Player[] = [];
  // They are taken down in the `start` hook itself, so they have to exist by then and not just
  // once the realm runs.
  testRealm({ features: [{ start: (game) => void (residents = residentsOf(game)) }] });
  expect(residents.length).toBeGreaterThan(20);
  expect(new Set(residents.map(({ common }) => common.name)).size).toBe(residents.length);
  expect(new Set(residents.map(({ state }) => state.power)).size).toBe(residents.length);
  // One piece for each of the ten slots, which even the lowest of them gets.
  expect(residents.every((resident) => inventoryOf(resident).worn.length >= 10)).toBe(true);
});

test('an alarm takes the place of the last of its name, and ends with the visit', () => {
  const realm = testRealm();
  const hero = realm.play();
  const rung: string[] = [];
  const set = (name: string, word: string) =>
    hero.player.setAlarm(name, realm.game.now() + 1000, () => rung.push(word));
  // Both alarms are due at the same moment, so if the second did not replace the first, both words
  // would be there.
  set('a', 'replaced');
  set('a', 'rung');
  realm.pass(1000);
  set('b', 'of the last visit');
  hero.logOut();
  // An alarm set for somebody who is away does not wait for his return either: after he is back,
  // neither `b` nor `c` rings.
  set('c', 'while away');
  hero.logIn();
  realm.pass(1000);
  expect(rung).toEqual(['rung']);
});
