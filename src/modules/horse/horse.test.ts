/*
 * Tests the automatic mounting, the choice of suit nodes, the order of the list, the gain of a
 * promotion and the top of a mount, all on stubbed models. The stubs are shared by the whole file
 * and changed in place. The steps of the first test build on each other: each one starts from the
 * clock, the flags and the waits that the previous steps left behind, so they can't be reordered
 * or run singly.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { MarkedGround } from '../../world/combat/targets/MarkedGround';
import { HorseManager } from './HorseManager';
import { HorseModel, SuitPart } from './HorseModel';
import { HorseVo } from './HorseVo';
import { TbHorse } from './tables';
import { gainBetween } from './terms';

const user = {
  userData: { existActivatedHorse: 0 },
  data: { pkCombat: false, commonData: { death: false } },
  isRiseIng: false,
  getGameSetVo: () => ({ value: '3000' }),
};
/**
 * Twenty tiles from the hero at first; the first test moves this person to two tiles from him and
 * back.
 */
const person = { tile_x: 30, tile_y: 10 };
const hero = { positionComponent: { tile_x: 10, tile_y: 10 }, getComponent: () => undefined };
/**
 * The position equals the id, so the points that the model returns can be compared with plain ids.
 */
const node = (id: number, page: number) => ({ id, page, position: id });
// Here send_1157 plays a willing server: it turns the riding state over at once. The four suit
// nodes form two pages of two.
giveModels({
  user,
  taskProxy: { inSight: [] },
  entityMgr: { getMainChar: () => hero, getEntityByType: () => [{ positionComponent: person }] },
  horseProxy: { send_1157: (isRiding: boolean) => (user.isRiseIng = !isRiding) },
  tabBase: {
    tbHorseBaseData: {},
    tbHorseSuitData: { 1: node(1, 1), 2: node(2, 1), 3: node(3, 2), 4: node(4, 2) },
  },
});
// The spies sit on shared objects and would otherwise reach into the next test.
afterEach(() => {
  vi.restoreAllMocks();
});

test('the rider is put back on after a quiet while, but not dead, in PK, on a lost line, before a blow, or when he got off by hand', () => {
  vi.useFakeTimers();
  Global.isSocketConnect = true;
  const manager = HorseManager.instance;
  // Moves the fake clock and then lets the manager decide once, so what counts is the state at the
  // end of the span.
  const ridesAfter = (ms: number) => {
    vi.advanceTimersByTime(ms);
    manager.check();
    return user.isRiseIng;
  };
  expect(ridesAfter(1000)).toBe(false);
  user.userData.existActivatedHorse = 1;
  expect(ridesAfter(1000)).toBe(true);

  manager.swapRide(true);
  expect(ridesAfter(2000)).toBe(false);
  // Getting off again restarts the wait: 4000 ms after the first time, but only 2000 after this
  // one, he is still on foot.
  manager.swapRide(true);
  expect(ridesAfter(2000)).toBe(false);
  const warned = vi.spyOn(MarkedGround.instance, 'warnedUntil', 'get').mockReturnValue(1);
  expect(ridesAfter(2000)).toBe(false);
  // The warning has restarted the wait too. It is over now, but the last check that saw it lies
  // only 2000 ms back in the next step.
  warned.mockReturnValue(0);
  expect(ridesAfter(2000)).toBe(false);
  user.data.pkCombat = true;
  expect(ridesAfter(2000)).toBe(false);
  Object.assign(user.data, { pkCombat: false, commonData: { death: true } });
  expect(ridesAfter(1000)).toBe(false);
  // One assignment for two changes: he is alive again, but the line is lost.
  user.data.commonData.death = Global.isSocketConnect = false;
  expect(ridesAfter(1000)).toBe(false);
  Global.isSocketConnect = true;
  expect(ridesAfter(1000)).toBe(true);

  // Somebody speaks to him for five seconds.
  for (let i = 0; i < 5; i++) {
    // Each time he listens the wait begins anew. After the last time 1000 ms are too short, and
    // 2001 in all are enough.
    manager.listen();
    expect(ridesAfter(1000)).toBe(false);
  }
  expect(ridesAfter(1001)).toBe(true);

  // Beside a person he stays on foot, and rides on when he leaves.
  person.tile_x = 12;
  manager.arrive();
  expect(ridesAfter(60_000)).toBe(false);
  person.tile_x = 30;
  expect(ridesAfter(1000)).toBe(true);

  // A refusal is not asked for again, but on another map, or on a new line: the old one may have died unnoticed.
  manager.swapRide(true);
  // The spy swallows the request, so he stays on foot as after a refusal. Two checks follow, yet
  // only one request may be counted.
  const ask = vi.spyOn(Global.model.horseProxy, 'send_1157').mockReturnValue();
  expect(ridesAfter(3001)).toBe(false);
  expect(ridesAfter(60_000)).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
  ask.mockRestore();
  // With the willing server back, resume lifts the refusal, and one millisecond is enough to ride
  // again.
  manager.resume();
  expect(ridesAfter(1)).toBe(true);

  // Getting off by hand outlasts any wait, and listening afterwards does not bring the automatic
  // mounting back.
  manager.toggle();
  manager.listen();
  expect(ridesAfter(60_000)).toBe(false);
});

