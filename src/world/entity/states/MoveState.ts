import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { ComponentConst } from '../ComponentConst';
import type { MoveComponent } from '../components/MoveComponent';
import { EntityState } from '../EntityState';
import { EnumMotion } from '../EnumMotion';
import { PosMoveProxy } from '../PosMoveProxy';
import { IState } from './IState';
import { useTeleport } from './useTeleport';

const { TILE_SIZE } = MapConst;
const DEGREE = Math.PI / 180;
/** Degrees up to which one looks aside while walking, and the share of the rest that is left after a 60th second. */
const ASIDE = 5;
const REST_OF_TURN = 0.75;
/** Map pixels per second below which one walks instead of running. */
const STROLL = 180;

/** Walks from tile to tile along the path of the move component. */
export class MoveState extends IState {
  readonly stateName = EntityState.MOVE;

  override exit() {
    this.owner.getComponent(ComponentConst.MOVE)?.clearPath();
  }

  override udpate() {
    const { owner } = this;
    const move = owner.getComponent(ComponentConst.MOVE);
    if (!move?.movePathArr.length || owner.isJumping) return;
    this.entityMove(move);
    this.checkTransparent();
    if (move.isArrive) {
      owner.getComponent(ComponentConst.FSM, true).switchState(EntityState.IDLE);
      if (owner.isMain) MessageManager.event(EventEnum.MAIN_CHAR_ARRIVE, owner.key);
    }
    if (owner.isNeedControl) this.checkCharCurrTile();
    if (owner.isMain) MessageManager.event(EventEnum.MY_POS_CHANGE);
  }

  /** One step towards the middle of the next tile, and no further. */
  private entityMove(move: MoveComponent) {
    const { owner } = this;
    const { elapsed } = Global.model.systems;
    const position = owner.positionComponent;
    const motion = owner.getComponent(ComponentConst.MOTION, true);
    const tile = move.movePathArr[0];
    const targetX = (tile.x + 0.5) * TILE_SIZE;
    const targetY = (tile.y + 0.5) * TILE_SIZE;
    const dx = targetX - position.x;
    const dy = targetY - position.y;
    const facing = Math.trunc(Math.atan2(dy, dx) / DEGREE + 360) + 90;
    const distance = Math.sqrt(dx * dx + dy * dy);
    let speed = owner.dataInfo?.moveSpeed ?? 0;
    if (!owner.isMain) speed *= motion.getTerrainSpeed();
    const step = (elapsed * speed) / 1000;

    if (step < distance) {
      position.x += (dx / distance) * step;
      position.y += (dy / distance) * step;
      position.updatePos();
      const turn = shortestTurn(position.angle, facing);
      if (Math.abs(turn) > ASIDE) {
        position.angle += turn * (1 - REST_OF_TURN ** ((elapsed * 60) / 1000));
      }
    } else {
      position.moveTo(targetX, targetY);
      position.angle = facing % 360;
      move.movePathArr.shift();
      const cutter = move.movePathCutter;
      if (cutter?.isCrossTile(tile)) {
        // A jump tells the server itself.
        const isJump = cutter.nextIsJumpPoint();
        const leg = cutter.getNextPath();
        if (!isJump) move.sendNextPath(leg);
      }
    }

    if (owner.isCameraObj) Global.model.world.onPlayerMoveint(position.x, position.y);
    owner.getComponent(ComponentConst.HEAD)?.updatePos();
    if (owner.isMain) Global.model.systems.areaTriggerSystem.checkClientChangeTriggerArea(owner);
    const gait = motion.getTerrainMotion(EnumMotion.RUN);
    motion.playAnimation(gait === EnumMotion.RUN && speed < STROLL ? EnumMotion.WALK : gait);
  }

  /** Behind houses and trees one sees through figures. */
  private checkTransparent() {
    const { owner } = this;
    const { tile_x, tile_y } = owner.positionComponent;
    owner.setTransParent(MapModel.instance.isTransparent(tile_x, tile_y));
  }

  /** What the ground does to the player and his companions. */
  checkCharCurrTile() {
    const { owner } = this;
    const moves = PosMoveProxy.instance;
    moves.checkBlock(owner);
    if (!owner.isMain) return;
    const { tile_x, tile_y } = owner.positionComponent;
    moves.mainCharCheckServerAreaId(tile_x, tile_y);
    const { scene } = Global.model;
    const move = owner.getComponent(ComponentConst.MOVE);
    if (move?.movePathArr.length && !scene.isRockerMoving) return;
    const teleport = scene.isTeleport(tile_x, tile_y);
    if (teleport) {
      useTeleport(teleport);
      return;
    }
    move?.onArrive();
    Global.model.jumpProxy.checkCharJumpPoint(owner);
  }
}

/** Degrees from one direction to another, the shorter way. */
function shortestTurn(from: number, to: number): number {
  const turn = (to - from) % 360;
  return turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn;
}
