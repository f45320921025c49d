import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { DailyLogicManager } from './DailyLogicManager';

vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

test('when the clock is set, the buttons of activities follow at once', () => {
  const opensAt = Date.now() + HOUR;
  const boss = {
    id: 'boss',
    openLv: '',
    get showBtn() {
      return Global.serverTime >= opensAt;
    },
  };
  giveModels({ user: { lv: 1 }, daily: { huodongVos: { boss }, serverCloseStatus: new Set() } });
  const shown = vi.fn();
  MessageManager.on(EventEnum.ACTIVITY_PRE_ICON_SHOW, null, shown);

  const checker = new DailyLogicManager();
  checker.startDailyCheck();
  Global.serverTime = Date.now() + 1000;
  expect(shown).not.toHaveBeenCalled();
  Global.serverTime = opensAt;
  expect(shown).toHaveBeenCalledExactlyOnceWith(['boss']);
  checker.stopDailyCheck();
});
