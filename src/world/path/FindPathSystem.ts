import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { getDisByPos, type Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import type { TbTeleport } from '../../core/tables/TbTeleport';
import { Trace } from '../../core/Trace';
import { isGliding } from '../combat/display/bodyMoves';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityState } from '../entity/EntityState';
import type { GameEntity } from '../entity/GameEntity';
import { PosMoveProxy } from '../entity/PosMoveProxy';
import { useTeleport } from '../entity/states/useTeleport';
import { tileOf } from '../entity/tileOf';
import { MapModel } from '../map/MapModel';
import { checkAreaIsConnect, findJumps } from './findJumps';
import { JumpModel } from './JumpModel';
import { reachablePlace } from './reachablePlace';
import type { Waypoint } from './Waypoint';
import { WorldMapFind } from './WorldMapFind';

/** Told at once what becomes of a walk: there is none to make, or none that can be made. */
export interface MoveCallback {
  onArrive?(entity: GameEntity): void;
  onStop?(entity: GameEntity): void;
}

/** What became of a request to move. */
const Move = { REFUSED: -1, THERE: 0, GOING: 1, NO_WAY: 2 } as const;
type Move = (typeof Move)[keyof typeof Move];

/** The path area in which clicks on sand are clicks like any other. */
const PLAIN_SAND_AREA = 8;

/**
 * Every walk of the game starts here. All places are tiles; distances at which a walker may stop are map pixels. No
 * key means the player's own character. It keeps nothing: the walk lives in the entity's move component.
 */
export class FindPathSystem {
  /** Walks to a tile of the current map, or near it. */
  currMapFindPath(key: string | null, tilePos: Place, standDis = 0, moveCallback?: MoveCallback) {
    const entity = entityOf(key);
    if (!entity || (entity.isMain && entity.isJumping)) return;
    if (this.waitForSkill(entity, () => this.currMapFindPath(key, tilePos, standDis, moveCallback))) return;
    dropRoute(entity);
    this.entityCharMove(entity, tilePos, standDis, moveCallback);
  }

  /**
   * The same, but an aim that can't be reached is replaced by a place on the way to it. Answers where the walk leads,
   * or nothing when there is none.
   */
  currMapFindPathFixPos(
    key: string | null,
    tilePos: Place,
    standDis = 0,
    moveCallback?: MoveCallback,
    breakCurAction = true,
  ): Place | undefined {
    const entity = entityOf(key);
    if (
      !entity ||
      !Global.model.user.isCanMove ||
      !entity.getComponent(ComponentConst.FSM, true).canSwitch(EntityState.MOVE)
    ) {
      return undefined;
    }
    if (entity.isMain && entity.isJumping) return undefined;
    const again = () => void this.currMapFindPathFixPos(key, tilePos, standDis, moveCallback);
    if (this.waitForSkill(entity, again, breakCurAction)) return undefined;

    const start = walkableNear(tileOf(entity));
    const target = start && reachablePlace(start, tilePos);
    if (!target) return undefined;
    dropRoute(entity);
    const rest = Math.max(standDis - getDisByPos(tilePos.x, tilePos.y, target.x, target.y), 0);
    this.entityCharMove(entity, target, rest, moveCallback, start);
    return target;
  }

  /** Walks to a tile of any map; without a tile, to where the last teleport leads. */
  crossMapFindPath(
    key: string | null,
    toMapID: string,
    tilePos?: Place,
    standDis = 0,
    moveCallback?: MoveCallback,
  ) {
    const entity = entityOf(key);
    if (!entity) return;
    const again = () => this.crossMapFindPath(key, toMapID, tilePos, standDis, moveCallback);
    if (entity.isJumping) {
      entity.getComponent(ComponentConst.STATE, true).jumpEndFunc.push(again);
      return;
    }
    if (this.waitForSkill(entity, again)) return;
    dropRoute(entity);
    const { mapID } = MapModel.instance;
    if (toMapID === mapID) {
      if (tilePos) this.entityCharMove(entity, tilePos, standDis, moveCallback);
      return;
    }
    const route = this.search(mapID, toMapID);
    const gate = route && teleportOf(route[0]);
    const goal = tilePos ?? (route && landingOf(route[route.length - 1]));
    if (!gate || !goal) {
      moveCallback?.onStop?.(entity);
      return;
    }
    const { x, y } = gate;
    entity.getComponent(ComponentConst.MOVE, true).autoMapPath = [
      ...route,
      [toMapID, goal.x, goal.y, standDis],
    ];
    this.entityCharMove(entity, { x, y }, 0, moveCallback);
  }

