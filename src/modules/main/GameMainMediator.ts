import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { MessageManager } from '../../core/MessageManager';
import { AppModule } from '../../ui/AppModule';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { BackStack } from './BackStack';
import { onEnterGame } from './enterGame';
import { FightWatch } from './FightWatch';
import { CoinFlight } from './flights/CoinFlight';
import { NormalMapWindows } from './NormalMapWindows';
import { RestWatch } from './RestWatch';
import { SceneMask } from './SceneMask';

/** The controller of the running game. It has no view: it sets its helpers to work, and brings the player in. */
export class GameMainMediator {
  private _first = true;

  constructor() {
    new BackStack();
    new NormalMapWindows();
    new RestWatch();
    new FightWatch();
    new SceneMask();
    CoinFlight.watch();
    MessageManager.on(UIBase.HIDE, this, this.uiHideHandler);
    MessageManager.on(EventEnum.SWITCH_MAP, this, this.switchMap);
    MessageManager.on(EventEnum.LEAD_RELIVE, this, () => Global.model.autoPlay.autoAfterChangeMap());
    void UIManager.mainParts.load();
  }

  /** The game is entered when the loading window closes, with the first map behind it. */
  private uiHideHandler({ name }: UIBase) {
    if (!name) return;
    AppModule.getInstance().uiHideHandler(name);
    if (!this._first || name !== UIEnum.LOADING) return;
    this._first = false;
    onEnterGame();
  }

  private switchMap() {
    const { scene } = Global.model;
    if (scene.currentMapID !== scene.prevMapID) ConfigModel.playGameSound('transfer');
  }
}
