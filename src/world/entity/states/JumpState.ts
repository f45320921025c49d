import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { MessageManager } from '../../../core/MessageManager';
import { Trace } from '../../../core/Trace';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { PointUtils } from '../../nav/PointUtils';
import type { JumpVo } from '../../path/JumpModel';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import type { GameEntity } from '../GameEntity';
import { headingOf } from '../headingOf';
import { PosMoveProxy } from '../PosMoveProxy';
import { IState } from './IState';
import { parseJumpScript } from './jumpScript';
import { useTeleport } from './useTeleport';

/** Leaps to the tile that the jump component names, and takes up on the other side what the leap interrupted. */
export class JumpState extends IState {
  readonly stateName = EntityState.JUMP;

  private get jump(): JumpVo | undefined {
    const { targetTileX, targetTileY } = this.owner.getComponent(ComponentConst.JUMP, true);
    return Global.model.jumps.getJumpByTarget(targetTileX, targetTileY);
  }

  /** Asked before it is entered: only a landing leads out of it again. */
  hasLanding(): boolean {
    if (this.jump) return true;
    const { targetTileX, targetTileY } = this.owner.getComponent(ComponentConst.JUMP, true);
    Trace.error(`查无跳点目标点,${targetTileX},${targetTileY} 请检查配置`);
    return false;
  }

  override enter() {
    const { targetX, targetY, offset } = this.jump!;
    this.motionJump(targetX, targetY, offset);
  }

  motionJump(targetTileX: number, targetTileY: number, motions: string) {
    const goal = { x: targetTileX * MapConst.TILE_SIZE, y: targetTileY * MapConst.TILE_SIZE };
    const { steps, landing } = parseJumpScript(motions, goal);
    this.owner.getComponent(ComponentConst.JUMP, true).fly(steps, () => this.land(landing));
  }

  private land(landing: string) {
    const { owner } = this;
    const { tile_x, tile_y } = owner.positionComponent;
    const states = owner.getComponent(ComponentConst.FSM, true);
    owner.setTransParent(MapModel.instance.isTransparent(tile_x, tile_y));
    // First of all: neither a walk nor another jump can begin from this state.
    states.switchState(EntityState.IDLE);
    if (owner.isMain) this.landPlayer();
    else this.landOther();
    if (!owner.isDestroy() && states.fsm.currStateName === EntityState.IDLE) this.stand(landing);
    // He has died in the air, where nothing could end his flight.
    if (owner.isMain && owner.dataInfo?.death) states.switchState(EntityState.DIE);
    MessageManager.event(EventEnum.MY_POS_CHANGE);
  }

  private landPlayer() {
    const { owner } = this;
    const { jumpProxy, systems, scene } = Global.model;
    const { tile_x, tile_y } = owner.positionComponent;
    PosMoveProxy.instance.checkBlock(owner);
    PosMoveProxy.instance.mainCharCheckServerAreaId(tile_x, tile_y);
    const move = owner.getComponent(ComponentConst.MOVE);
    move?.removePathCurrPoint();
    owner.getComponent(ComponentConst.STATE, true).isJumping = false;
    this.fetchCompanions();
    if (owner.dataInfo?.death) return;
    if (jumpProxy.checkCharJumpPoint(owner, false)) return;
    // A walk that waited for the landing has replaced the route, and its component with it.
    if (move && !move.isDisposed && !move.movePathArr.length) {
      move.onArrive();
      move.checkMainCharNextMoveTarget();
    }
    systems.areaTriggerSystem.checkClientChangeTriggerArea(owner);
    const teleport = scene.isTeleport(tile_x, tile_y);
    if (teleport) useTeleport(teleport, { leavesCart: true });
  }

  /** Pet and elf can't jump. They stand beside him, and not in him. */
  private fetchCompanions() {
    const { entityMgr } = Global.model;
    const { tile_x, tile_y } = this.owner.positionComponent;
    const heading = headingOf(this.owner);
    const fetch = (companion: GameEntity, { x, y }: Place) => {
      Global.model.systems.findPathSystem.stopEntityMove(companion);
      companion.positionComponent.tile_x = x;
      companion.positionComponent.tile_y = y;
      companion.getComponent(ComponentConst.HEAD)?.updatePos();
    };
    const pet = entityMgr.getMainPet();
    if (pet) {
      const place = PointUtils.getPetPoint(tile_x, tile_y, heading) ?? { x: tile_x, y: tile_y };
      fetch(pet, place);
      PosMoveProxy.instance.sendMove(pet, [place]);
    }
    const elf = entityMgr.getMainElvesChar();
    if (elf) fetch(elf, PointUtils.getElvesPoint(tile_x, tile_y, heading) ?? { x: tile_x, y: tile_y });
  }

  private landOther() {
    const { owner } = this;
    const { systems, world } = Global.model;
    owner.getComponent(ComponentConst.STATE, true).isJumping = false;
    // He has landed sooner on his own screen, and the server has told already where he goes next.
    if (owner.getComponent(ComponentConst.MOVE)?.movePathArr.length)
      owner.getComponent(ComponentConst.FSM, true).switchState(EntityState.MOVE);
    systems.checkViewSystem.checkSpriteOutView(owner, world.getViewRect());
  }

  /** A rider is back in the saddle at once, and the dead lie there. */
  private stand(landing: string) {
    const { owner } = this;
    const motion = owner.getComponent(ComponentConst.MOTION, true);
    if (motion.hasAnimation(landing) && !motion.sceneChar?.isMount && !owner.dataInfo?.death)
      motion.playAnimation(landing, CompleteState.BACK);
    else motion.playIdleAnimation();
  }
}