  /** The teleports from one map to another: none between equal maps, null without a way. */
  search(fromMapID: string, toMapID: string): Waypoint[] | null {
    return WorldMapFind.search(fromMapID, toMapID);
  }

  /** A walk on the current map, over jump points where they are needed. */
  entityCharMove(
    entity: GameEntity,
    tilePos: Place,
    standDis = 0,
    moveCallback?: MoveCallback,
    startPos: Place = tileOf(entity),
  ) {
    const { scene, systems } = Global.model;
    // While another map loads, the ground is still that of the last.
    if (!systems.ready || scene.isHideMainByUI) return;
    // That is no want of a way: what leads him sets out again when he is free.
    if (isHeld(entity)) return;
    const start = walkableNear(startPos);
    const target = start && walkableNear(tilePos);
    if (!target) {
      moveCallback?.onStop?.(entity);
      return;
    }
    const jumps = findJumps(start, target);
    if (jumps?.length) {
      const [mapId, x, y] = jumps.pop()!;
      this.followJumps(entity, [...jumps, [mapId, x, y, standDis]], moveCallback);
      return;
    }
    const result = this.createMove(entity, target, standDis, start);
    if (result === Move.THERE && this.leaveFromHere(entity)) return;
    this.tell(entity, result, moveCallback);
    if (result === Move.THERE && entity.isMain && isHandControlled()) idle(entity);
    if (result === Move.NO_WAY) this.stopEntityMove(entity);
  }

  /** Walks to the first jump of a chain. The rest goes before whatever route there is: each landing takes it up. */
  private followJumps(entity: GameEntity, [[, x, y], ...rest]: Waypoint[], moveCallback?: MoveCallback) {
    const result = this.createMove(entity, { x, y });
    if (result === Move.GOING || result === Move.THERE) {
      const move = entity.getComponent(ComponentConst.MOVE, true);
      move.autoMapPath = [...rest, ...move.autoMapPath];
      // Once more: only now it is known where he goes.
      if (entity.isMain) MessageManager.event(EventEnum.UPDATE_MOVE_PATH);
    }
    if (result === Move.THERE) this.leaveFromHere(entity);
    else this.tell(entity, result, moveCallback);
    if (result === Move.NO_WAY) this.stopEntityMove(entity);
  }

  /**
   * Takes the next teleport or jump of the player's route, if he stands at it already: he has not arrived, and makes no
   * step that would find it.
   */
  private leaveFromHere(entity: GameEntity): boolean {
    if (!entity.isMain || !entity.getComponent(ComponentConst.MOVE)?.autoMapPath.length) return false;
    const { jumpProxy, scene } = Global.model;
    const { tile_x, tile_y } = entity.positionComponent;
    const teleport = scene.isTeleport(tile_x, tile_y);
    if (teleport) useTeleport(teleport);
    return !!teleport || jumpProxy.checkCharJumpPoint(entity);
  }

  /** A walk without jumps, for those who follow the player or pick up what lies about. */
  entityMove(entity: GameEntity, tilePos: Place, moveCallback?: MoveCallback) {
    const result = this.createMove(entity, tilePos);
    if (result === Move.NO_WAY) this.stopEntityMove(entity);
    else this.tell(entity, result, moveCallback);
  }

  stopEntityMove(entity: GameEntity | undefined) {
    if (!entity) return;
    PosMoveProxy.instance.stopMove(entity.key);
    idle(entity);
  }

  private tell(entity: GameEntity, result: Move, moveCallback?: MoveCallback) {
    if (result === Move.THERE) {
      moveCallback?.onArrive?.(entity);
      if (entity.isMain) MessageManager.event(EventEnum.MAIN_CHAR_ARRIVE, entity.key);
    } else if (result === Move.NO_WAY) {
      moveCallback?.onStop?.(entity);
    } else if (result !== Move.GOING) {
      Trace.log('自动任务', '状态不对，移动失败!');
    }
  }

  /** Finds the way and sets out. */
  private createMove(entity: GameEntity, target: Place, standDis = 0, startPos = tileOf(entity)): Move {
    if (entity.isJumping) return Move.REFUSED;
    const reach = Math.trunc(standDis);
    const move = entity.getComponent(ComponentConst.MOVE, true);
    const start = walkableNear(startPos) ?? startPos;
    const isThere = entity.isMain && Math.trunc(getDisByPos(start.x, start.y, target.x, target.y)) <= reach;
    // The finder measures to the target tile's corner. Whom that makes near enough it would lead onto the target itself.
    const toCorner = getDisByPos(start.x + 0.5, start.y + 0.5, target.x, target.y);
    const path = isThere
      ? [start]
      : MapModel.instance.navFindPath.findPath(start, target, Math.min(reach, toCorner - 1));
    // Another walk takes the old one's place; without one he stays here.
    if (path.length <= 1) {
      move.clearPath();
      return path.length ? Move.THERE : Move.NO_WAY;
    }
    move.getPathCutter();
    // The finder uses its list again.
    move.setMovePath([...path], true);
    if (entity.isMain) MessageManager.event(EventEnum.UPDATE_MOVE_PATH);
    return Move.GOING;
  }

