/*
 * Checks how many bag cells a trade needs, and in which order stacks are used up. Each row of the
 * table gives gains, costs and the expected change in cells against the same small bag; a negative
 * number means that cells become free.
 */
import { expect, test } from 'vitest';
import { cellsFor, type Load, type Stack, usedUpFirst } from './room';

const stack = (id: string, count: number, more: Partial<Stack> = {}): Stack => ({
  id,
  count,
  bind: false,
  ...more,
});
/**
 * Ore stacks up to 10, and anything else takes a cell for each piece.
 */
const sizeOf = (id: string) => (id === 'ore' ? 10 : 1);
const money: Load = { of: 'gold', count: 500 };

/** In the bag lie 7 bound ore, 4 free ones, and 2 that vanish. */
const bag = [
  stack('ore', 7, { bind: true, realId: 'a', expires: 0 }),
  stack('ore', 4, { realId: 'b' }),
  stack('ore', 2, { bind: true, realId: 'c', expires: 9000 }),
];
const bound = (id: string, count: number): Load => ({ id, count, bind: true });

// The 7 bound ore leave room for 3, so 13 more fill that stack and one new one, and 14 need two.
// The vanishing stack is bound as well, but gains don't join it. A cost of 5 empties those 2 first
// and takes 3 of the 7, which frees one cell.
test.each<[string, Load[], Load[], number]>([
  ['money', [money], [], 0],
  ['as many as fit on a stack of their kind', [bound('ore', 3)], [], 0],
  ['one more than fits', [bound('ore', 4)], [], 1],
  ['a new stack that gets full', [bound('ore', 13)], [], 1],
  ['one more than that', [bound('ore', 14)], [], 2],
  ['gains of one kind together', [bound('ore', 2), bound('ore', 2)], [], 1],
  ['free and bound ones, each on their own stack', [bound('ore', 3), stack('ore', 6)], [], 0],
  ['pieces, which never join', [bound('sword', 3)], [], 3],
  ['a gain for which a cost makes room', [bound('sword', 1)], [bound('ore', 2)], 0],
  ['a cost that takes a stack and a part of the next', [], [bound('ore', 5)], -1],
  ['a cost of one record', [], [{ ...bound('ore', 4), realId: 'b' }], -1],
  ['a cost in money', [], [money], 0],
])('room in a bag for %s', (_what, gains, costs, cells) => {
  expect(cellsFor(gains, bag, sizeOf, costs)).toBe(cells);
});

test('what vanishes is used up first, then what is bound, then what has the fewest stars', () => {
  // An `expires` of 0 counts as not vanishing.
  const order = [
    { bind: false, expires: 5000 },
    { bind: true, expires: 9000 },
    { bind: true, star: 0 },
    { bind: true, star: 2, expires: 0 },
    { bind: false },
    { bind: false, star: 3 },
  ];
  // Sorting starts from the reverse, so two neighbours that compared as equal would stay the wrong
  // way round and fail.
  expect(order.toReversed().sort(usedUpFirst)).toEqual(order);
});
