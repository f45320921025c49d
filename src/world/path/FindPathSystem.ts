import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import type { TbTeleport } from '../../core/tables/TbTeleport';
import { Trace } from '../../core/Trace';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityState } from '../entity/EntityState';
import type { GameEntity } from '../entity/GameEntity';
import { PosMoveProxy } from '../entity/PosMoveProxy';
import { useTeleport } from '../entity/states/useTeleport';
import { MapConst } from '../map/MapConst';
import { MapModel } from '../map/MapModel';
import { checkAreaIsConnect, dijstraInit } from './findJumps';
import { JumpModel, type JumpVo, landsOn } from './JumpModel';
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

/** A jump counts as leading past an aim when it starts and lands on opposite sides of it. */
const OPPOSITE = (150 / 180) * Math.PI;
/** Steps of a tile that are tried from an aim back towards the walker. */
const STEPS_BACK = 99;
/** The path area in which clicks on sand are clicks like any other. */
const PLAIN_SAND_AREA = 8;

const { TILE_SIZE } = MapConst;

/**
 * Every walk of the game starts here. All places are tiles; distances at which a walker may stop are map pixels. No
 * key means the player's own character. It keeps nothing: the walk lives in the entity's move component.
 */
export class FindPathSystem {
  static readonly TO_RAD = Math.PI / 180;

