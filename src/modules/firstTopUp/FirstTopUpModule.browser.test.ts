import { expect, test, vi } from 'vitest';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { FirstTopUpModule } from './FirstTopUpModule';
import { DayReward } from './tables';

await testStage();
await standWithoutGame();

test('a server that counts on behind the last day leads to that day, and its reward is claimed', () => {
  const { firstTopUp, firstTopUpProxy } = Global.model;
  const { days } = firstTopUp.lastVo!;
  const all = Array.from({ length: days }, () => 2);
  firstTopUp.update({ cycle: 1, state: [...all, 1], exState: [...all.slice(1), 1, 0] });
  const claim = vi.spyOn(firstTopUpProxy, 'send_850').mockReturnValue();
  const window = new FirstTopUpModule();
  window.show();
  MessageManager.event(EventEnum.FIRST_TOPUP_INFO);
  const { freeBtn, receiveBtn } = window.getView();
  expect([freeBtn.visible, receiveBtn.visible]).toEqual([false, true]);
  receiveBtn.event('click');
  expect(claim).toHaveBeenCalledWith(days, DayReward.EXTRA);
  window.hide();
});
