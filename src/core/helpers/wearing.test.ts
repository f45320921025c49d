import { expect, test } from 'vitest';
import { isAtTeleport } from '../tables/TbTeleport';
import { slotFor } from './wearing';

test.each([
  [{ 3: 50, 4: 40 }, 45, 4],
  [{ 3: 30, 4: 40 }, 45, 3],
  [{ 3: 30 }, 5, 4],
  [{ 3: 50, 4: 45 }, 45, undefined],
])('beside pieces of power %j, one of %i goes to slot %s', (worn: Record<number, number>, power, slot) => {
  expect(slotFor({ poss: [3, 4], typeFlg: 0 }, power, (at) => worn[at])).toBe(slot);
  expect(slotFor({ poss: [3, 4], typeFlg: 1 }, power, (at) => worn[at])).toBeUndefined();
});

test('a gate takes whoever ends his way up to two tiles beside it', () => {
  const gate = { x: 20, y: 30 };
  const takes = (x: number, y: number) => isAtTeleport({ x, y }, gate);
  expect([takes(22, 28), takes(18, 32), takes(23, 30), takes(20, 27), takes(17, 30)]).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});
