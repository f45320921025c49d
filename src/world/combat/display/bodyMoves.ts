import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { Ease, type Easing } from '../../../kit/time/Ease';
import { Tween } from '../../../kit/time/Tween';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { ComponentConst } from '../../entity/ComponentConst';
import type { MotionItem } from '../../entity/components/MotionComponent';
import { EntityState } from '../../entity/EntityState';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { PosMoveProxy } from '../../entity/PosMoveProxy';
import { MapModel } from '../../map/MapModel';
import type { FightResultVO } from '../results/FightResultVO';

// How skills move bodies over the map. Places are map pixels, times milliseconds.

const KNOCK_TIME = 200;
/** How high a blow throws somebody who has no clips for it. */
const THROW_HEIGHT = 110;

export interface Glide {
  /** Absent, it stays where it is. */
  to?: Place;
  time: number;
  /** It rises so high on the way, and comes down again. */
  height?: number;
  ease?: Easing;
  onEnd?: () => void;
}

/** A move over the ground ends the one before, which then counts as ended; a rise goes on beside it. */
const overGround = new WeakMap<GameEntity, () => void>();

/** Moves an entity, with its name, its shadow and its camera. Answers a function that stops it where it is. */
export function glide(entity: GameEntity, { to, time, height = 0, ease = Ease.linear, onEnd }: Glide) {
  const position = entity.positionComponent;
  const { x, y } = position;
  const way = { share: 0 };
  const stop = () => {
    Tween.stopAll(way);
    if (overGround.get(entity) === end) overGround.delete(entity);
    if (height && !entity.isDestroy()) entity.renderComponent.char.py = 0;
  };
  const end = () => {
    stop();
    onEnd?.();
  };
  const onUpdate = () => {
    if (entity.isDestroy()) return;
    const share = ease(way.share);
    if (to) position.moveTo(x + (to.x - x) * share, y + (to.y - y) * share);
    if (height) entity.renderComponent.char.py = height * 4 * way.share * (1 - way.share);
    follow(entity);
  };
  if (to) {
    endGlide(entity);
    overGround.set(entity, end);
  }
  Tween.to(way, { share: 1 }, time, { onUpdate, onComplete: end });
  return stop;
}

/** For an entity that is about to be put elsewhere. */
export function endGlide(entity: GameEntity) {
  overGround.get(entity)?.();
}

export const isGliding = (entity: GameEntity) => overGround.has(entity);

function follow(entity: GameEntity) {
  const { x, y } = entity.positionComponent;
  if (entity.isCameraObj) Global.model.world.syncMap(x, y);
  entity.getComponent(ComponentConst.HEAD)?.updatePos();
  entity.getComponent(ComponentConst.SHADOW)?.updatePos();
}

/** Puts an entity somewhere. The server hears of the player's new view block and area. */
export function setpixelPoint(entity: GameEntity, x: number, y: number) {
  if (entity.isDestroy()) return;
  const position = entity.positionComponent;
  if (!entity.isNeedControl) position.needCheckView = true;
  position.moveTo(x, y);
  entity.setTransParent(MapModel.instance.isTransparent(position.tile_x, position.tile_y));
  follow(entity);
  PosMoveProxy.instance.checkBlock(entity);
  if (entity.isMain) PosMoveProxy.instance.mainCharCheckServerAreaId(position.tile_x, position.tile_y);
}

/** Ends a walk, so that nobody runs on the spot. A cast of the player's goes on. */
export function halt(entity: GameEntity) {
  Global.model.entityUtils.stopMove(entity);
  const fsm = entity.getComponent(ComponentConst.FSM)?.fsm;
  if (fsm?.currStateName === EntityState.MOVE) fsm.switchState(EntityState.IDLE);
}

/** Plays those of the clips that the figure has, and answers whether it has any. It stands again after the last. */
export function playClips(entity: GameEntity, clips: readonly MotionItem[]): boolean {
  const motion = entity.getComponent(ComponentConst.MOTION, true);
  const queue = motion.available(clips);
  const last = queue.at(-1);
  if (last) motion.actionQueues = queue.with(-1, [last[0], CompleteState.BACK]);
  return !!last;
}

// What a blow does to somebody who survives it.

/** His landing tells the server where he is. */
function stagger(entity: GameEntity) {
  endGlide(entity);
  entity.getComponent(ComponentConst.MOVE)?.forgetLeg();
  halt(entity);
}

/** Where he lands he is put onto his tile. */
function hurl(entity: GameEntity, way: Glide, landed = () => {}) {
  const onEnd = () => {
    land(entity);
    landed();
  };
  glide(entity, { ...way, onEnd });
}

function knock(entity: GameEntity, clip: string, way: Glide) {
  stagger(entity);
  const motion = entity.getComponent(ComponentConst.MOTION, true);
  // Whatever it was doing: only who stands can flinch.
  motion.playAnimation(EnumMotion.STAND);
  motion.playAnimation(clip, CompleteState.HOLD);
  hurl(entity, way, () => {
    if (!entity.isDestroy() && !entity.dataInfo?.death && motion.currMotion === clip)
      motion.playIdleAnimation();
  });
}

/** The server may have heard of another leg of his walk after the blow, and would lead him on to its end. */
function land(entity: GameEntity) {
  if (entity.isDestroy()) return;
  setpixelPoint(entity, entity.positionComponent.x, entity.positionComponent.y);
  if (entity.isMain) PosMoveProxy.instance.tellStop(entity);
}

export function critterRepel(entity: GameEntity, x: number, y: number) {
  knock(entity, EnumMotion.INJURED, { to: { x, y }, time: KNOCK_TIME, ease: Ease.quadOut });
}

export function critterHitFly(entity: GameEntity, x: number, y: number) {
  const motion = entity.getComponent(ComponentConst.MOTION, true);
  const flight = [EnumMotion.HITFLY_RISE, EnumMotion.HITFLY, EnumMotion.HITFLY_FALL];
  const time = flight.reduce((sum, clip) => sum + motion.getAnimationTotalDuration(clip), 0);
  if (!motion.hasAnimation(EnumMotion.HITFLY)) {
    knock(entity, EnumMotion.INJURED, { to: { x, y }, time, height: THROW_HEIGHT });
    return;
  }
  stagger(entity);
  const clips = [...flight, EnumMotion.HITFLY_LIE, EnumMotion.HITFLY_STANDUP];
  playClips(
    entity,
    clips.map((clip) => [clip, CompleteState.HOLD]),
  );
  hurl(entity, { to: { x, y }, time });
}

/** Pulls the target to the result's point. */
export function critterDoLine({ targetId, x, y }: FightResultVO) {
  const entity = Global.model.entityMgr.getEntity(targetId);
  if (entity) knock(entity, EnumMotion.DIE, { to: { x, y }, time: KNOCK_TIME, ease: Ease.quadIn });
}

/** Pulls the target off its feet, where it is. */
export function critterDoLineFly({ targetId }: FightResultVO) {
  const entity = Global.model.entityMgr.getEntity(targetId);
  if (!entity) return;
  const time = entity.getComponent(ComponentConst.MOTION, true).getAnimationTotalDuration(EnumMotion.DIE);
  knock(entity, EnumMotion.DIE, { time });
}