  /**
   * A skill that may not be interrupted: the walk begins when it ends. But where a blow is about to fall it would come
   * too late, so there he runs while the skill goes on, as he does by himself.
   */
  private waitForSkill(entity: GameEntity, again: () => void, breaks = true): boolean {
    const skill = entity.isMain ? entity.getComponent(ComponentConst.SKILL) : undefined;
    if (!skill) return false;
    const isWarned = !!MarkedGround.instance.near(entity.positionComponent, 0);
    const mustWait = breaks && !isWarned && !entity.tryBreakCurAction();
    if (mustWait) Global.model.autoFight.comboSkill = undefined;
    skill.skillEndFun = mustWait ? again : null;
    return mustWait;
  }

  // Clicks.

  /** Where a click on a tile leads: the tile itself, or the nearest that one can walk on. */
  getHitTargetPos(key: string | null, tilePos: Place): Place | null {
    if (!entityOf(key) || !Global.model.systems.ready) return null;
    return MapModel.instance.getGroundWalkableTile(tilePos);
  }

  /** Goes where the player points. What holds him only delays that. */
  setOutWhenFree(walk: () => void) {
    const player = mainChar();
    if (!player || !isHeld(player)) return walk();
    const { plan } = Global.model.autoPlay;
    plan.setOut = () => {
      plan.setOut = undefined;
      walk();
    };
  }

  /** A click on sand, or on a jump point, means the jump that leads there; absent when it means itself. */
  mouseCkickSpecialArea(targetPos: Place): Place | undefined {
    const map = MapModel.instance;
    const model = JumpModel.instance;
    const jump = model.getJumpByNode(targetPos.x, targetPos.y);
    const own = mainChar()?.getComponent(ComponentConst.POSITION)?.areaID ?? -1;
    if ((!jump && !map.isSandy(targetPos.x, targetPos.y)) || own === PLAIN_SAND_AREA) return undefined;
    const area =
      jump && jump.targetArea !== own ? jump.targetArea : map.getTileArea(targetPos.x, targetPos.y);
    const way = model
      .getJumpsByAreaID(area)
      .find(
        ({ targetArea, nodeX, nodeY }) =>
          targetArea >= 0 &&
          targetArea !== own &&
          checkAreaIsConnect(own, targetArea) &&
          map.isSandy(nodeX, nodeY),
      );
    return way && { x: way.nodeX, y: way.nodeY };
  }
}

/** By a root or a stun; or a blow has hurled him away, and he lands first. His own leaps end with their skill. */
function isHeld(entity: GameEntity): boolean {
  const isRooted = entity.getComponent(ComponentConst.BUFF)?.canMove === false;
  const isHurled = isGliding(entity) && !entity.getComponent(ComponentConst.SKILL)?.hasSkillContorl;
  return isRooted || isHurled || entity.getComponent(ComponentConst.STATE)?.canMove() === false;
}

function mainChar(): GameEntity | undefined {
  return Global.model.entityMgr.getMainChar();
}

function entityOf(key: string | null): GameEntity | undefined {
  return key ? Global.model.entityMgr.getEntity(key) : mainChar();
}

/** Where he was to go on after his present walk. */
function dropRoute(entity: GameEntity) {
  const move = entity.getComponent(ComponentConst.MOVE);
  if (move) move.autoMapPath = [];
}

function walkableNear(tile: Place): Place | null {
  return MapModel.instance.getGroundWalkableTile(tile);
}

function idle(entity: GameEntity) {
  entity.getComponent(ComponentConst.FSM, true).switchState(EntityState.IDLE);
}

function isHandControlled(): boolean {
  return Global.model.autoPlay.myState === GameEnum.HAND_CONTROL;
}

function teleportOf([mapId, x, y, targetMapId]: Waypoint): TbTeleport | undefined {
  return Global.model.scene.teleportMap[mapId]?.find(
    (teleport) => teleport.x === x && teleport.y === y && teleport.targetMapId === targetMapId,
  );
}

function landingOf(leg: Waypoint): Place | undefined {
  const teleport = teleportOf(leg);
  return teleport && { x: teleport.targetx, y: teleport.targetY };
}
