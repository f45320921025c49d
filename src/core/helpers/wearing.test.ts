/*
 * Checks where a piece of equipment goes, which spare pieces are worth keeping, and how far a gate
 * reaches. Plain objects and small lookup functions stand in for the player's worn pieces.
 */
import { expect, test } from 'vitest';
import { isAtTeleport } from '../tables/TbTeleport';
import { slotFor, toBeWorn } from './wearing';

// Only a weaker piece gives way: 45 replaces 40 but not 45. An empty slot wins even for a piece of
// power 5.
test.each([
  [{ 3: 50, 4: 40 }, 45, 4],
  [{ 3: 30, 4: 40 }, 45, 3],
  [{ 3: 30 }, 5, 4],
  [{ 3: 50, 4: 45 }, 45, undefined],
])('beside pieces of power %j, one of %i goes to slot %s', (worn: Record<number, number>, power, slot) => {
  expect(slotFor({ poss: [3, 4], typeFlg: 0 }, power, (at) => worn[at])).toBe(slot);
  expect(slotFor({ poss: [3, 4], typeFlg: 1 }, power, (at) => worn[at])).toBeUndefined();
});

test('of several pieces for a place he keeps the best, and what is best until he may wear that', () => {
  const state = { zhuanshengLv: 0, playerData: { vocation: 1, commonData: { lv: 50 } } };
  const spare = (realId: string, power: number, { lv = 1, jobs = 0, slot = 1, bind = true } = {}) => ({
    template: { poss: [slot], typeFlg: 0, rct: 0, lv, jobs },
    power,
    bind,
    realId,
  });
  const spares = [
    spare('worse than the worn', 9),
    spare('now', 20),
    spare('second', 19),
    spare('much later', 40, { lv: 70 }),
    spare('later', 30, { lv: 60 }),
    spare('later, and worse than now', 15, { lv: 60 }),
    spare('later, to sell', 30, { lv: 60, bind: false }),
    spare('of another job', 99, { jobs: 2 }),
    spare('for an empty place', 1, { slot: 2 }),
  ];
  // Slot 1 holds power 10 and slot 2 is empty. Pieces are taken by level, so the bar for slot 1
  // rises from 10 to 20, 30 and 40; the unbound 30 comes after its bound equal and no longer beats
  // it.
  const kept = toBeWorn(spares, state as never, (_, slot) => (slot === 1 ? 10 : undefined));
  expect([...kept].map(({ realId }) => realId)).toEqual(['now', 'for an empty place', 'later', 'much later']);
});

test('a gate takes whoever ends his way up to two tiles beside it', () => {
  const gate = { x: 20, y: 30 };
  const takes = (x: number, y: number) => isAtTeleport({ x, y }, gate);
  // Each axis counts by itself: two tiles off on both still counts, three on one doesn't.
  expect([takes(22, 28), takes(18, 32), takes(23, 30), takes(20, 27), takes(17, 30)]).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});
