import { expect, test, vi } from 'vitest';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { pass } from '../../kit/testing/pass';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { ShenqiMediator } from './ShenqiMediator';
import { FIRST_SHENQI } from './tables';

await testStage();
await standWithoutGame();

test('a server that keeps silent is asked for the online reward when its time has come, and then no more', () => {
  const { shenqi, shenqiProxy } = Global.model;
  const ask = vi.spyOn(shenqiProxy, 'getArtifactInfo').mockReturnValue();
  vi.spyOn(Global, 'serverTime', 'get').mockImplementation(() => timer.now());
  shenqi.haveShenqiIDs = [FIRST_SHENQI];
  shenqi.setRewardTime(3000);
  const ui = AppModule.getInstance().showView(ShenqiMediator, FIRST_SHENQI)!.getView();
  const asked = (ms: number) => {
    pass(ms);
    return ask.mock.calls.length;
  };
  expect([asked(2000), asked(1100), ui.btn_getmoney.visible]).toEqual([1, 2, false]);
  shenqi.setRewardTime(0);
  MessageManager.event(EventEnum.SHENQI_INFO);
  expect([asked(5000), ui.btn_getmoney.visible]).toEqual([2, true]);
});
