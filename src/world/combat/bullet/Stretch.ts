import type { Place } from '../../../core/helpers/tiles';
import { SkillDataConst } from '../../entity/SkillDataConst';

/** A bullet has a hit box like everybody: two touch within twice the reach of one. */
const REACH_X = 2 * SkillDataConst.Default_HitOffsetX;
const REACH_Y = 2 * SkillDataConst.Default_HitOffsetY;

/** The way that a bullet has flown in one frame, in map pixels. All of it is tested, so slow frames miss nobody. */
export class Stretch {
  fromX = 0;
  fromY = 0;
  toX = 0;
  toY = 0;
  /** After which share of the way it touches whom `touches` has just found: handed back, it would take memory. */
  share = NaN;

  /** Whether it touches somebody who stands there. */
  touches(place: Place): boolean {
    const { fromX, fromY, toX, toY } = this;
    const left = place.x - REACH_X;
    const right = place.x + REACH_X;
    if ((fromX < left && toX < left) || (fromX > right && toX > right)) return false;
    const top = place.y - REACH_Y;
    const bottom = place.y + REACH_Y;
    if ((fromY < top && toY < top) || (fromY > bottom && toY > bottom)) return false;

    // It is in the box while it is between both pairs of its sides.
    const dx = toX - fromX;
    const dy = toY - fromY;
    const enters = Math.max(
      dx ? ((dx > 0 ? left : right) - fromX) / dx : 0,
      dy ? ((dy > 0 ? top : bottom) - fromY) / dy : 0,
      0,
    );
    const leaves = Math.min(
      dx ? ((dx > 0 ? right : left) - fromX) / dx : 1,
      dy ? ((dy > 0 ? bottom : top) - fromY) / dy : 1,
    );
    this.share = enters;
    return enters <= leaves;
  }
}