// The columns are the activated id, the node in force, the next node, and the lit and remaining
// nodes of the page. With 2 activated the first page is complete, so the page shown is that of
// node 3, where nothing is lit. The remaining nodes begin with the one in force if it is on that
// page, hence 1 in both lists of the second row.
test.each([
  [0, undefined, 1, [], [1, 2]],
  [1, 1, 2, [1], [1, 2]],
  [2, 2, 3, [], [3, 4]],
  [4, 4, undefined, [3, 4], [4]],
])(
  'with node %i activated, %s is in force and %s comes next, on its page',
  (activated, now, next, lit, rest) => {
    const model = HorseModel.ins;
    model.curSuitId = activated;
    const { curSuit, nextSuit } = model;
    // After the last node there is no next one, and the page of the node in force is taken.
    const { page } = (nextSuit ?? curSuit)!;
    const parts = [SuitPart.ACTIVATED, SuitPart.REST].map((part) => model.getPointsBySuit(page, part));
    expect([curSuit?.id, nextSuit?.id, ...parts]).toEqual([now, next, lit, rest]);
  },
);

test('first stands what can be had, then what can be raised', () => {
  const model = HorseModel.ins;
  const horse = (id: number, isCanJiHuo: boolean, isActivity: boolean, isCanUp: boolean) => {
    return { id, isCanJiHuo, isActivity, isCanUp };
  };
  // Given in the reverse of the expected order, so an unsorted list would fail.
  const values = [
    horse(4, false, false, false),
    horse(3, false, true, false),
    horse(2, false, true, true),
    horse(1, true, false, false),
  ];
  vi.spyOn(model, 'horseList', 'get').mockReturnValue({ values } as never);
  expect(model.sortHorseList).toMatchObject([{ id: 1 }, { id: 2 }, { id: 3 }, { id: 4 }]);
});

test('a lucky promotion is told with all bars that it has filled', () => {
  // The bars of rows 1, 2 and 3 hold 40, 50 and 60.
  const row = (id: number) => Object.assign(new TbHorse(), { id, horseId: 1, totalValue: 30 + 10 * id });
  const rows = { 1: row(1), 2: row(2), 3: row(3) };
  const from = { rowId: 1, progress: 35 };
  expect(gainBetween(rows, from, { rowId: 1, progress: 40 })).toBe(5);
  // 5 to fill the first bar, 50 for the whole second and 10 in the third make 65.
  expect(gainBetween(rows, from, { rowId: 3, progress: 10 })).toBe(65);
});

test('a mount on its last row is at the top once that bar is full', () => {
  // The table of base rows is empty here, so this row has no successor and the progress alone
  // decides.
  const last = new HorseVo(Object.assign(new TbHorse(), { id: 3, horseId: 1, totalValue: 60 }));
  const isAtTop = (curProgress: number) => Object.assign(last, { curProgress }).limit;
  expect([0, 59, 60].map(isAtTop)).toEqual([false, false, true]);
});
