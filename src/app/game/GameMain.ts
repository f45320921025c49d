import { BaseStage3dSprite } from '../../core/BaseStage3dSprite';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { RequestDotEnum } from '../../core/RequestDotEnum';
import { PropsProxy } from '../../modules/bag/PropsProxy';
import { GameMainMediator } from '../../modules/main/GameMainMediator';
import { UserProxy } from '../../modules/user/UserProxy';
import { addLayers } from '../../ui/layers';
import { UiModel } from '../../ui/UiModel';
import { registerWindows } from '../../ui/windows';
import { gameWindows } from './gameWindows';
import { registerProto } from './registerProto';
import { openWindowsByKeys } from './windowKeys';

/** The running game: made once, after the login, when all its data is there. */
export class GameMain {
  constructor() {
    registerWindows(gameWindows);
    UiModel.makeScene = () => new BaseStage3dSprite();
    registerProto();
    Lang.parser();
    UserProxy.instace.init();
    MessageManager.once(EventEnum.USER_DATA_COMPLETED, this, this.userDataCompleted);
    Global.dot_post(RequestDotEnum.TYPE_GAMEMAIN_INIT);
  }

  userDataCompleted() {
    UserProxy.instace.sendServerTime();
    PropsProxy.instance.init();
    addLayers();
    new GameMainMediator();
    openWindowsByKeys();
    Global.dot_post(RequestDotEnum.TYPE_USER_DATA_COMPLETED);
  }
}
