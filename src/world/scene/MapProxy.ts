import { CS19_NoticeOperateSchema, type SC158_SwitchMap, SC158_SwitchMapSchema } from '#proto/common';
import type { SC2_PlayerLogin } from '#proto/login';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { Vector3D } from '../../kv3d/math/Vector3D';
import { PlanarShadowShader } from '../../kv3d/shaders/planarShadow';
import { ClientSocket } from '../../net/ClientSocket';
import { LoginModel } from '../../net/login/LoginModel';
import { offerRetryOrRestart } from '../../net/login/tellPlayer';
import { getCopyBaseByType } from '../../ui/copy/CopyBase';
import type { Plan } from '../auto/Plan';
import { standUp } from '../combat/results/relive';
import { setUpCombat, takeLoginBuffs } from '../combat/startCombat';
import { ComponentConst } from '../entity/ComponentConst';
import { TO_VIEWER } from '../entity/components/PositionComponent';
import { letOthersCome, putHeroFirst } from '../entity/figure/heroFirst';
import { endTeleport } from '../entity/states/useTeleport';
import { type LoadedMap, MapLoader, tellNewRole } from '../map/MapLoader';
import { MapModel } from '../map/MapModel';
import { JumpModel } from '../path/JumpModel';
import { GameMapLayer } from '../view/GameMapLayer';
import { isDungeon } from './mapKinds';
import { MouseService } from './MouseService';
import type { NpcVo } from './NpcVo';
import { SceneModel } from './SceneModel';
import { SceneProxy } from './SceneProxy';
import { showMainChar } from './showMainChar';

/** Milliseconds from the first sight of a map to its music: the first map has other sounds to finish. */
const FIRST_MUSIC = 5000;
const NEXT_MUSIC = 2000;
const RESUME_FIGHT = 500;
/** How long slow pictures may keep the map out of sight. */
const LONGEST_COVER = 6000;
const LOAD_FAILED = '地图加载失败，请检查网络后重试。';
/** Milliseconds between two attempts while the player is asked: he may be asleep, with his hero on the way. */
const ASKING_PAUSE = 5000;

/**
 * Brings the player into a map: after the login, and whenever the server says so. Orders may come while a map still
 * loads: the last one counts.
 */
export class MapProxy extends Single {
  static get instance(): MapProxy {
    return single(MapProxy);
  }

  /** An order to another map is under way, until its files are there. */
  changing = false;
  /** A map loads, or is being built. */
  isLoadMap = false;
  /** The last order led to another map than the one before. */
  isNewMap = false;
  /** The way to that map led through a gate, on foot: whatever he reads has nothing to do with it. */
  isByGate = false;
  /** The last order came with a login, or with the line: he has been here before, and goes on. */
  isReturn = false;
  /** What the way to this map interrupted, until the map is there. */
  changeMapLastData?: { plan: Plan; lastTarget: Plan['lastTarget'] };

  private _mapId = '';
  private _tile: Place = { x: 0, y: 0 };
  /** Numbers orders and attempts, so that late files of an earlier one are known. */
  private _order = 0;
  private _isFirst = true;
  private _shownBy = 0;
  private _musicDelay = FIRST_MUSIC;
  /** The map whose music plays: a short outage, or a way on the same map, does not begin it anew. */
  private _musicOf = '';

  constructor() {
    super();
    MessageManager.on(EventEnum.ENTER_MAP, this, this.init);
    MessageManager.on(EventEnum.MAP_SEEN, this, this.bringRest);
    ClientSocket.listen(SC158_SwitchMapSchema, this, this.switchMap);
  }

  /** After the login, and after each reconnect: then the player is in the game already. */
  init(reply: SC2_PlayerLogin) {
    const { mapId, point } = reply.playerData!.commonData!;
    const { entityMgr, entityUtils } = Global.model;
    const wasThere = !!entityMgr.getMainChar();
    if (!wasThere) setUpCombat(reply);
    takeLoginBuffs(entityUtils.createMainChar(), reply);
    MessageManager.event(EventEnum.LOADING_TIP, 4);
    this.order(mapId, point!, wasThere, true);
  }

  switchMap({ mapId, point }: SC158_SwitchMap) {
    if (point && point.x >= 0 && point.y >= 0) this.order(mapId, point, true);
    else Trace.warn(`切换地图没有落点：${mapId}`);
  }

