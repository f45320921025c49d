import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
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
import { SoulFlight } from './flights/SoulFlight';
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
    new SoulFlight();
    CoinFlight.watch();
    MessageManager.on(UIBase.SHOW, this, this.uiShowHandler);
    MessageManager.on(UIBase.HIDE, this, this.uiHideHandler);
    MessageManager.on(EventEnum.SHOW_MDR, this, (name) => Global.model.guideManager.onShowMdr(name));
    MessageManager.on(EventEnum.HIDE_MDR, this, (name) => Global.model.guideManager.onHideMdr(name));
    MessageManager.on(EventEnum.NEW_DAY, this, this.onNewDay);
    MessageManager.on(EventEnum.SWITCH_MAP, this, this.switchMap);
    MessageManager.on(EventEnum.MAP_COMPLETED, this, letTaskGoOn);
    MessageManager.on(EventEnum.LEAD_RELIVE, this, this.onLeadRelive);
    void UIManager.mainParts.load();
  }

  private uiShowHandler({ name }: UIBase) {
    if (name) Global.model.guideManager.onShowMdr(name);
  }

  /** The game is entered when the loading window closes, with the first map behind it. */
  private uiHideHandler({ name }: UIBase) {
    if (!name) return;
    Global.model.guideManager.onHideMdr(name);
    AppModule.getInstance().uiHideHandler(name);
    if (!this._first || name !== UIEnum.LOADING) return;
    this._first = false;
    onEnterGame();
  }

  private onNewDay() {
    const { gameSetting } = Global.model;
    gameSetting.setData(GameEnum.ALREADY_CLICK_BOSS_ID, '');
    gameSetting.setData(GameEnum.ALREADY_CLICK_VIP, '');
  }

  private switchMap() {
    const { scene } = Global.model;
    hideReviveWindows();
    if (scene.currentMapID !== scene.prevMapID) ConfigModel.playGameSound('transfer');
  }

  private onLeadRelive() {
    hideReviveWindows();
    letTaskGoOn();
    Global.model.autoPlay.autoAfterChangeMap();
  }
}

/** A dungeon, a death or a teleport has ended what the player did. Left standing, he returns to his main task. */
function letTaskGoOn() {
  Global.model.user.autoTask = true;
}

function hideReviveWindows() {
  UIManager.hide(UIEnum.RELIVE);
  UIManager.hide(UIEnum.FIELD_BOSS_REVIVE);
}
