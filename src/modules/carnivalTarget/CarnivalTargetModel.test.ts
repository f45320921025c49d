/*
 * Follows one model through its life: built from rows, marked by rewards, then rebuilt with fewer
 * days. The steps share the model and the set of claimable ids, so their order matters.
 */
import { expect, test } from 'vitest';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { giveModels } from '../../core/testModels';
import { CarnivalTargetModel } from './CarnivalTargetModel';

test('the carnival opens on the first day with a reward, and there on its first target with one', () => {
  // The model looks into this set on each call, so ids added later count without a rebuild.
  const canRewardMainids = new Set<string>();
  giveModels({ openActivity: { canRewardMainids } });
  const model = new CarnivalTargetModel();
  const row = (id: string, openDay: number) => ({ id, openDay, titleName: `of ${id}` }) as TbMainActivity;
  model.initActivityData([row('a', 2), row('b', 2), row('c', 3), row('d', 3), row('e', 3)]);
  expect([model.firstDay, model.activityDayTab, model.activityNams.get(2)]).toEqual([
    2,
    [2, 3],
    ['of a', 'of b'],
  ]);
  expect(['c', 'x'].map((id) => model.isTarget(id))).toEqual([true, false]);

  const marks = () => [
    [2, 3].map((day) => model.getHongDianByDay(day)),
    model.firstHongDianDay,
    model.getFirstHongDianByDay(3),
  ];
  expect(marks()).toEqual([[false, false], 0, 0]);
  canRewardMainids.add('e').add('d');
  // Day 3 is at place 1. Its targets are c, d, e, so d at place 1 wins although e was added first.
  expect(marks()).toEqual([[false, true], 1, 1]);
  // The first day is over.
  model.initActivityData([row('c', 3), row('d', 3)]);
  // A rebuild does not reset `firstDay`, so day 3 keeps its name as the second day.
  expect([model.firstDay, model.activityDayTab, model.isTarget('a')]).toEqual([2, [3], false]);
});
