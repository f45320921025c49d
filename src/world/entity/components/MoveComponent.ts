import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { Trace } from '../../../core/Trace';
import { MapModel } from '../../map/MapModel';
import type { Waypoint } from '../../path/Waypoint';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { PosMoveProxy } from '../PosMoveProxy';
import { PathCutter } from './PathCutter';

/** The walk of the entity. All places are tiles. */
export class MoveComponent extends Component {
  /** The tiles still to walk, the next one first. */
  movePathArr: Place[] = [];
  /** Where to go on after them: over jump points, or to other maps. */
  autoMapPath: Waypoint[] = [];
  isMoving = false;
  /** Where the last walk leads, and the tile before that. */
  target: Place | undefined;
  lastTarget: Place | undefined;
  movePathCutter: PathCutter | undefined;
  /** The end of the leg that the server was last told of. It leads the player on to there, unless it hears of a stop. */
  private _toldEnd: Place | undefined;

  /** Makes the cutter, so that the server is told of the walk leg by leg. */
  getPathCutter(): PathCutter {
    return (this.movePathCutter ??= new PathCutter());
  }

  /** Sets out. The list becomes the component's own; its first tile is the one that the entity stands on. */
  setMovePath(path: Place[], delFirst = true) {
    if (delFirst && path.length <= 1) return;
    const cutter = this.movePathCutter;
    if (cutter) {
      cutter.clear();
      cutter.cutMovePath(path);
      this.sendNextPath(cutter.getNextPath());
    }
    this.target = path.at(-1);
    this.lastTarget = path.at(-2);
    if (delFirst) path.shift();
    this.movePathArr = path;
    this.isMoving = true;
    this.entity.getComponent(ComponentConst.FSM, true).switchState(EntityState.MOVE);
  }

  /** Tells the server, when the entity is the player's. */
  sendNextPath(leg: Place[] | undefined) {
    if (!leg || !this.entity.isNeedControl) return;
    PosMoveProxy.instance.sendMove(this.entity, leg);
    this._toldEnd = leg.at(-1);
  }

  /** The server is told in another way where he stands. */
  forgetLeg() {
    this._toldEnd = undefined;
  }

  /** Stays where it is, for the server too; the legs to other maps stay. */
  clearPath() {
    this.movePathArr = [];
    this.isMoving = false;
    const { entity, _toldEnd: end } = this;
    this.forgetLeg();
    // A flight tells of its landing, and whom death or a spell holds the server has stopped itself.
    const isHeld = entity.dataInfo?.death || entity.getComponent(ComponentConst.BUFF)?.canMove === false;
    if (!end || !entity.isMain || entity.isJumping || isHeld) return;
    const { tile_x, tile_y } = entity.positionComponent;
    if (Math.floor(end.x) !== tile_x || Math.floor(end.y) !== tile_y) PosMoveProxy.instance.tellStop(entity);
  }

  /** Nothing is left to walk. */
  get isArrive(): boolean {
    return !this.autoMapPath.length && !this.movePathArr.length;
  }

  onArrive() {
    if (this.isArrive) this.isMoving = false;
  }

  /** Drops the legs that end where the entity stands, but for the last one. */
  removePathCurrPoint() {
    const { tile_x, tile_y } = this.entity.positionComponent;
    const legs = this.autoMapPath;
    while (legs.length > 1 && legs[0][1] === tile_x && legs[0][2] === tile_y) legs.shift();
  }

  /** Goes on with the next leg of a route, as after a jump. */
  checkMainCharNextMoveTarget() {
    const { systems } = Global.model;
    if (!systems.ready) return;
    this.removePathCurrPoint();
    const leg = this.autoMapPath.shift();
    if (!leg) {
      Trace.log('自动任务', '下一个目标，已经到达!');
      return;
    }
    const [mapId, x, y, standDis] = leg;
    if (mapId === MapModel.instance.mapID) {
      systems.findPathSystem.entityCharMove(
        this.entity,
        { x, y },
        typeof standDis === 'number' ? standDis : 0,
      );
    } else Trace.log('自动任务', '地图ID不同,停止移动', MapModel.instance.mapID);
  }

  /** Who leaves the map has no stop to tell of. */
  override destroy() {
    this.movePathArr = [];
    this.isMoving = false;
  }
}
