/*
 * Turns one timeline entry into a glide for each chosen entity that has a way to go. The glides
 * run side by side, and the entry finishes when the last of them reports its end. The parameters
 * decide the goal in wayOf and the duration in timeOf.
 */
import { GameMathUtils } from '../../../../core/helpers/GameMathUtils';
import type { Place } from '../../../../core/helpers/tiles';
import { ComponentConst } from '../../../entity/ComponentConst';
import { EntityType } from '../../../entity/EntityType';
import type { GameEntity } from '../../../entity/GameEntity';
import { PathKind } from '../../skills/SkillDisplayActionVO';
import { type Glide, glide, setpixelPoint } from '../bodyMoves';
import { getPositionInfo, TimeKind } from '../displayInfo';
import { SkillDisplayUtils } from '../SkillDisplayUtils';
import { SkillDisplayActionBase } from './SkillDisplayActionBase';

/** Map pixels by which a move stops short of the target point. */
const SHORT_OF = 5;

/** Moves entities to the target point, or up and down. Its parameters: `getPositionInfo`. */
export class SkillDisplayPositionAction extends SkillDisplayActionBase {
  private _stops: (() => void)[] = [];
  /**
   * Glides begun and not yet ended. A glide that a later ground move cuts off also reports its
   * end, so the count still comes down to 0.
   */
  private _moving = 0;

  begin() {
    for (const entity of this.choose()) {
      const way = this.wayOf(entity);
      if (!way) continue;
      this._moving++;
      this._stops.push(glide(entity, { ...way, onEnd: () => this.arrived(entity) }));
    }
    // Without a glide no callback would ever finish the entry.
    if (!this._moving) this.delayFinish();
  }

  private wayOf(entity: GameEntity): Glide | undefined {
    const { pathType, height, isReverse } = getPositionInfo(this.model.pars);
    const { sp, tp } = this.cast;
    const { x, y } = entity.positionComponent;
    const to: Place = isReverse ? sp : { ...GameMathUtils.fixMousePoint2(x, y, tp.x, tp.y, SHORT_OF) };
    if (entity.entityType === EntityType.SHADOW) SkillDisplayUtils.trunToDirection(entity, to);
    // Without `to` it rises and falls on the spot, and the height serves as the length: at speed
    // 0.5, a height of 100 takes 200 ms.
    if (pathType === PathKind.LINEH) return { height, time: this.timeOf(entity, height) };
    // A curve leads through the middle of the way, on the ground: that is the straight line.
    if (pathType !== PathKind.LINE && pathType !== PathKind.CURVE) return undefined;
    return { to, time: this.timeOf(entity, Math.hypot(to.x - x, to.y - y)) };
  }

  /** Milliseconds. */
  private timeOf(entity: GameEntity, length: number): number {
    const { timeType, speed } = getPositionInfo(this.model.pars);
    // From (0, 0) to (30, 40) the length is 50, so speed 0.5 takes 100 ms. Speed 0 gives 0 rather
    // than an infinite time.
    if (timeType === TimeKind.SPEED) return speed > 0 ? length / speed : 0;
    if (timeType === TimeKind.FIXED) return speed;
    const motion = entity.getComponent(ComponentConst.MOTION, true);
    // Either half of a two-part clip gives the same sum: 200 ms of start and 300 ms of main clip
    // make 500.
    const clip = motion.currMotion.replace('_start', '');
    const start = motion.hasAnimation(`${clip}_start`)
      ? motion.getAnimationTotalDuration(`${clip}_start`)
      : 0;
    return start + motion.getAnimationTotalDuration(clip);
  }

  private arrived(entity: GameEntity) {
    // The glide moved only the position and what follows it; this also updates transparency, view
    // block and server area.
    if (entity.isMain) setpixelPoint(entity, entity.positionComponent.x, entity.positionComponent.y);
    if (!--this._moving) this.finish();
  }

  protected override destory() {
    // Stopping does not call onEnd, so no arrived follows from here.
    for (const stop of this._stops) stop();
    this._stops = [];
  }
}
