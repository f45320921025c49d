/*
 * Plays whole escorts in a test realm whose clock moves only when told: from the groom through a
 * gate to the second map, and on to the goal. The helpers send the client's messages and place the
 * owner by hand, while the cart covers the road at its own speed as time passes. The tests check
 * when a cart is paid for, what becomes of it when its owner dies, leaves or gives up, and what
 * robbers take.
 */
import { expect, test } from 'vitest';
import {
  CS157_SwitchMapFreeSchema,
  CS163_SwitchMapSchema,
  CS3_InitEyeShotSchema,
  SC159_NoticeToLeaveSchema,
} from '#proto/common';
import * as task from '#proto/task';
import { DAY, MINUTE } from '../../../../src/core/timeUnits';
import { ESCORT_TOKEN } from '../../../content/tables/carts';
import type { Fighter } from '../../combat/Fighter';
import { fighterOf } from '../../combat/PlayerFighter';
import { strike } from '../../combat/strike';
import { mailboxOf } from '../../rules/post';
import { tileOf } from '../../scene/places';
import { sceneOf } from '../../scene/Scene';
import { type TestClient, testRealm } from '../../testRealm';
import { Robber } from '../yabiao/Ambush';
import { escortOf } from '../yabiao/Escort';

const { ACCEPTED, NONE } = task.TaskStatusEnum;
/**
 * Nine in the morning, local time. Setting out needs the escort's section to be running at this
 * hour.
 */
const stoppedAt = new Date(2027, 0, 6, 9).getTime();
const GATE = { id: '100101', tile: tileOf([3500, 4960]) };
const GOAL = tileOf([2560, 2740]);

const info = (hero: TestClient) =>
  hero.ask(task.CS713_GetYabiaoInfoSchema).last(task.SC713_GetYabiaoInfoSchema);
/** On a road without robbers, unless they are asked for. */
const start = (hero: TestClient, fortune = 0) =>
  hero.command(`@fortune ${fortune}`).ask(task.CS715_StartYabiaoSchema).ask(CS3_InitEyeShotSchema);
/**
 * Looked up afresh at each call, since a teleport or a new login replaces the cart by another with
 * a new id.
 */
const cartOf = (hero: TestClient) => escortOf(hero.player).cart!;
/**
 * The owner is at the tile at once, as if his client had run ahead; the cart only gets its path
 * and needs `realm.pass` to follow.
 */
const lead = (hero: TestClient, tile: typeof GOAL) => {
  hero.ask(task.CS720_BiaoCheMoveSchema, { id: cartOf(hero).id, SpritePoint: [tile] });
  sceneOf(hero.player).travellerOf(hero.player)!.stand(tile);
};
/**
 * Answers the map he is on afterwards, which shows whether the cart was let through.
 */
const pass = (hero: TestClient) =>
  hero.ask(CS163_SwitchMapSchema, { id: GATE.id, type: 1 }).player.common.mapId;

test('a cart pays once, and only when it has gone all the way at its own speed', () => {
  const realm = testRealm({ stoppedAt });
  const hero = start(realm.play({ lv: 40, bindMoney: 0 }));
  lead(hero, GATE.tile);
  // No time has passed, so the cart still stands at its groom. The refusal brings him back to it,
  // which is why he has to lead it again.
  expect(pass(hero)).toBe('1001');
  lead(hero, GATE.tile);
  // At 180 pixels a second the cart can go 1800 pixels in this time.
  realm.pass(10_000);
  expect(pass(hero)).toBe('1002');

  lead(hero, GOAL);
  expect(hero.ask(task.CS719_FinishYabiaoSchema).tips).toEqual([22_105]);
  realm.pass(15_000);
  // Asked twice in a row, yet the 8000 below must come once.
  hero.ask(task.CS719_FinishYabiaoSchema).ask(task.CS719_FinishYabiaoSchema);
  expect([hero.state.bindMoney, info(hero)]).toMatchObject([8000, { status: NONE, count: 2 }]);
});

