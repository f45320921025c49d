/*
 * Tests the two additions of the spare dungeon model: numbering a dungeon's levels and choosing
 * one to sweep.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../../core/testModels';
import { MaterialCopyModel } from './MaterialCopyModel';

test('the levels of a dungeon are numbered from 1', () => {
  const model = new MaterialCopyModel();
  const levels = [{ index: 0 }, { index: 0 }];
  // An own property hides the model's map, so no tables are needed. Both rows start at 0 to show
  // that the numbers are written.
  Object.defineProperty(model, 'materialCopyTypeMap', { value: new Map([['gems', levels]]) });
  expect(model.getCopyChildList('gems').map(({ index }) => index)).toEqual([1, 2]);
  expect(model.getCopyChildList('none')).toEqual([]);
});

// At level 50 the first dungeon is skipped for its 0 challenges and the second, from level 45, is
// taken. At level 5 the first one's limit of 40 ends the search; the second is not tried.
test.each([
  ['the first with a challenge left', [0, 2], 50, 'second', undefined],
  ['nothing above the level', [1, 2], 5, '', 40],
  ['nothing when all are done', [0, 0], 50, '', undefined],
])('a sweep without the page takes %s', (_, counts, lv, id, neededLevel) => {
  const showTip = vi.fn();
  giveModels({ tips: { showTip }, user: { lv } });
  const model = new MaterialCopyModel();
  const [first, second] = counts;
  vi.spyOn(model, 'getMaterialCopyList').mockReturnValue([
    { id: 'first', limitLevel: 40, leftChallengeCount: first },
    { id: 'second', limitLevel: 45, leftChallengeCount: second },
  ] as never);
  expect(model.getFirstCanSweepID(true)).toBe(id);
  // The tip's third argument is the level needed, absent when nothing is left.
  expect([showTip.mock.calls.length, showTip.mock.lastCall?.[2]]).toEqual([id ? 0 : 1, neededLevel]);
});
