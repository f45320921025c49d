/*
 * Tries patience with lived counters that are set by hand, so no real time has to pass.
 */
import { expect, onTestFinished, test } from 'vitest';
import { living, patience } from './persist';

test('a wait lasts until all have lived long enough, whatever the clock says; who has left is not waited for', () => {
  const [quick, slow, gone, late] = [5, 0, 0, 900].map((lived) => ({ lived }));
  for (const one of [quick, slow, gone]) living.add(one);
  onTestFinished(() => living.clear());
  const isPatient = patience(100);
  living.delete(gone);
  // The ends are 5 + 100 for quick and 0 + 100 for slow, so at 50 slow alone still holds the wait.
  const answers = [50, 100].map((time) => {
    quick.lived += 1000;
    slow.lived = time;
    return isPatient();
  });
  expect(answers).toEqual([true, false]);
  // Somebody may come only now who does what the test waits for.
  living.add(late);
  // late is first seen in this call, so its end is 900 + 100.
  expect(isPatient()).toBe(true);
  late.lived += 100;
  expect(isPatient()).toBe(false);
});
