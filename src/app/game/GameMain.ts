/*
 * Leads the features through their four moments as the login proceeds. Making the object registers
 * windows and pages and runs prepare; the arrival of the user data adds the layers and runs start,
 * then load; entering the game runs enter. A reconnect repeats load, and also enter once the
 * player has entered, but never prepare or start.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { Button } from '../../kit/display/Button';
import type { PointerInput } from '../../kit/display/Node';
import { line } from '../../kit/host/line';
import { stage } from '../../kit/stage/Stage';
import { UserProxy } from '../../modules/user/UserProxy';
import { LoginProxy } from '../../net/login/LoginProxy';
import { RobotRecord } from '../../net/RobotRecord';
import { addLayers } from '../../ui/layers';
import { registerPages, registerWindows } from '../../ui/windows';
import { gamePages, gameWindows, tellFeatures } from './features';

/** The running game: made once, after the login, when all its data is there. */
export class GameMain {
  constructor() {
    registerWindows(gameWindows);
    registerPages(gamePages);
    line.whenAnswered = (ready) => LoginProxy.instance.whenAnswered(ready);
    Lang.parser();
    // Handlers set in prepare must stand before the user proxy is initialised.
    tellFeatures('prepare');
    UserProxy.instace.init();
    MessageManager.once(EventEnum.USER_DATA_COMPLETED, this, this.userDataCompleted);
    stage.on('click', this, ({ target }: PointerInput) =>
      MessageManager.event(EventEnum.CLICK_TARGET, target.name),
    );
    Global.dot_post('TYPE_GAMEMAIN_INIT');
  }

  userDataCompleted() {
    UserProxy.instace.sendServerTime();
    // Features may use the layers in start, so these come first.
    addLayers();
    MessageManager.on(EventEnum.RECONNECTED, this, () => tellFeatures('load'));
    // Set before the features run, so that an event fired during start or load is not missed.
    MessageManager.once(EventEnum.ENTER_GAME, this, this.enterGame);
    tellFeatures('start');
    tellFeatures('load');
    Global.dot_post('TYPE_USER_DATA_COMPLETED');
    if (RobotRecord.isOn) this.addSaveButton();
  }

  private enterGame() {
    tellFeatures('enter');
    // Added only now, so a reconnect before entering repeats load alone.
    MessageManager.on(EventEnum.RECONNECTED, this, () => tellFeatures('enter'));
  }

  /** Offers what the client has sent as a file. */
  save() {
    RobotRecord.robotRecorder.saveFile();
  }

  private addSaveButton() {
    const button = stage.addChild(new Button());
    button.skin = 'NewGameMain/gongnenganniu.jpg';
    button.label = '保存';
    // Reckoned once: a stage of 1000 by 600 gives 900, 500.
    button.pos(stage.width - 100, stage.height - 100);
    button.on('click', this, this.save);
  }
}
