/*
 * Checks when a charm's energy would be lost, by the drops of the day, the energy gathered and the
 * limit.
 */
import { expect, test } from 'vitest';
import { LuckyBoomModel } from './LuckyBoomModel';

const RING = 300;

// At 9 of 10 drops, 250 energy leaves room for 300 - 250 = 50, less than the charm's 100; 200
// leaves exactly 100, and nothing is lost.
test.each([
  ['a day that has use for all of it', 8, 250, false],
  ['the last drop, when it fills more than that', 9, 250, true],
  ['the last drop, when it doesn’t fill that', 9, 200, false],
  ['a full day', 10, 0, true],
])('a charm of 100 for %s', (_case, earned, energy, wastes) => {
  // Drops that have come already leave none to come: that says nothing of the day's most.
  const boom = Object.assign(new LuckyBoomModel(), { earned, energy, limit: 10, iconcount: 0 });
  // The class has only a getter for it, so `Object.assign` would throw.
  Object.defineProperty(boom, 'ringProgress', { value: RING });
  expect(boom.wastesEnergy(100)).toBe(wastes);
});

test('where the server tells only those to come, their newest count is the day’s', () => {
  const boom = Object.assign(new LuckyBoomModel(), { limit: 10, iconcount: 9, energy: 250 });
  Object.defineProperty(boom, 'ringProgress', { value: RING });
  expect(boom.wastesEnergy(10)).toBe(false);
  boom.iconcount = 10;
  expect(boom.wastesEnergy(10)).toBe(true);
});