  private order(mapId: string, tile: Place, isSwitch: boolean, isReturn = false) {
    this._order++;
    this.isReturn = isReturn;
    this.isByGate = endTeleport() && !isDungeon(SceneModel.instace.mapCfgClient[mapId]);
    for (const late of [this.uncover, this.playMusic, this.loadMapConfig]) timer.clear(this, late);
    this.changing = true;
    this._tile = { x: tile.x, y: tile.y };
    const hasGround = !!Global.model.world.ground && mapId === this._mapId;
    // Also when the connection was lost on the way to it.
    this.isNewMap = isSwitch && !hasGround;
    this._mapId = mapId;
    if (isSwitch) this.leave(mapId);
    // On the same map nothing covers the others: they come again at once.
    if (!hasGround) {
      putHeroFirst();
      Global.model.world.freeMapScene();
    }
    MapModel.instance.mapID = mapId;
    if (isSwitch) MessageManager.event(EventEnum.SWITCH_MAP);
    if (this.isNewMap) MessageManager.event(EventEnum.MAP_LEFT);
    if (hasGround) this.arrive();
    else void this.loadMapConfig();
  }

  /** Takes away what belongs to the map that the player leaves. */
  private leave(mapId: string) {
    const scene = SceneModel.instace;
    const { autoPlay, drops, enmity, entityMgr, systems } = Global.model;
    // From here on he does not set out, whatever hears of his stop. The server knows where he stands.
    scene.isHideMainByUI = true;
    entityMgr.getMainChar()?.getComponent(ComponentConst.MOVE)?.forgetLeg();
    // Of several orders in a row it was the first that interrupted him.
    const plan = autoPlay.leave();
    this.changeMapLastData ??= { plan, lastTarget: plan.lastTarget };
    for (const { isMain, key } of entityMgr.list) if (!isMain) entityMgr.safeRemoveEntity(key);
    systems.checkViewSystem.clear();
    drops.removeAll();
    enmity.removeObj();
    scene.prevMapID = scene.currentMapID;

    const isStill = scene.mapCfgClient[mapId]?.copyType === GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO;
    if (isStill) autoPlay.stay();
    const player = entityMgr.getMainChar();
    if (player) {
      player.getComponent(ComponentConst.JUMP)?.abort();
      systems.findPathSystem.stopEntityMove(player);
      player.removeComponent(ComponentConst.AI);
      // What he has opened by coming there stands there anew, also on the same map.
      player.positionComponent.clientAreaMapId = '';
      if (player.dataInfo?.death) {
        player.dataInfo.death = false;
        standUp(player);
      }
    }
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  }

  private async loadMapConfig() {
    timer.clear(this, this.loadMapConfig);
    const order = ++this._order;
    const map = MapModel.instance;
    this.isLoadMap = true;
    Global.model.world.cameraLock = true;
    tellNewRole(0.3);
    const progress = (share: number) => {
      if (this.isNewMap && order === this._order) MessageManager.event(EventEnum.LOAD_PROGRESS, share);
    };
    const loaded = await MapLoader.loadMapConfig(map.getMapResName(), map.mapID, progress);
    if (order !== this._order) return;
    if (loaded) {
      Global.model.tips.hideLoginTip(LOAD_FAILED);
      return this.build(loaded);
    }
    timer.once(ASKING_PAUSE, this, this.loadMapConfig);
    // Behind the question the next attempt may be under way, or a reconnect have brought him into a map.
    const again = () => void (order === this._order && this.loadMapConfig());
    offerRetryOrRestart(LOAD_FAILED, again);
  }

  private build(loaded: LoadedMap) {
    tellNewRole(0.7);
    const map = MapModel.instance;
    map.build(loaded);
    const { width, height } = loaded.config;
    const ground = new GameMapLayer(map.getMapResName(), width, height, loaded.miniMap);
    Global.model.world.setMapScene(ground);
    MouseService.instance.initMapMouseEvent(ground);
    JumpModel.instance.createJump(map.mapID);
    this.arrive();
  }

  /** The map stands: puts the player onto it and tells everybody. */
  private arrive() {
    const scene = SceneModel.instace;
    const { entityMgr, entityUtils, systems, world } = Global.model;
    const isFirst = this._isFirst;
    this._isFirst = false;
    this.changing = false;
    scene.isHideMainByUI = false;
    scene.currentMap = scene.mapCfgClient[this._mapId];
    systems.ready = true;
    const player = entityMgr.getMainChar()!;
    player.positionComponent.angle = TO_VIEWER;
    this.enterCopy();

    const { lightPos } = scene.currentMap ?? {};
    if (lightPos) PlanarShadowShader.setLightPos(new Vector3D(lightPos.x, lightPos.y, lightPos.z));
    showMainChar(player, this._tile);
    systems.checkViewSystem.setMap(this._mapId);
    systems.checkViewSystem.checkLoadRes(world.getViewRect());
    MessageManager.event(EventEnum.MAIN_CHAR_PLACED);
    SceneProxy.instance.sendIniteyeshot();
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
    MessageManager.event(EventEnum.CheckIsHideUILimitContainer);
    if (isFirst) this.enterGame();
    MessageManager.event(EventEnum.MAP_COMPLETED);
    if (!this.isNewMap) entityUtils.createEntityRefreshEffect(player);
    this.isLoadMap = false;
    systems.areaTriggerSystem.checkClientChangeTriggerArea(player);
    this.resume();
    this._shownBy = timer.currTimer + LONGEST_COVER;
    timer.frameLoop(1, this, this.uncover);
  }

