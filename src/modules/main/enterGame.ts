import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { NativeShellManager } from '../../core/NativeShellManager';
import { showStatistics } from '../../kit/host/showStatistics';
import { AppModule } from '../../ui/AppModule';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const OFFLINE_REVENUE_PAGE = 5;

/** Once, when the first map shows. What a feature asks the server then stands in its own `enter`. */
export function onEnterGame() {
  const { autoPlay, user } = Global.model;
  autoPlay.autoTask = true;
  MessageManager.event(EventEnum.ENTER_GAME);
  UIManager.showMainUI();
  NativeShellManager.instance.keepScreenOn();
  Global.dot_post('TYPE_ENTER_GAME');
  if (Global.isLocal && Global.isDevelop) void showStatistics();
  if (user.userData!.offlineRevenueTotalTime > 0) {
    AppModule.getInstance().addOpenView(`${UIEnum.DAILY},${OFFLINE_REVENUE_PAGE}`);
  }
}
