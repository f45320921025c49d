import { CS815_ChargeTipStatusSchema, type SC820_PetLease, SC820_PetLeaseSchema } from '#proto/activity';
import {
  CS3_InitEyeShotSchema,
  CS19_NoticeOperateSchema,
  CS157_SwitchMapFreeSchema,
  SC23_ZeroRefreshTimeSchema,
} from '#proto/common';
import { CS1056_YeWaiBossOutMapSchema } from '#proto/copymap';
import { CS5_LoginSuccessSchema } from '#proto/login';
import { CS46_UseHuiChengFuSchema, CS47_UseRandomFuSchema } from '#proto/map';
import { CS359_PlayerRebirthSchema, type SC359_PlayerRebirth, SC359_PlayerRebirthSchema } from '#proto/skill';
import { HOME_SCROLL, RANDOM_SCROLL } from '../../core/commonItems';
import { TIP_LEAVE_FIRST } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import type { AnyWindow } from '../../ui/windows';
import { ComponentConst } from '../entity/ComponentConst';
import { ScenePetData } from '../entity/data/ScenePetData';
import { EntityState } from '../entity/EntityState';
import { namePet, petOf } from '../entity/namePet';
import { FindPathManger } from '../path/FindPathManger';
import { allowsUse } from './mapKinds';
import { SceneModel } from './SceneModel';

/** Milliseconds between two scrolls of a kind. */
const SCROLL_PAUSE = 2000;
const TIP_SCROLL_PAUSE = 471;

/** What the scene asks of the server and hears from it, apart from the way into a map. */
export class SceneProxy extends Single {
  static get instance(): SceneProxy {
    return single(SceneProxy);
  }

