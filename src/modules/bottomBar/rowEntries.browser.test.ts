/*
 * Presses the `pickUp` entry once with loot near and once without, and counts which of the two
 * `autoPlay` methods ran.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { PickupManager } from '../../world/drops/PickupManager';
import { rowEntry } from './rowEntries';

test('who presses for the loot at his feet does not hunt on', () => {
  const autoPlay = { fetchLoot: vi.fn(), startAutoFight: vi.fn() };
  giveModels({ autoPlay, selection: {}, drops: {} });
  const hasNear = vi.spyOn(PickupManager.prototype, 'hasNear', 'get').mockReturnValue(true);
  const press = () => {
    rowEntry('pickUp').run(undefined as never);
    // The counts add up over both presses, so [1, 1] after the second means that `fetchLoot` was
    // not called again.
    return [autoPlay.fetchLoot.mock.calls.length, autoPlay.startAutoFight.mock.calls.length];
  };
  expect(press()).toEqual([1, 0]);
  hasNear.mockReturnValue(false);
  expect(press()).toEqual([1, 1]);
});
