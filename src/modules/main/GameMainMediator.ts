import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { RequestDotEnum } from '../../core/RequestDotEnum';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** Brings the player into the game when the loading window closes, with the first map behind it. */
export class GameMainMediator {
  private _first = true;

  constructor() {
    MessageManager.on(UIBase.HIDE, this, this.uiHideHandler);
    void UIManager.mainParts.load();
  }

  private uiHideHandler({ name }: UIBase) {
    if (!this._first || name !== UIEnum.LOADING) return;
    this._first = false;
    MessageManager.event(EventEnum.ENTER_GAME);
    UIManager.showMainUI();
    Global.dot_post(RequestDotEnum.TYPE_ENTER_GAME);
  }
}
