import { SpriteTypeEnum } from '#proto/base';
import {
  CS154_PlayerMoveSchema,
  CS156_StopMoveSchema,
  CS162_ChangeBlockSchema,
  CS170_ChangeAreaSchema,
  type SC154_BroadcastMovePoint,
  SC154_BroadcastMovePointSchema,
  type SC155_CorrectPosition,
  SC155_CorrectPositionSchema,
  type SC173_NoticeMultipleToLeave,
  SC173_NoticeMultipleToLeaveSchema,
} from '#proto/common';
import { CS1666_ElfMoveSchema, CS1667_ElfChangeBlockSchema } from '#proto/elf';
import { CS527_PetMoveSchema, CS528_PetChangeBlockSchema } from '#proto/pet';
import { CS720_BiaoCheMoveSchema, CS721_BiaoCheChangeBlockSchema } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { LoginProxy } from '../../net/login/LoginProxy';
import { MapModel } from '../map/MapModel';
import { ComponentConst } from './ComponentConst';
import type { GameEntity } from './GameEntity';
import { endTeleport } from './states/useTeleport';

/** Tiles that somebody may be behind what the server tells; further back, as after a hidden page, he is put there. */
const BEHIND = 6;
/** Corrections to one tile that mean that the player is held there. */
const HELD = 5;

/** Tells the server where the player's own entities walk, and lets others walk as the server says. */
export class PosMoveProxy extends Single {
  static get instance(): PosMoveProxy {
    return single(PosMoveProxy);
  }

  /** The tile that the server last put the player back to, and how often in a row. */
  private _corrected = { x: -1, y: -1, times: 0 };
  /** Legs that were under way when he was put back are refused as well, after a lag many: they tell nothing new. */
  private _isLagging = false;

  constructor() {
    super();
    ClientSocket.listen(SC154_BroadcastMovePointSchema, this, this.movetopos);
    ClientSocket.listen(SC155_CorrectPositionSchema, this, this.receive155);
    ClientSocket.listen(SC173_NoticeMultipleToLeaveSchema, this, this.noticeMultipleLeaveRspd);
  }

  // The player's own

  /** One leg of a walk. */
  sendMove(entity: GameEntity, walkPath: readonly Place[]) {
    const { mapID: mapId } = MapModel.instance;
    if (entity.isMain) {
      MessageManager.event(EventEnum.MAIN_CHAR_LEG);
      ClientSocket.send(CS154_PlayerMoveSchema, { mapId, point: [...walkPath] });
      return;
    }
    const walk = {
      id: entity.key,
      mapId,
      SpritePoint: walkPath.map(({ x, y }) => ({ x: Math.floor(x), y: Math.floor(y) })),
      moveSpeed: entity.dataInfo?.moveSpeed,
    };
    const { PET, ELF, BIAOCHE } = SpriteTypeEnum;
    if (entity.isMainPet && entity.entityType === PET) ClientSocket.send(CS527_PetMoveSchema, walk);
    else if (entity.isMainElve && entity.entityType === ELF) ClientSocket.send(CS1666_ElfMoveSchema, walk);
    else if (entity.isBiaoChe && entity.entityType === BIAOCHE)
      ClientSocket.send(CS720_BiaoCheMoveSchema, walk);
  }

  /** Tells the server that the player's character stands; with `stops` it is made to stand first. */
  send156(stops = true) {
    const player = Global.model.entityMgr.getMainChar();
    if (!player) return;
    // First: the walk that ends would tell it as well.
    this.tellStop(player);
    if (stops) this.stopMove(player.key);
    Global.model.autoPlay.stopAutoMove();
  }

  /** Or the server leads him on to the end of his leg. A walk that ends early tells it by itself. */
  tellStop(player: GameEntity) {
    const { tile_x: x, tile_y: y } = player.positionComponent;
    player.getComponent(ComponentConst.MOVE)?.forgetLeg();
    ClientSocket.send(CS156_StopMoveSchema, { mapId: MapModel.instance.mapID, point: { x, y } });
  }

  /** Ends a walk, and the route to other maps. */
  stopMove(entityKey: string) {
    const entity = Global.model.entityMgr.getEntity(entityKey);
    const move = entity?.getComponent(ComponentConst.MOVE);
    if (!entity || !move || move.isArrive) return;
    move.clearPath();
    entity.removeComponent(ComponentConst.MOVE);
  }

  /** Reports when one of the player's own has come into another view block. */
  checkBlock(entity: GameEntity) {
    if (!entity.isNeedControl || !Global.model.systems.ready) return;
    const position = entity.positionComponent;
    const column = position.getBlockX();
    const row = position.getBlockY();
    if (column === position.lastBlockX && row === position.lastBlockY) return;
    position.lastBlockX = column;
    position.lastBlockY = row;
    const map = MapModel.instance;
    const { key: id } = entity;
    const { mapID: mapId } = map;
    const index = row * map.editorCfg!.mapLumpColumns + column;
    if (entity.isMain) ClientSocket.send(CS162_ChangeBlockSchema, { mapId, blockIndex: index });
    else if (entity.isMainElve) ClientSocket.send(CS1667_ElfChangeBlockSchema, { id, mapId, index });
    else if (entity.isBiaoChe) ClientSocket.send(CS721_BiaoCheChangeBlockSchema, { id, mapId, index });
    else if (entity.isMainPet) ClientSocket.send(CS528_PetChangeBlockSchema, { id, mapId, index });
  }

