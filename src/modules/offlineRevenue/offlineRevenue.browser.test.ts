/*
 * Walks the feature's `enter` through a hand-moved clock and counts the calls of a stubbed
 * `jumpPage`. The fight is a variable that `Turns.isFighting` reads at every call, so flipping it
 * mid-test lets one and the same entry go from held back to shown.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { enter } from './feature';
import { OfflineRevenueModel } from './OfflineRevenueModel';

test('what the time away has yielded is shown once in a visit, and never over a fight', async () => {
  await testStage();
  addLayers();
  const userData = { offlineRevenueTotalTime: HOUR };
  giveModels({ user: { userData }, offlineRevenue: new OfflineRevenueModel() });
  vi.spyOn(UIManager, 'prepare').mockReturnValue(undefined);
  const opened = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
  const pass = (seconds: number) => {
    // Ticks of 1000 ms instead of one leap, so that work due each second gets its turns;
    // `pass(20)` makes 20 of them.
    for (let i = 0; i < seconds; i++) timer.update(timer.currTimer + 1000);
  };

  let isFighting = true;
  Turns.isFighting = () => isFighting;
  enter();
  pass(20);
  expect(opened).not.toHaveBeenCalled();
  isFighting = false;
  pass(20);
  expect(opened).toHaveBeenCalledOnce();
  // After a lost line, with nothing new.
  enter();
  pass(20);
  expect(opened).toHaveBeenCalledOnce();
});
