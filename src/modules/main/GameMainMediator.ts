import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { RequestDotEnum } from '../../core/RequestDotEnum';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { MainRockerPhoneMediator } from './MainRockerPhoneMediator';

/** Brings the player into the game: the first window to close is the loading screen, with the first map behind it. */
export class GameMainMediator {
  constructor() {
    UIManager.mainParts = [{ type: MainRockerPhoneMediator }];
    MessageManager.once(UIBase.HIDE, this, this.enterGame);
  }

  private enterGame() {
    MessageManager.event(EventEnum.ENTER_GAME);
    UIManager.showMainUI();
    Global.dot_post(RequestDotEnum.TYPE_ENTER_GAME);
  }
}