  /** Walks to a tile of the current map, or near it. */
  currMapFindPath(key: string | null, tilePos: Place, standDis = 0, moveCallback?: MoveCallback) {
    const entity = entityOf(key);
    if (!entity || (entity.isMain && entity.isJumping)) return;
    if (this.waitForSkill(entity, () => this.currMapFindPath(key, tilePos, standDis, moveCallback))) return;
    PosMoveProxy.instance.stopMove(entity.key);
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
    const target = start && this.fixTarget(start, tilePos);
    if (!target) return undefined;
    entity.getComponent(ComponentConst.MOVE, true).autoMapPath = [];
    const rest = Math.max(standDis - distance(tilePos, target) * TILE_SIZE, 0);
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
    PosMoveProxy.instance.stopMove(entity.key);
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
    const isRooted = entity.getComponent(ComponentConst.BUFF)?.canMove === false;
    const canMove = !isRooted && entity.getComponent(ComponentConst.STATE)?.canMove() !== false;
    const start = canMove && walkableNear(startPos);
    const target = start && walkableNear(tilePos);
    if (!target) {
      moveCallback?.onStop?.(entity);
      return;
    }
    const jumps = this.findJumps(start, target);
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
    } else if (result === Move.GOING) {
      if (entity.isMain) MessageManager.event(EventEnum.MAIN_CHAR_START);
    } else if (result === Move.NO_WAY) {
      moveCallback?.onStop?.(entity);
    } else {
      Trace.log('自动任务', '状态不对，移动失败!');
    }
  }

  /** Finds the way and sets out. */
  private createMove(entity: GameEntity, target: Place, standDis = 0, startPos = tileOf(entity)): Move {
    if (entity.isJumping) return Move.REFUSED;
    const reach = Math.trunc(standDis);
    const move = entity.getComponent(ComponentConst.MOVE, true);
    move.clearPath();
    const start = walkableNear(startPos) ?? startPos;
    if (entity.isMain && Math.trunc(distance(start, target) * TILE_SIZE) <= reach) return Move.THERE;
    const path = MapModel.instance.navFindPath.findPath(start, target, reach);
    if (!path.length) return Move.NO_WAY;
    if (path.length === 1) return Move.THERE;
    move.getPathCutter();
    // The finder uses its list again.
    move.setMovePath([...path], true);
    if (entity.isMain) MessageManager.event(EventEnum.UPDATE_MOVE_PATH);
    return Move.GOING;
  }

  /** A skill that may not be interrupted: the walk begins when it ends. */
  private waitForSkill(entity: GameEntity, again: () => void, breaks = true): boolean {
    const skill = entity.isMain ? entity.getComponent(ComponentConst.SKILL) : undefined;
    if (!skill) return false;
    const mustWait = breaks && !entity.tryBreakCurAction();
    if (mustWait) Global.model.autoFight.comboSkill = undefined;
    skill.skillEndFun = mustWait ? again : null;
    return mustWait;
  }

  private findJumps(start: Place, target: Place): Waypoint[] | null {
    const map = MapModel.instance;
    const [from, to] = [map.getTileArea(start.x, start.y), map.getTileArea(target.x, target.y)];
    if (from === to || to < 0 || !checkAreaIsConnect(from, to)) return null;
    const jumps = dijstraInit(start, from, target, to);
    if (!jumps) return null;
    const [[, x, y], next] = jumps;
    const jump = JumpModel.instance.getJumpByNode(start.x, start.y);
    const jumpsAtOnce = jump && next && landsOn(jump, { x: next[1], y: next[2] });
    if (x === start.x && y === start.y && !jumpsAtOnce) jumps.shift();
    return jumps;
  }

  // Aims that can't be reached.

  private fixTarget(start: Place, aim: Place): Place | undefined {
    const map = MapModel.instance;
    const near = map.getGroundWalkableTile(aim);
    if (!near) return undefined;
    const startArea = map.getTileArea(start.x, start.y);
    const aimArea = map.getTileArea(near.x, near.y);
    if (aimArea === startArea) return near;
    const isConnected = checkAreaIsConnect(startArea, aimArea);
    if (isConnected && !map.isSolid(aim.x, aim.y)) return aim;
    const before = jumpPast(start, aim, startArea) ?? stepBack(start, aim, startArea);
    return before ?? (isConnected ? near : undefined);
  }

  // Clicks.

  /** Where a click on a tile leads: the tile itself, or the nearest that one can walk on. */
  getHitTargetPos(key: string | null, tilePos: Place): Place | null {
    if (!entityOf(key) || !Global.model.systems.ready) return null;
    return MapModel.instance.getGroundWalkableTile(tilePos);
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

/** The start of the jump that leads the furthest past an aim. */
function jumpPast(start: Place, aim: Place, area: number): Place | undefined {
  let best: JumpVo | undefined;
  let widest = OPPOSITE;
  for (const jump of JumpModel.instance.getJumpsByAreaID(area)) {
    const angle = angleAt(aim, start, { x: jump.targetX, y: jump.targetY });
    if (angle <= widest) continue;
    widest = angle;
    best = jump;
  }
  return best && { x: best.nodeX, y: best.nodeY };
}

/** The last tile of the walker's area on the straight way to an aim. */
function stepBack(start: Place, aim: Place, area: number): Place | undefined {
  const map = MapModel.instance;
  const length = distance(start, aim);
  const dx = (start.x - aim.x) / length;
  const dy = (start.y - aim.y) / length;
  for (let step = 1; step <= STEPS_BACK; step++) {
    const x = Math.max(Math.round(aim.x + dx * step), 0);
    const y = Math.max(Math.round(aim.y + dy * step), 0);
    if (!map.isSolid(x, y) && map.getTileArea(x, y) === area) return { x, y };
  }
  return undefined;
}

/** Between the directions from a point to two others, in radians; −1 when one of them is the point itself. */
function angleAt(point: Place, first: Place, second: Place): number {
  const [ax, ay] = [first.x - point.x, first.y - point.y];
  const [bx, by] = [second.x - point.x, second.y - point.y];
  const lengths = Math.hypot(ax, ay) * Math.hypot(bx, by);
  return lengths ? Math.acos(Math.min(Math.max((ax * bx + ay * by) / lengths, -1), 1)) : -1;
}

function mainChar(): GameEntity | undefined {
  return Global.model.entityMgr.getMainChar();
}

function entityOf(key: string | null): GameEntity | undefined {
  return key ? Global.model.entityMgr.getEntity(key) : mainChar();
}

function tileOf(entity: GameEntity): Place {
  const { tile_x: x, tile_y: y } = entity.getComponent(ComponentConst.POSITION, true);
  return { x, y };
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

function distance(a: Place, b: Place): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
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
