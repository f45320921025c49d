/*
 * Checks how the reward window of an escort ends: by hand, by time and by the server's word. Faked
 * models stand behind it, and the test changes `user`, `yabiao` and `isOpen` between the steps, so
 * each step starts from what the last one left.
 */
import { expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { ActivityRewardModule } from './ActivityRewardModule';
import { LimitActivityEnum } from './terms';

await testStage();
await fakeContent();

test('however it closes, the reward of an escort is claimed; neither the dead nor who is away are asked anything, and nobody for another after hours', () => {
  const [finishYabiaoRqst, showTip] = [vi.fn(), vi.fn()];
  const user = { death: false };
  const yabiao = { leftCount: 1, yabiaoConfig: {}, status: TaskStatusEnum.COMPLETED };
  let isOpen = true;
  giveModels({
    daily: { checkIsOpen: () => isOpen },
    autoPlay: { stopAutoYabiao() {} },
    entityMgr: { getMainBiaoche: () => ({}) },
    tips: { showTip },
    user,
    yabiao,
    yabiaoProxy: { finishYabiaoRqst },
  });
  const reward = new ActivityRewardModule();
  const questionAfter = (death: boolean) => {
    user.death = death;
    reward.show(LimitActivityEnum.YABIAO);
    // Leaves only the tips that the closing itself raises.
    showTip.mockClear();
    reward.getView()!.close('side');
    // The first argument of the last tip, or undefined when none came.
    return showTip.mock.lastCall?.[0];
  };
  expect([questionAfter(false), questionAfter(true)]).toEqual([477, undefined]);
  isOpen = false;
  expect(questionAfter(false)).toBe(478);
  // One claim per closing: two from the pair above, the dead player's included, and one after
  // hours.
  expect(finishYabiaoRqst).toHaveBeenCalledTimes(3);

  // Nobody is there.
  user.death = false;
  reward.show(LimitActivityEnum.YABIAO);
  showTip.mockClear();
  // 31 seconds pass without a click. `isOpen` is still false, so closing by hand would have shown
  // 478; here no tip comes, yet the fourth claim does.
  timer.update(timer.currTimer + 31_000);
  expect([reward.isShow, finishYabiaoRqst.mock.calls.length, showTip.mock.calls]).toEqual([false, 4, []]);

  // The server may say that the cart can be handed in, or that all is over.
  reward.show(LimitActivityEnum.YABIAO);
  MessageManager.event(EventEnum.YABIAO_END);
  expect(reward.isShow).toBe(true);
  yabiao.status = TaskStatusEnum.NONE;
  MessageManager.event(EventEnum.YABIAO_END);
  expect(reward.isShow).toBe(false);
});
