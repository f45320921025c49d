/*
 * Checks the spare model against a map that plays the player's settings and a server clock that
 * the test moves by hand. The steps build on each other: what was looked at stays in the map until
 * the clock passes into another day.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import type { ShiLianBoss } from '#proto/copymap';
import { SC489_VipShiLianBossChangeSchema } from '#proto/vip';
import { Global } from '../../../core/Global';
import { giveModels } from '../../../core/testModels';
import { DAY } from '../../../core/timeUnits';
import { ALREADY_CLICK_BOSS_ID } from '../terms';
import { TrialCopyModel } from './TrialCopyModel';

/** When the badge was last looked at. */
const STAMP = 10_005;
/**
 * Both stamp keys repeat numbers that the model does not export, so they have to change together.
 */
const BOSS_STAMP = 10_003;

test('the VIP badge hints at bosses that were not looked at today', () => {
  const notes = new Map<number, string>();
  giveModels({
    gameSetting: {
      getData: (key: number) => notes.get(key),
      setData: (key: number, value: string) => notes.set(key, value),
    },
  });
  const now = vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(Date.UTC(2026, 0, 5, 4));
  const trials = new TrialCopyModel();
  const tell = (...hunZhi: number[]) => {
    trials.trialCopyBoss = create(SC489_VipShiLianBossChangeSchema, { hunZhi });
    return trials.isShowMainVipGuid();
  };
  const look = () => {
    trials.rewriteMainVipGuidSet();
    // The model writes the list of bosses but not its time, so the stamp is set here.
    notes.set(STAMP, trials.getSaveTime());
  };
  expect([tell(), tell(1, 2)]).toEqual([false, true]);
  look();
  // The list now reads ",1,2": bosses 1 and 2 are known, 3 is not.
  expect([tell(1, 2), tell(1, 3)]).toEqual([false, true]);
  now.mockReturnValue(Global.serverTime + DAY);
  expect(tell(1)).toBe(true);

  trials.trialCopyInfoObj = { 1: { leaveDay: 3 } as ShiLianBoss };
  expect([1, 2].map((id) => trials.getTrialDay(id))).toEqual([3, 0]);
  Object.assign(trials, { changeSoulValue: [5], changeSoulLen: [1] }).clearChangeSoul();
  expect([trials.changeSoulValue, trials.changeSoulLen]).toEqual([[], []]);

  // Which bosses of the VIP page were looked at counts for a day, too.
  notes.set(ALREADY_CLICK_BOSS_ID, '1').set(BOSS_STAMP, trials.getSaveTime());
  // `getGuidId` is called for its side effect, the emptying of an outdated note.
  const seen = () => (trials.getGuidId(), notes.get(ALREADY_CLICK_BOSS_ID));
  expect(seen()).toBe('1');
  now.mockReturnValue(Global.serverTime + DAY);
  expect(seen()).toBe('');
});
