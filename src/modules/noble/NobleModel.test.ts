/*
 * Checks the search for the next level that allows more arena purchases, on a table of seven
 * levels put in place of the real one.
 */
import { expect, test } from 'vitest';
import { giveModels, tableOf } from '../../core/testModels';
import { NobleModel } from './NobleModel';
import { NobleVo } from './tables';

/**
 * The index is the level. Levels 1 to 3 stay at 2, which tests skipping; level 5 drops from 5 to
 * 4, so the difference of -1 ends the search there and is raised to 0.
 */
const rows = [1, 2, 2, 2, 5, 4, 4].map((arenaBuy, lv) => ({ lv, arenaBuy }));
const noble = Object.defineProperty(new NobleModel(), 'NobleConfigObj', {
  value: tableOf(NobleVo, 'lv', rows),
});

test.each([
  ['the next level', 0, [1, 1]],
  ['a later one, past those that add nothing', 1, [3, 4]],
  ['never less than nothing', 4, [0, 5]],
  ['none, up to the end of the table', 5, [0, 6]],
])('more purchases come with %s', (_case, nobleLv, expected) => {
  giveModels({ user: { data: { nobleLv } } });
  expect(noble.getGuiziAddInfoByType('arenaBuy')).toEqual(expected);
});
