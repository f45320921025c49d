/*
 * Checks how a trial's raw columns turn into grades, the soul price and the links of its gifts.
 */
import { expect, test } from 'vitest';
import { TbTrialCopy } from './TbTrialCopy';

test('a trial knows its grades, gifts and price', () => {
  const trial = Object.assign(new TbTrialCopy(), {
    ACondition: 5,
    condition: 'checkLv;checkHunZhi',
    conditionParam: '1;40,2',
    failGiftKey: 'a;b,c',
    failGiftIcon: 'x;y',
    failGiftLink: '1;2,3',
  });
  expect([trial.conditions, trial.passCondition, trial.soulNum]).toEqual([[1], 1, 40]);
  // "c" is second in the second group, so its link is 3 and its icon the group's "y"; the unknown
  // "d" gets 0.
  expect([trial.getLink('c'), trial.getIcon('c'), trial.getLink('d'), trial.otherKey]).toEqual([
    3,
    'y',
    0,
    ['b', 'c'],
  ]);
});
