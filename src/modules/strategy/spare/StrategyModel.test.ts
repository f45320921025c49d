/*
 * Checks that `taskTrackData` keeps the last of the rows that share both `id` and `imgsrc`, while
 * rows that differ in either stay apart.
 */
import { expect, test } from 'vitest';
import { StrategyModel } from './StrategyModel';

test('of two recommendations at one place the later counts', () => {
  const strategy = new StrategyModel();
  const row = (id: number, imgsrc: string, name: string) => ({ id, imgsrc, name });
  const recommendations = [
    row(1, 'a', 'first'),
    row(1, 'b', 'other'),
    row(2, 'a', 'far'),
    row(1, 'a', 'last'),
  ];
  // An own property hides the inherited table, so nothing has to be loaded.
  Object.defineProperty(strategy, 'recommendations', { value: recommendations });
  const { 1: near, 2: far } = strategy.taskTrackData;
  expect([near.a, near.b, far.a].map(({ name }) => name)).toEqual(['last', 'other', 'far']);
});
