import { ResultTypeEnum } from '#proto/base';
import {
  CS29_IconShowInfoSchema,
  CS40_GetServerTimeSchema,
  CS350_ResolveSchema,
  type SC40_GetServerTime,
  SC40_GetServerTimeSchema,
  type SC8_GameTip,
  SC8_GameTipSchema,
} from '#proto/common';
import { type SC1316_UseItemInfoMap, SC1316_UseItemInfoMapSchema } from '#proto/copymap';
import { CS2_PlayerLoginSchema, type SC2_PlayerLogin, SC2_PlayerLoginSchema } from '#proto/login';
import {
  CS510_SkillGiftBagInfoSchema,
  type SC510_SkillGiftBagInfo,
  SC510_SkillGiftBagInfoSchema,
} from '#proto/player';
import { parserProperty } from '../../core/attributes/parserProperty';
import { TIP_SHORT_OF_GOLD } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { followZone, midnightOf } from '../../core/helpers/days';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { LoginLan } from '../../net/login/LoginLan';
import { LoginModel } from '../../net/login/LoginModel';
import { CHECK_TIME } from '../../net/login/LoginProxy';
import { tellAndRestart } from '../../net/login/tellPlayer';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { type UserData, UserModel } from './UserModel';

const BAG_FULL = 7;
/** The same in other words; it leads to the bag. */
const BAG_FULL_TOO = 432;
/** The client has to load anew, whatever the player answers. */
const RELOAD = 912;

/** What the player's yes to a question of the server does, by the tip's number. */
const offers: Record<number, (() => void) | undefined> = {
  [BAG_FULL]: () => UIManager.show(UIEnum.EQUIPRECOVERY),
  [TIP_SHORT_OF_GOLD]: () => Global.model.assist.toLink(GameEnum.LINK_ID_TOP_UP),
  [BAG_FULL_TOO]: () => UIManager.show(UIEnum.BAG),
  [RELOAD]: () => Global.reloadGame(),
};

declare module '../../core/contributions' {
  interface Contributions {
    /** Tips of the server that are a feature's own question, by their numbers; `words` fill it. */
    serverQuestions: Record<number, (words: string[]) => void>;
  }
}

/** Logs the player in, and keeps the player's state up to date. */
export class UserProxy extends Single {
  static get instace(): UserProxy {
    return single(UserProxy);
  }

  private _hasLostLogin = false;
  private _isResuming = false;
  /** The midnight with which the day began that the game shows. */
  private _day = 0;

  init() {
    ClientSocket.listen(SC2_PlayerLoginSchema, this, this.playerLoginRspd);
    ClientSocket.listen(SC40_GetServerTimeSchema, this, this.ServerTimeRspd);
    ClientSocket.listen(SC8_GameTipSchema, this, this.gameTipRspd);
    ClientSocket.listen(SC510_SkillGiftBagInfoSchema, this, this.SkillGiftBagInfoRspd);
    ClientSocket.listen(SC1316_UseItemInfoMapSchema, this, this.onUseItemInfoMap);
    MessageManager.on(EventEnum.RECONNECT_CHECK_SUCCESS, this, this.sendPlayerLogin);
    MessageManager.on(
      EventEnum.UPDATE_LV,
      this,
      () => (LoginModel.instance.playerLv = UserModel.instance.lv),
    );
    MessageManager.on(EventEnum.NEW_DAY, this, this.noteDay);
    this.sendPlayerLogin();
  }

  sendPlayerLogin() {
    ClientSocket.send(CS2_PlayerLoginSchema, { client: LoginModel.instance.isInclient });
    timer.once(CHECK_TIME, this, this.onLoginLost);
  }

  /** A new connection asks once more; a server that stays silent then is not asked for ever. */
  private onLoginLost() {
    if (!Global.isSocketConnect) return;
    Trace.warn('角色登录没有回应');
    if (this._hasLostLogin) tellAndRestart(LoginLan.ID_3);
    else ClientSocket.websocket.close();
    this._hasLostLogin = true;
  }

  sendServerTime() {
    ClientSocket.send(CS40_GetServerTimeSchema, { clientTime: 0 });
  }

