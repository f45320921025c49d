import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { fakeContent } from '../../ui/testing/fakeContent';
import { ActivityRewardModule } from './ActivityRewardModule';
import { LimitActivityEnum } from './terms';

await testStage();
await fakeContent();

test('however it closes, the reward of an escort is claimed; the dead are asked nothing', () => {
  const [finishYabiaoRqst, showTip] = [vi.fn(), vi.fn()];
  const user = { death: false };
  giveModels({
    autoPlay: { stopAutoYabiao() {} },
    entityMgr: { getMainBiaoche: () => ({}) },
    tips: { showTip },
    user,
    yabiao: { leftCount: 1, yabiaoConfig: {} },
    yabiaoProxy: { finishYabiaoRqst },
  });
  const reward = new ActivityRewardModule();
  const questionsAfter = (death: boolean) => {
    user.death = death;
    reward.show(LimitActivityEnum.YABIAO);
    showTip.mockClear();
    reward.getView()!.close('side');
    return showTip.mock.calls.length;
  };
  expect([questionsAfter(false), questionsAfter(true)]).toEqual([1, 0]);
  expect(finishYabiaoRqst).toHaveBeenCalledTimes(2);
});