test('whoever comes by sees a cart look where it was going; who is brought to it stands beside it', () => {
  const realm = testRealm({ stoppedAt });
  const hero = start(realm.play({ lv: 40 }));
  // Down the map.
  lead(hero, GATE.tile);
  realm.pass(10_000);
  const { direction = 0 } = cartOf(hero).describe().biaoCheData!;
  // A cart going down looks to 180 or, if it drifts left, to nearly -180, hence the absolute
  // value. A precision of -1.5 allows about 16 degrees either way.
  expect(Math.abs(direction)).toBeCloseTo(180, -1.5);
  hero.ask(task.CS716_FlyToBiaoCheSchema);
  const { x, y } = sceneOf(hero.player).travellerOf(hero.player)!.tile;
  // For a cart that looks down, its side lies 4 tiles to the left or right and on the same row.
  expect([Math.abs(x - GATE.tile.x), y]).toEqual([4, GATE.tile.y]);
});

test('a cart that comes to its goal alone is paid for only with its owner beside it', () => {
  const realm = testRealm({ stoppedAt });
  const hero = start(realm.play({ lv: 40, bindMoney: 0 }));
  lead(hero, GATE.tile);
  realm.pass(10_000);
  pass(hero);
  const from = cartOf(hero).tile;
  lead(hero, GOAL);
  // Back where the cart came in, he is too far from the goal for its halt to count as an arrival.
  sceneOf(hero.player).travellerOf(hero.player)!.stand(from);
  realm.pass(15_000);
  expect([hero.ask(task.CS719_FinishYabiaoSchema).tips, hero.state.bindMoney]).toEqual([[22_105], 0]);
  // That has led him to it.
  expect(hero.ask(task.CS719_FinishYabiaoSchema).state.bindMoney).toBe(8000);
});

test.each(['waits', 'is away', 'gives up', 'has died'])(
  'a cart that has arrived is paid for, also if its owner %s',
  (fate) => {
    const realm = testRealm({ stoppedAt });
    const hero = start(realm.play({ lv: 40, bindMoney: 0 }));
    lead(hero, GATE.tile);
    realm.pass(10_000);
    pass(hero);
    lead(hero, GOAL);
    // He stands at the goal when the cart halts, so the arrival is recorded before any of the
    // fates below.
    realm.pass(15_000);
    if (fate === 'is away') hero.logOut();
    // Stands for a revival elsewhere: he is on the other map when he asks for his pay.
    if (fate === 'has died') sceneOf(hero.player).send(hero.player, sceneOf(hero.player).map('1001')!);
    if (fate === 'gives up') hero.ask(task.CS718_GiveupYabiaoSchema);
    else if (fate === 'has died') hero.ask(task.CS719_FinishYabiaoSchema);
    else realm.pass(20 * MINUTE);
    // Logging out cancelled the alarm, so it is this login that finds the time over and pays.
    if (fate === 'is away') hero.logIn();
    expect([hero.state.bindMoney, info(hero)]).toMatchObject([8000, { status: NONE, count: 2 }]);
  },
);

test('a cart that comes to a gate as its owner dies goes on once he stands again', () => {
  const realm = testRealm({ stoppedAt });
  const hero = start(realm.play({ lv: 40 }));
  lead(hero, GATE.tile);
  realm.pass(10_000);
  const { id, tile } = cartOf(hero);
  hero.player.common.death = true;
  pass(hero);
  // The old cart is taken from the client, and a new one stands on the same tile.
  expect(hero.last(SC159_NoticeToLeaveSchema)).toMatchObject({ id });
  expect(cartOf(hero)).toMatchObject({ tile });
  hero.player.common.death = false;
  expect(pass(hero)).toBe('1002');
});

