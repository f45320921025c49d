/*
 * Brackets a solo boss fight: entering starts the shared copy model and sends the boss system's
 * button the state false, and leaving sends it true again.
 */
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { CopyBase } from '../../../ui/copy/CopyBase';

export class PersonalBossCopy extends CopyBase {
  override onEnter() {
    super.onEnter();
    Global.model.copy.begin();
    MessageManager.event(EventEnum.CHANGE_SYS_BTN_STATE, GameEnum.ID_BOSS, false);
  }

  override onExit() {
    super.onExit();
    MessageManager.event(EventEnum.CHANGE_SYS_BTN_STATE, GameEnum.ID_BOSS, true);
  }
}