  /** Reports when the player's character has come into another trigger area, or out of all: 0. */
  mainCharCheckServerAreaId(tileX: number, tileY: number) {
    const position = Global.model.entityMgr.getMainChar()?.positionComponent;
    const id = MapModel.instance.getServerArea(tileX, tileY);
    if (!position || id === position.serverAreaId) return;
    position.serverAreaId = id;
    ClientSocket.send(CS170_ChangeAreaSchema, { id, mapId: MapModel.instance.mapID });
  }

  // What the server says

  private movetopos({ id, point }: SC154_BroadcastMovePoint) {
    const entity = Global.model.entityMgr.getEntity(id);
    if (!entity || !point.length) {
      Trace.log(`找不到该实体:${id}`);
      return;
    }
    const { positionComponent: position, moveComponent: move } = entity;
    const [{ x, y }] = point;
    if (!entity.isJumping && Math.hypot(position.tile_x - x, position.tile_y - y) > BEHIND) {
      position.tile_x = x;
      position.tile_y = y;
      entity.getComponent(ComponentConst.HEAD)?.updatePos();
    }
    // One tile alone is where somebody has stopped: he goes no further than there.
    const isStop = point.length === 1;
    if (!isStop || move.movePathArr.length) move.setMovePath(point, !isStop);
  }

  /** Somebody stands elsewhere than this client believed. A walk goes on from there. */
  private receive155({ id, mapId, point }: SC155_CorrectPosition) {
    const { entityMgr, world } = Global.model;
    const entity = entityMgr.getEntity(id);
    if (!entity || !point || mapId !== MapModel.instance.mapID) return;
    if (!MapModel.instance.isInside(point.x, point.y)) {
      Trace.warn(`位置修正不在地图内：${id} ${point.x},${point.y}`);
      return;
    }
    const { autoMapPath: route } = entity.moveComponent;
    const stop = entity.isMain ? nextStop(entity) : undefined;
    entity.getComponent(ComponentConst.JUMP)?.abort();
    const position = entity.positionComponent;
    position.tile_x = point.x;
    position.tile_y = point.y;
    entity.setTransParent(MapModel.instance.isTransparent(point.x, point.y));
    entity.getComponent(ComponentConst.HEAD)?.updatePos();
    if (!entity.isMain) return;
    world.onPlayerMoveint(position.pixel_x, position.pixel_y);
    this.checkBlock(entity);
    this.mainCharCheckServerAreaId(point.x, point.y);
    MessageManager.event(EventEnum.MY_POS_CHANGE);
    if (this.isHeld(point)) {
      if (!stop) return;
      Global.model.systems.findPathSystem.stopEntityMove(entity);
      // A tree finds another way by itself.
      if (!entity.hasComponent(ComponentConst.AI)) Global.model.autoPlay.stopMove();
    } else if (stop) {
      // The server has forgotten the walk that it corrected: it is told anew. The end of a flight has dropped the route.
      entity.moveComponent.autoMapPath = route;
      Global.model.systems.findPathSystem.entityCharMove(entity, stop);
    }
    // He had come to whom he was to see, for this client only: the task in hand leads him there once more.
    else Global.model.autoPlay.autoTask = true;
  }

  /** Whether the server puts the player back to one tile again and again. */
  private isHeld({ x, y }: Place): boolean {
    const before = this._corrected;
    const isSame = before.x === x && before.y === y;
    if (isSame && this._isLagging) return false;
    const times = isSame ? before.times + 1 : 1;
    this._corrected = { x, y, times: times % HELD };
    this._isLagging = true;
    LoginProxy.instance.whenAnswered(() => (this._isLagging = false));
    return times === HELD;
  }

  private noticeMultipleLeaveRspd({ id: keys }: SC173_NoticeMultipleToLeave) {
    const { entityMgr, drops, enmity } = Global.model;
    for (const key of keys) {
      MessageManager.event(EventEnum.NOTICE_TO_LEAVE, key);
      const entity = entityMgr.getEntity(key);
      if (!entity) {
        drops.removeDrop(key);
        continue;
      }
      if (!entity.positionComponent.needCheckView) continue;
      entityMgr.safeRemoveEntity(key);
      enmity.removeSprite(key);
    }
  }
}

/** Where the player is on his way to. One whose jump or teleport is refused has to go there once more. */
function nextStop({ moveComponent: move, isJumping, dataInfo }: GameEntity): Place | undefined {
  const isRefused = endTeleport() || isJumping;
  if (move.movePathArr.length) return move.target;
  const [mapId, x, y] = move.autoMapPath[0] ?? [];
  const goesOn = isRefused && !dataInfo?.death && mapId === MapModel.instance.mapID;
  return goesOn ? { x: x!, y: y! } : undefined;
}
