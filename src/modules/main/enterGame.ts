import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { NativeShellManager } from '../../core/NativeShellManager';
import { showStatistics } from '../../kit/host/showStatistics';
import { UIManager } from '../../ui/UIManager';

/** Once, when the first map shows. What a feature asks the server then stands in its own `enter`. */
export function onEnterGame() {
  Global.model.autoPlay.autoTask = true;
  MessageManager.event(EventEnum.ENTER_GAME);
  UIManager.showMainUI();
  NativeShellManager.instance.keepScreenOn();
  Global.dot_post('TYPE_ENTER_GAME');
  if (Global.isLocal && Global.isDevelop) void showStatistics();
}
