/*
 * Runs the trials' model and proxy together: messages of a fake server go in, and the model's
 * state is what the tests look at. The proxy is set up once for all tests, while each test starts
 * with a new model and three trials that ask for 30, 40 and 50 soul.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SC2830_ShiLianBossInfoSchema } from '#proto/copymap';
import { SC488_HunZhiChangeSchema } from '#proto/vip';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { giveModels, tableOf } from '../../core/testModels';
import { fakeServer } from '../../net/testMessages';
import { TbTrialCopy } from './TbTrialCopy';
import { TRIAL_STATUS_SUCCESS } from './terms';
import { TrialCopyModel } from './TrialCopyModel';
import { TrialCopyProxy } from './TrialCopyProxy';

const hear = fakeServer();
TrialCopyProxy.instance.init();

const trial = (id: number, soul: number) => ({
  id,
  SCondition: 1,
  condition: 'checkHunZhi',
  conditionParam: String(soul),
});

let trialCopy: TrialCopyModel;
beforeEach(() => {
  giveModels({
    trialCopy: (trialCopy = new TrialCopyModel()),
    tabBase: { tbTrialCopyData: tableOf(TbTrialCopy, 'id', [trial(1, 30), trial(2, 40), trial(3, 50)]) },
  });
});

test('only gains of soul after the first value are queued', () => {
  // The 20 comes first and is no gain, 25 adds an entry, the fall to 10 adds none and the rise to
  // 45 adds the second.
  for (const hunZhi of [20, 25, 10, 45]) hear(SC488_HunZhiChangeSchema, { hunZhi });
  expect(trialCopy).toMatchObject({ trialCopySoul: 45, changeSoulValue: [5, 20], changeSoulLen: [1, 10] });
});

test("the soul goes to today's trials in their order; one passed on an earlier day takes none", () => {
  const lvStatus = [{ key: GameEnum.TRIAL_CONDITION_S, value: TRIAL_STATUS_SUCCESS }];
  const souls = (rewardTime: number) => {
    hear(SC2830_ShiLianBossInfoSchema, { hunZhi: 60, boss: [{ fuBenId: 1, lvStatus, rewardTime }] });
    return [2, 3].map((id) => trialCopy.getCurSoulNum(id));
  };
  vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(new Date(2027, 0, 6, 12).getTime());
  // Passed today, trial 1 still takes its 30 of the 60, so 30 are left for trial 2 and none for
  // trial 3. Passed earlier it takes nothing: trial 2 has all 60, and the 20 beyond its 40 go on
  // to trial 3.
  expect([souls(Global.serverTime), souls(1)]).toEqual([
    [30, 0],
    [60, 20],
  ]);
  expect(trialCopy.getTrialCopyFirstId()).toBe(2);
  // So is the fight in which the page was loaded anew.
  expect(trialCopy.getCurTrial()?.id).toBe(2);
});

test('a trial that can only be passed with an A is done with it', () => {
  const rows = [{ ...trial(1, 30), SCondition: 0, ACondition: 1 }, trial(2, 40)];
  giveModels({ tabBase: { tbTrialCopyData: tableOf(TbTrialCopy, 'id', rows) } });
  const lvStatus = [{ key: GameEnum.TRIAL_CONDITION_A, value: TRIAL_STATUS_SUCCESS }];
  // Both trials report a passed A, but trial 2 asks for an S and therefore stays in the list.
  hear(SC2830_ShiLianBossInfoSchema, { boss: [1, 2].map((fuBenId) => ({ fuBenId, lvStatus })) });
  expect(trialCopy.getTrialCopyData().map(({ id }) => id)).toEqual([2]);
});

test("who lacks soul is led to a lord of the open land while the bosses' page is closed to him", () => {
  // Refuses the bosses' page and accepts any other link, which forces the second way.
  const toLink = vi.fn((link: number) => link !== GameEnum.LINK_ID_YEWAI_BOSS);
  const tips = {
    tipVos: { 748: { content: '' } },
    showAlert: (_: string, answer: (yes: boolean) => void) => answer(true),
  };
  giveModels({ tips, assist: { toLink }, user: { linkVos: { 50006: {} } } });
  const closeWindow = vi.fn();
  // The result stays false though the player agreed: being led away does not supply the soul.
  expect(trialCopy.checkSoulEnough(1, true, closeWindow)).toBe(false);
  expect(toLink.mock.calls.map(([link]) => link)).toEqual([GameEnum.LINK_ID_YEWAI_BOSS, 50_006]);
  expect(closeWindow).toHaveBeenCalledOnce();
});
