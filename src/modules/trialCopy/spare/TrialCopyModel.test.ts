import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC489_VipShiLianBossChangeSchema } from '#proto/vip';
import { Global } from '../../../core/Global';
import { giveModels } from '../../../core/testModels';
import { DAY } from '../../../core/timeUnits';
import { TrialCopyModel } from './TrialCopyModel';

/** When the badge was last looked at. */
const STAMP = 10_005;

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
    notes.set(STAMP, trials.getSaveTime());
  };
  expect([tell(), tell(1, 2)]).toEqual([false, true]);
  look();
  expect([tell(1, 2), tell(1, 3)]).toEqual([false, true]);
  now.mockReturnValue(Global.serverTime + DAY);
  expect(tell(1)).toBe(true);
});
