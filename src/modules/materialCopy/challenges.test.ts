/*
 * Checks the rules for entering and sweeping material dungeons, and what each pays. Three made-up
 * dungeons cover the cases: `mine` is open with challenges left, `woods` has none left, `peak` has
 * some but is closed to the player. Models are handed in afresh before each test, and the outcome
 * is read from mocked tips, requests and windows.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { TIP_ESCORTING } from '../../core/commonWords';
import { nested } from '../../core/tables/derived';
import { giveModels } from '../../core/testModels';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { challenge, maySweep, settleRewards, sweep } from './challenges';
import { MaterialCopyModel } from './MaterialCopyModel';
import type { TbMaterialCopy } from './tables';
import { ALL_COPIES, COPY_SETTLE_SWEEP, SWEEPING } from './terms';

vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn() } }));
// `Lang.get` gives back its text number as a string, so the text for a closed dungeon is never
// empty, which is how `gateOf` tells closed from open.
vi.mock('../../core/Lang', () => ({ Lang: { get: String } }));

/**
 * Only the fields these tests reach are filled, hence the cast. A reward such as 'wood,5;leaf'
 * becomes two entries; `leaf` has no count and so pays 1 per victory.
 */
const levelOf = (id: string, reward: string) =>
  ({
    id,
    childId: id,
    index: 1,
    rewardArr: nested(reward),
    buyArr: [],
    soft: 0,
  }) as unknown as TbMaterialCopy;
const levels = {
  mine: levelOf('mine', 'ore,2'),
  woods: levelOf('woods', 'wood,5;leaf'),
  peak: levelOf('peak', 'ice'),
};

const [sendInCopyMap, sendSweepCopy, showTip, showCommonTip] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
const scene = { isInYaBiao: false, mapCfgClient: {} };
/**
 * Replaced as a whole by the tests; the mocked `isPrevilegeValid` reads the variable at each call
 * and so sees the new array.
 */
let privileges: number[] = [];

// Level 59 against the 60 that `peak` asks keeps that dungeon closed.
beforeEach(() => {
  vi.clearAllMocks();
  scene.isInYaBiao = false;
  privileges = [SWEEPING];
  const materialCopy = new MaterialCopyModel();
  giveModels({
    copyProxy: { sendInCopyMap },
    materialCopy,
    materialCopyProxy: { sendSweepCopy },
    rewardCard: { isPrevilegeValid: (right: number) => privileges.includes(right) },
    scene,
    tabBase: { tbMaterialCopyData: levels, tbMapPublicData: { peak: { limitLevel: 60 } } },
    tips: { showTip, showCommonTip },
    user: { lv: 59, getRoleLvStrByLv: String },
  });
  // The counts are written into the model after it has been handed over, as an answer from the
  // server would change them.
  for (const [id, left] of Object.entries({ mine: 3, woods: 0, peak: 2 }))
    materialCopy.getCopyUIDataByID(id).leftChallengeCount = left;
});

test('one enters with a challenge left, and without a cart to look after', () => {
  challenge(levels.woods);
  // From here on the cart is the obstacle: `mine` has 3 challenges left, so the common tip stays
  // at one call and the other tip is the one shown.
  scene.isInYaBiao = true;
  challenge(levels.mine);
  expect([showCommonTip.mock.calls.length, showTip.mock.lastCall]).toEqual([1, [TIP_ESCORTING]]);
  expect(sendInCopyMap).not.toHaveBeenCalled();
  scene.isInYaBiao = false;
  challenge(levels.mine);
  expect(sendInCopyMap).toHaveBeenCalledExactlyOnceWith('mine');
});

test('sweeping takes its privilege, which is offered to who lacks it', () => {
  expect(maySweep()).toBe(true);
  scene.isInYaBiao = true;
  expect([maySweep(), showTip.mock.lastCall]).toEqual([false, [TIP_ESCORTING]]);
  scene.isInYaBiao = false;
  privileges = [];
  // Answers yes to the tip at once. The privilege window opens, yet `maySweep` still returns
  // false, since agreeing to look at the offer does not grant the right.
  showTip.mockImplementation((_, answer?: (yes: boolean) => void) => answer?.(true));
  expect(maySweep()).toBe(false);
  expect(vi.mocked(UIManager.show)).toHaveBeenCalledExactlyOnceWith(UIEnum.PRIVILEGE);
});

// Columns: title, dungeon, whether it is a sweep, expected rewards. A sweep of `mine` pays 3 × 2 =
// 6 ore, a victory 2. For all dungeons the sum is still 6, because `woods` has 0 challenges and
// `peak` is closed.
test.each([
  ['a sweep of one dungeon pays for each challenge left', 'mine', true, [['ore', 6]]],
  ['a victory there pays once', 'mine', false, [['ore', 2]]],
  [
    'also when it took the last challenge',
    'woods',
    false,
    [
      ['wood', 5],
      ['leaf', 1],
    ],
  ],
  ['a sweep without challenges pays nothing', 'woods', true, []],
  ['nor does one of a dungeon that is closed to him', 'peak', true, []],
  ['a sweep of all pays for those that are open', ALL_COPIES, true, [['ore', 6]]],
])('%s', (_, id, isSweep, expected) => {
  if (isSweep) sweep(id);
  else expect(settleRewardsOf(id)).toEqual(expected);
  // `sweep` returns nothing, so its rewards are read from the parameters of the window it opens.
  if (isSweep)
    expect(vi.mocked(UIManager.show).mock.lastCall).toEqual([COPY_SETTLE_SWEEP, { swept: expected }]);
});

/**
 * Gives only a new dungeon model and relies on the tables from `beforeEach` still being in place.
 * The new model needs no counts, since a victory pays once without asking for them.
 */
function settleRewardsOf(id: string) {
  const copy = new MaterialCopyModel();
  giveModels({ materialCopy: Object.assign(copy, { settleMapID: id }) });
  return settleRewards(false);
}