test('the cart outlasts a reconnect but not its time; three a day, and tokens only for a better one', () => {
  const realm = testRealm({ stoppedAt });
  const hero = realm.play({ lv: 40, items: { [ESCORT_TOKEN]: 8 } });
  for (const isOneKeyFlush of [true, false]) hero.ask(task.CS714_FlushYabiaoQualitySchema, { isOneKeyFlush });
  // The one-key refresh took 6 of the 8 tokens and reached the best cart; the ordinary one was
  // then refused free of charge.
  expect(hero.count(ESCORT_TOKEN)).toBe(2);
  const { tile } = cartOf(start(hero));
  expect(hero.ask(CS157_SwitchMapFreeSchema, { id: 'ZC_born' }).tips).toEqual([233]);

  hero.logOut().logIn();
  expect([info(hero), cartOf(hero).tile]).toMatchObject([{ status: ACCEPTED, quality: 4, count: 2 }, tile]);
  // The time runs out while he plays: the escort ends, and the next cart is a plain one again.
  realm.pass(20 * MINUTE);
  expect(hero.last(task.SC713_GetYabiaoInfoSchema)).toMatchObject({ status: NONE, quality: 1 });

  realm.pass(1000);
  start(hero).ask(task.CS718_GiveupYabiaoSchema);
  start(hero).logOut();
  realm.pass(20 * MINUTE);
  // All three are used: one timed out, one was given up, and one timed out while he was away.
  expect(hero.logIn().ask(task.CS715_StartYabiaoSchema).tips).toEqual([232]);
  // One mail for two timeouts, since he was there to see the first.
  expect(mailboxOf(hero.player).mails.map(({ title }) => title)).toEqual(['押镖超时']);
  hero.logOut();
  realm.pass(DAY);
  expect(info(hero.logIn())).toMatchObject({ status: NONE, count: 3 });
  expect(realm.play({ lv: 39 }).ask(task.CS715_StartYabiaoSchema).tips).toEqual([18]);
});

// Each of three robbers who gets away takes 10 percent. Those who lose their line must find the
// robbers back and nothing taken.
test.each([
  ['fights them off', 0],
  ['fells one and looks away', 20],
  ['dies', 30],
  ['loses his line, and fights when they are back', 0],
  ['loses his line as they go, and fights when they are back', 0],
  ['loses his line without a word, and fights when they are back', 0],
])('robbers hold the cart up once: who %s loses %i percent', (fate, lost) => {
  const realm = testRealm({ stoppedAt });
  // The high fortune makes robbers lie in wait, where the default of 0 keeps them off.
  const hero = start(realm.play({ lv: 40, bindMoney: 0 }), 1000);
  lead(hero, GATE.tile);
  realm.pass(10_000);
  pass(hero);
  hero.ask(CS3_InitEyeShotSchema);
  const { map } = cartOf(hero);
  const robbers = () => [...map.sprites.values()].filter((one) => one instanceof Robber);
  const fell = (caster: Fighter, ...victims: Fighter[]) =>
    realm.game.turn.run(() => strike(caster, victims, { skillId: '', amount: 1e9 }));
  /** He keeps beside it, until it is held up. */
  const goOn = (seconds: number) => {
    lead(hero, GOAL);
    // He is set beside the cart every second, because robbers come only while it is led. They wait
    // for 700 pixels of road, about 4 seconds.
    for (let i = 0; i < seconds && !robbers().length; i++) {
      sceneOf(hero.player).travellerOf(hero.player)!.stand(cartOf(hero).tile);
      realm.pass(1000);
    }
    // His client has it wait.
    if (robbers().length) lead(hero, cartOf(hero).tile);
  };
  goOn(10);
  expect([info(hero)?.held, robbers().length]).toEqual([true, 3]);
  if (fate.startsWith('loses')) {
    if (fate.includes('as they go')) realm.pass(20_000);
    if (!fate.includes('without a word')) hero.logOut();
    // Only the first of the three is back after a second; the others stay away until the robbers
    // have gone.
    realm.pass(fate.includes('loses his line,') ? 1000 : 25_000);
    hero.logIn();
    expect([info(hero), hero.tips]).toMatchObject([{ held: false, lost: 0 }, []]);
    // The road already gone was kept with the trip, so the cart is held up again soon after it
    // moves.
    goOn(10);
    expect(info(hero)?.held).toBe(true);
  }
  const me = fighterOf(hero.player);
  if (fate === 'dies') fell(robbers()[0], me);
  else fell(me, ...robbers().slice(lost / 10));
  realm.pass(30_000);
  expect(info(hero)).toMatchObject({ held: false, lost });
  if (fate === 'dies') return;

  // Robbers who are done do not come again, so the cart has the full 20 seconds to reach its goal.
  goOn(20);
  hero.ask(task.CS719_FinishYabiaoSchema);
  // With 20 percent lost, 6400 of the 8000 are paid.
  expect(hero.state.bindMoney).toBe(8000 * (1 - lost / 100));
});