  /** The ground is sharp, and he stands on it. */
  private uncover() {
    const { entityMgr, world } = Global.model;
    const figure = entityMgr.getMainChar()?.getComponent(ComponentConst.RENDER)?.char;
    const isBuilt = world.ground?.isSharp && figure?.isLoaded !== false;
    if (!isBuilt && timer.currTimer < this._shownBy) return;
    timer.clear(this, this.uncover);
    MessageManager.event(EventEnum.MAP_SHARP);
  }

  private bringRest() {
    letOthersCome();
    if (this._musicOf === this._mapId) return;
    timer.once(this._musicDelay, this, this.playMusic);
    this._musicDelay = NEXT_MUSIC;
  }

  private playMusic() {
    this._musicOf = this._mapId;
    ConfigModel.playGameBgm('map');
  }

  /** Ends the dungeon that was left, and begins the one that was entered. */
  private enterCopy() {
    const scene = SceneModel.instace;
    if (scene.curCopy) {
      scene.curCopy.onExit();
      scene.curCopy = undefined;
      MessageManager.event(EventEnum.Exit_COPY);
    }
    const { copyType = 0 } = scene.currentMap ?? {};
    if (copyType <= GameEnum.MAP_COPY_TYPE_NORMAL) return;
    scene.curCopy = getCopyBaseByType(copyType);
    scene.curCopy.onEnter();
  }

  /** Once, on the first map. */
  private enterGame() {
    const login = LoginModel.instance;
    if (login.isNewRole) {
      MessageManager.event(EventEnum.NEWCOMER_ARRIVED);
      login.isNewRole = false;
    }
    SceneModel.instace.isEnterGame = true;
    SceneProxy.instance.registerProto();
    ClientSocket.send(CS19_NoticeOperateSchema);
    // The server expects it again here, as after a reconnect; whoever is known already is passed over.
    SceneProxy.instance.sendIniteyeshot();
  }

  /** Takes up what the way here interrupted, or what it was for. */
  private resume() {
    const { autoPlay, scene, task } = Global.model;
    const { lastTarget, plan: before } = this.changeMapLastData ?? {};
    this.changeMapLastData = undefined;
    // Left standing, he returns to what he was at. Where nobody is led away by himself, a word to stop was for that fight.
    autoPlay.autoTask = true;
    if (!scene.mapCfgClient[scene.prevMapID]?.autoMainTask && !isSameGround()) autoPlay.endStop();
    // One that was asked for on the way here counts more.
    const target = autoPlay.lastTarget ?? lastTarget;
    const npc = Global.transferNpc as NpcVo | null;
    // Nobody has told him anew: what he has wished since then stays.
    const goOn = (begin: () => void) => autoPlay.wishes.want('map', begin);
    if (before?.mode === GameEnum.AUTO_YABIAO) goOn(() => autoPlay.startAutoYabiao());
    else if (npc) {
      Global.transferNpc = null;
      // Where others stand by that person already, one arrives some steps away.
      if (npc.map === scene.currentMapID) task.moveToNpc(npc, 0);
    } else if (Global.transferAutoFight) {
      Global.transferAutoFight = false;
      autoPlay.delayShow(RESUME_FIGHT);
    } else if (before?.stoppedAt !== undefined && isSameGround()) autoPlay.halt(before.isSent);
    else if (SceneModel.instace.currentMap?.autoTime)
      autoPlay.delayShow(this.isReturn ? RESUME_FIGHT : undefined);
    else if (target) goOn(() => autoPlay.startAutoMove(target));
    // He may be away for hours: neither a short outage nor the next layer of a tower must leave him standing. Who has only
    // defended himself does so again if he must.
    else if (before?.isHunt && isSameGround()) autoPlay.fightOn(before, RESUME_FIGHT);
  }
}

/** The map that he came from is this one, or of the same dungeon. */
function isSameGround(): boolean {
  const { currentMap, currentMapID, mapCfgClient, prevMapID } = SceneModel.instace;
  const { copyType = 0 } = currentMap ?? {};
  const isOfOneKind =
    copyType > GameEnum.MAP_COPY_TYPE_NORMAL && copyType === mapCfgClient[prevMapID]?.copyType;
  return prevMapID === currentMapID || isOfOneKind;
}
