/*
 * Checks the pass model on a ladder of five levels, with small tables handed in through
 * giveModels. The tests share one model, so its base info and lists are set anew before each. The
 * base info comes first, because buildLists reads season, cycle and level from it.
 */
import { beforeEach, expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { EarnDiamondModel } from './EarnDiamondModel';
import type { EarnDiamondRewardVo } from './records';
import { Track } from './terms';

const { RUNNING, CLAIMABLE, CLAIMED } = ClaimStatus;
/**
 * Even levels are milestones, here 2 and 4.
 */
const level = (id: number) => ({ id, normal: 'a,1', pay: 'b,1', isFixed: Number(id % 2 === 0) });
const task = (id: number, sort: number) => ({ id, sort, type: 1, taskParArr: ['1'] });

// Only level 3 has rewards of its own for season 2. The cycle also lists a task 9, which has no
// row and is dropped.
giveModels({
  tabBase: {
    tbZhanlingDefaultRewardData: Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, level(id)])),
    tbZhanlingRewardData: { '2_3': { normal: 'c,1;d,2', pay: 'e,1' } },
    tbZhanlingCycleData: { '2_1': { taskInfo: '1,1,10;2,2,10;3,1,10;9,1,10' } },
    tbZhanlingTaskData: { 1: task(1, 5), 2: task(2, 6), 3: task(3, 5) },
  },
});

const pass = new EarnDiamondModel();
const states = (track: 'freeRewards' | 'payRewards') =>
  pass.zhanlingRewardInfo.map((one: EarnDiamondRewardVo) => one[track][0].state);

beforeEach(() => {
  Object.assign(pass.baseInfo, { dataSeason: 2, cycle: 1, certifyGrade: 2, isPay: 0 });
  pass.buildLists();
});

test('what the server does not list is claimed up to his level; a rise opens what was locked', () => {
  // With nothing to claim, canOptLv falls back to the level itself, 2.
  expect([states('freeRewards'), pass.canOptLv]).toEqual([[CLAIMED, CLAIMED, RUNNING, RUNNING, RUNNING], 2]);
  pass.applyAwards([{ certifyGrade: 1, type: Track.FREE, index: 0, status: CLAIMABLE }] as never);
  expect(pass.canOptLv).toBe(1);
  pass.riseTo(3);
  expect(states('freeRewards')).toEqual([CLAIMABLE, CLAIMED, CLAIMABLE, RUNNING, RUNNING]);
  // Paid rewards stay locked through the rise, since isPay is 0.
  expect(states('payRewards')).toEqual(Array(5).fill(RUNNING));
});

test("levels for sale show the season's own rewards, and the paid ones once they are unlocked", () => {
  // Ten levels are asked for where three are left; the surplus adds nothing.
  const ids = () => pass.getPreviewRewardByLv(10).map(({ itemId }) => itemId);
  expect(ids()).toEqual(['c', 'd', 'a', 'a']);
  pass.baseInfo.isPay = 1;
  expect(ids()).toEqual(['c', 'd', 'e', 'a', 'b', 'a', 'b']);
});

test('the next milestone, and the last one beyond it', () => {
  // Above 4 there is no further milestone, so 4 is repeated.
  expect([0, 2, 3, 4, 5].map((lv) => pass.getNextFixedLv(lv))).toEqual([2, 4, 4, 4, 4]);
});

test('a task that can be claimed comes before one that is done', () => {
  const tell = (id: number, canReceivedCount: number, receivedCount: number) =>
    pass.applyTask({ id, canReceivedCount, receivedCount, doTaskCount: 1 } as never);
  tell(1, 0, 1);
  tell(2, 1, 0);
  // Task 2 weighs 6 + 1 and task 3 weighs 5 + 2, both 7, so they keep the cycle's order; task 1 is
  // done and weighs 5 + 3 = 8.
  expect(pass.getTaskArr().map(({ id }) => id)).toEqual([2, 3, 1]);
  expect([pass.getTabHongdian()[1], pass.mayBuy(3), pass.mayBuy(4)]).toEqual([true, true, false]);
  // At the top.
  pass.riseTo(5);
  // Task 2 still has its claim, but at the top it no longer counts.
  expect([pass.getTabHongdian()[1], pass.mayBuy(1)]).toEqual([false, false]);
});