  /** Takes things apart, by their templates; the star -1 stands for any. What they give comes as a change of the bag. */
  sendResolve(itemId: string[], star: number[] = [-1], itemCount: number[] = []) {
    ClientSocket.send(CS350_ResolveSchema, { itemId, star, itemCount });
  }

  /** A server may take it as its cue to name the activities' icons; its own answer means nothing here. */
  sendIconShowInfo() {
    ClientSocket.send(CS29_IconShowInfoSchema);
  }

  sendSkillGiftBagInfo() {
    ClientSocket.send(CS510_SkillGiftBagInfoSchema);
  }

  private SkillGiftBagInfoRspd({ list, useless }: SC510_SkillGiftBagInfo) {
    UserModel.instance.skillGiftBagKeys = list;
    UserModel.instance.uselessGiftBags = useless;
    MessageManager.event(EventEnum.UPDATE_SKILL_GIFTBAG_ICON);
  }

  private onUseItemInfoMap({ itemId }: SC1316_UseItemInfoMap) {
    UserModel.instance.UseItemInfoMap = itemId;
  }

  private playerLoginRspd(reply: SC2_PlayerLogin) {
    const { playerData } = reply;
    if (reply.result !== ResultTypeEnum.SUCCESS || !playerData?.commonData) {
      timer.clear(this, this.onLoginLost);
      tellAndRestart(LoginLan.ID_3);
      return;
    }
    if (!playerData.commonData.point) {
      // As good as no answer: the deadline goes on.
      Trace.warn('角色登录没有落点');
      return;
    }
    timer.clear(this, this.onLoginLost);
    this._hasLostLogin = false;
    const model = UserModel.instance;
    // Only who was in the game already can take it up again: a connection may be lost before the first login.
    Global.isReconnect = !!model.userData;
    Object.assign(playerData, { base: parserProperty(playerData.commonData.propertyInfo) });
    model.userData = reply as UserData;
    LoginModel.instance.playerLv = model.lv;
    Global.model.gameSetting.setDatas(reply.setting);
    Global.model.settings.initSet();
    followClock(reply.serverTime, reply);
    Global.currentTime = Global.serverTime;
    if (!Global.isReconnect) this.noteDay();
    MessageManager.event(EventEnum.USER_DATA_COMPLETED);
    if (Global.isReconnect) this.resume();
    MessageManager.event(EventEnum.ENTER_MAP, reply);
    Global.isReconnect = false;
  }

  private noteDay() {
    this._day = midnightOf(Global.serverTime);
  }

  private resume() {
    MessageManager.event(EventEnum.RECONNECTED);
    // The server answers in order: the time comes behind all that the features have just asked for.
    this._isResuming = true;
    this.sendServerTime();
  }

  /** A tip of the table, with what fills it. */
  private gameTipRspd({ id, msg }: SC8_GameTip) {
    const { tips } = Global.model;
    const offer = offers[id];
    MessageManager.event(EventEnum.SERVER_TIP, id);
    const ask = contributions.serverQuestions?.[id];
    if (msg && ask) ask(msg.split(';'));
    else if (msg) tips.showTip(id, null, msg.split(';'));
    else if (id !== BAG_FULL || !UIManager.isShow(UIEnum.EQUIPRECOVERY)) {
      tips.showTip(id, offer && ((yes) => (yes || id === RELOAD) && offer()));
    }
  }

  private ServerTimeRspd(reply: SC40_GetServerTime) {
    const { serverCurrentTime } = reply;
    followClock(serverCurrentTime, reply);
    if (!this._isResuming) return;
    this._isResuming = false;
    MessageManager.event(EventEnum.RESUMED);
    // Only who is connected at midnight is told of it: a page may have slept.
    if (this._day !== midnightOf(serverCurrentTime)) MessageManager.event(EventEnum.NEW_DAY);
  }
}

function followClock(time: number, { timeZone, utcOffset }: SC2_PlayerLogin | SC40_GetServerTime) {
  // First: who hears that the time has leapt asks for the day.
  followZone(timeZone, utcOffset);
  Global.serverTime = time;
}