  init() {
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this.sendLogin);
    MessageManager.on(EventEnum.ENTER_GAME, this, () => {
      this.sendLogin();
      if (!SceneModel.instace.isHideMainByUI) this.sendIniteyeshot();
    });
  }

  /** Tells the server that the player is in the game. */
  sendLogin() {
    if (!SceneModel.instace.isEnterGame) return;
    ClientSocket.send(CS5_LoginSuccessSchema);
    this.registerProto();
    ClientSocket.send(CS19_NoticeOperateSchema);
  }

  /** The player's map stands: from here on he can be struck. Sent while it loads, a fight would begin without him. */
  sendIniteyeshot() {
    ClientSocket.send(CS3_InitEyeShotSchema);
  }

  registerProto() {
    ClientSocket.listen(SC359_PlayerRebirthSchema, this, this.myBebirthRspd);
    ClientSocket.listen(SC23_ZeroRefreshTimeSchema, this, this.newDay);
    ClientSocket.listen(SC820_PetLeaseSchema, this, this.petLeaseRspd);
  }

  // To other maps.

  /**
   * Asks for a transfer, and closes the window that it was asked from. A map that recommends something first shows
   * that, and goes on from there. False when the transfer is refused.
   */
  sendSwitchMapFree(transferId: string | number, hideUiName?: AnyWindow): boolean {
    const transfer = SceneModel.instace.transferData[transferId];
    if (!transfer) {
      Trace.log(`传送点id不存在：${transferId}`);
      return false;
    }
    const { tbMapPublicData, tbMapEnterTipData } = Global.model.tabBase;
    const map = tbMapPublicData[transfer.mapID];
    if (!map?.checkCanEnter(true)) return false;
    const { user, tips } = Global.model;
    const wanted = tbMapEnterTipData[map.enterTipId]?.condition ?? [];
    if (wanted.some((key) => !user.skillGiftBagKeys.includes(key))) {
      tips.showMapEnterTip(map.enterTipId, transferId);
      return true;
    }
    // Where he was led to before doesn't draw him away from there.
    const { autoPlay } = Global.model;
    if (autoPlay.myState === GameEnum.HAND_CONTROL) autoPlay.stopMove();
    else autoPlay.lastTarget = undefined;
    this.realSendSwitchMap(transferId);
    if (hideUiName) UIManager.hide(hideUiName);
    return true;
  }

  realSendSwitchMap(id: string | number): boolean {
    ClientSocket.send(CS157_SwitchMapFreeSchema, {
      id: String(id),
      mapId: SceneModel.instace.currentMapID,
    });
    return true;
  }

  /** Leaves a dungeon; nothing on a plain map. */
  exitWorldBossMap(): boolean {
    if ((SceneModel.instace.currentMap?.copyType ?? 0) === GameEnum.MAP_COPY_TYPE_NORMAL) return false;
    ClientSocket.send(CS1056_YeWaiBossOutMapSchema);
    return true;
  }

  /** To the main city. */
  sendUseHuiChengFu() {
    if (!this.checkScroll(HOME_SCROLL, CDManager.prevBackTime)) return;
    CDManager.prevBackTime = Global.serverTime;
    FindPathManger.ins.stop();
    ClientSocket.send(CS46_UseHuiChengFuSchema);
  }

  /** To a random place on the map. */
  sendUseRandomFu() {
    if (!this.checkScroll(RANDOM_SCROLL, CDManager.prevRandomTime)) return;
    FindPathManger.ins.stop();
    CDManager.prevRandomTime = Global.serverTime;
    ClientSocket.send(CS47_UseRandomFuSchema);
  }

  /** Offers a scroll that the player lacks, where it would work. */
  private checkScroll(itemId: string, lastTime: number): boolean {
    const { props, tips } = Global.model;
    if (!allowsUse(props.itemVos[itemId]?.useMagicProId, SceneModel.instace.currentMap)) {
      tips.showTip(TIP_LEAVE_FIRST);
      return false;
    }
    if (!props.getPropCount(itemId)) {
      tips.showFastBuy(itemId);
      return false;
    }
    if (Global.serverTime - lastTime >= SCROLL_PAUSE) return true;
    tips.showTip(TIP_SCROLL_PAUSE);
    return false;
  }

  // Life, pets and activities.

  /** `type` is a `RevivePlace`. */
  myReliveRqst(id: string, type: number) {
    const { autoPlay } = Global.model;
    if (autoPlay.isAnswer) autoPlay.endStop();
    ClientSocket.send(CS359_PlayerRebirthSchema, { id, type });
  }

  private newDay() {
    // Who hears of it asks what runs now. By the time of the last step that would still be yesterday's.
    Global.currentTime = Global.serverTime;
    MessageManager.event(EventEnum.NEW_DAY);
  }

  /** The player stands up again on this map; without a point a map switch follows. */
  private myBebirthRspd({ point }: SC359_PlayerRebirth) {
    const player = Global.model.entityMgr.getMainChar();
    if (!point || !player) return;
    const position = player.getComponent(ComponentConst.POSITION, true);
    position.tile_x = point.x;
    position.tile_y = point.y;
    if (player.dataInfo) player.dataInfo.death = false;
    const head = player.getComponent(ComponentConst.HEAD, true);
    head.isShowBlood = true;
    head.isShowName = true;
    head.updateHp();
    player.getComponent(ComponentConst.FSM, true).switchState(EntityState.IDLE);
    Global.model.world.syncMap(position.pixel_x, position.pixel_y);
    MessageManager.event(EventEnum.MY_POS_CHANGE);
    MessageManager.event(EventEnum.LEAD_RELIVE);
  }

  /** His pet takes another look; with 0 its own again. */
  private petLeaseRspd({ playerId, index }: SC820_PetLease) {
    const pet = petOf(playerId);
    if (!(pet?.dataInfo instanceof ScenePetData)) return;
    pet.dataInfo.petIndex = index;
    const { baseData: row } = pet.dataInfo;
    if (!row?.act) return;
    namePet(pet);
    pet.renderComponent.char.pScale = row.scale;
    pet.renderComponent.initModelD(String(row.act));
  }

  /** The player has seen the offer for a first top-up. */
  changeChargeState() {
    ClientSocket.send(CS815_ChargeTipStatusSchema, { chargeKey: 'chargeTips', chargeValue: 1 });
  }
}
