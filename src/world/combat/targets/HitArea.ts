import type { Place } from '../../../core/helpers/tiles';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { type Circle, isInHole } from './wayOut';

// Nothing here knows of entities or of the page: the realm judges with the same code. All places are map pixels.

const DEGREE = Math.PI / 180;
/** Between two points of a hit box's edge that are tried. */
const SAMPLE_STEP = 10;
/** How far ahead somebody aims who aims at himself. */
const AHEAD = 10;

export interface AreaOptions {
  /** `RANGE_CIRCLE`, `RANGE_SECTOR` or `RANGE_RECT`; any other holds nothing but its origin. */
  shape: string;
  /**
   * The radius, or a rectangle's half-width; then a sector's opening in degrees, or a rectangle's length; then how far
   * around its middle a circle spares everybody. What a circle has in second place means nothing.
   */
  sizes: readonly (number | string)[];
  /** The centre of a circle, the apex of a sector, the middle of a rectangle's near side. */
  origin: Place;
  /** It points the way from `caster` to `aim`. */
  caster: Place;
  aim: Place;
  /** Where the two are the same, it points the way that the caster's figure looks: 0 is up, then clockwise. */
  facing?: number;
}

/** The share of its length that a reach has in a direction: all of it sideways, half upwards and downwards. */
export function depthFactor(dx: number, dy: number): number {
  const square = dx * dx + dy * dy;
  const cos2 = square ? (dx * dx) / square : 0;
  return (1 + cos2 * cos2) / 2;
}

/** Degrees from 0 up to 360: 0 to the right, 90 up. */
export function directionOf(dx: number, dy: number): number {
  return (Math.atan2(-dy, dx) / DEGREE + 360) % 360;
}

export function isInCircle(dx: number, dy: number, radius: number): boolean {
  return Math.sqrt(dx * dx + dy * dy) <= radius * depthFactor(dx, dy);
}

export function isInSector(dx: number, dy: number, radius: number, direction: number, opening: number) {
  const aside = Math.abs(directionOf(dx, dy) - direction);
  return isInCircle(dx, dy, radius) && Math.min(aside, 360 - aside) <= opening / 2;
}

/** The corners go round a parallelogram; its edges belong to it. */
export function isInQuad(x: number, y: number, corners: readonly Place[]): boolean {
  return (
    side(x, y, corners[2], corners[3]) * side(x, y, corners[1], corners[0]) <= 0 &&
    side(x, y, corners[3], corners[0]) * side(x, y, corners[2], corners[1]) <= 0
  );
}

function side(x: number, y: number, from: Place, to: Place): number {
  return (x - from.x) * (to.y - from.y) - (to.x - from.x) * (y - from.y);
}

/** The ground that one cast covers. Asking it takes no memory. */
export class HitArea {
  private readonly _shape: string;
  private readonly _x: number;
  private readonly _y: number;
  /** A radius, or a rectangle's length. */
  private readonly _reach: number;
  private readonly _opening: number;
  private readonly _direction: number;
  private readonly _corners: readonly Place[] = [];
  /** Of a circle that spares its middle. */
  private readonly _ring: Circle | undefined;

  constructor({ shape, sizes, origin, caster, aim, facing = 0 }: AreaOptions) {
    const [first, second] = [Number(sizes[0]), Number(sizes[1])];
    let [dx, dy] = [aim.x - caster.x, aim.y - caster.y];
    const depth = depthFactor(dx, dy);
    if (!dx && !dy) [dx, dy] = [Math.sin(facing * DEGREE) * AHEAD, -Math.cos(facing * DEGREE) * AHEAD];
    const isRect = shape === SkillDataConst.RANGE_RECT;
    this._shape = shape;
    this._x = origin.x;
    this._y = origin.y;
    this._reach = isRect ? second : first;
    this._opening = second;
    this._direction = directionOf(dx, dy);
    const hole = Number(sizes[2] ?? 0);
    if (hole) this._ring = { ...origin, radius: first, hole };
    if (!isRect) return;
    const length = Math.hypot(dx, dy);
    const corner = (along: number, across: number) => ({
      x: origin.x + (dx * along - dy * across) / length,
      y: origin.y + (dy * along + dx * across) / length,
    });
    const far = second * depth;
    this._corners = [corner(0, first), corner(far, first), corner(far, -first), corner(0, -first)];
  }

  /** From a skill's `rangePars`, whose second group names the shape and whose third has the sizes. */
  static of(
    rangePars: readonly (readonly string[])[] | undefined,
    where: Omit<AreaOptions, 'shape' | 'sizes'>,
  ): HitArea | undefined {
    const shape = rangePars?.[1]?.[0];
    return shape ? new HitArea({ shape, sizes: rangePars[2] ?? [], ...where }) : undefined;
  }

  contains(x: number, y: number): boolean {
    switch (this._shape) {
      case SkillDataConst.RANGE_CIRCLE:
        return isInCircle(x - this._x, y - this._y, this._reach);
      case SkillDataConst.RANGE_SECTOR:
        return isInSector(x - this._x, y - this._y, this._reach, this._direction, this._opening);
      case SkillDataConst.RANGE_RECT:
        return isInQuad(x, y, this._corners);
      default:
        return false;
    }
  }

  /** Whether it meets the hit box of somebody who stands there: a square, which for players reaches further up. */
  meets(place: Place, isPlayer = false, half: number = SkillDataConst.Default_HitOffsetMin): boolean {
    const { x, y } = place;
    const dx = this._x - x;
    const dy = this._y - y;
    if (this._ring && isInHole(this._ring, place)) return false;
    const far = 2 * (half + this._reach);
    if (dx * dx + dy * dy >= far * far) return false;

    const left = x - half;
    const right = x + half;
    const top = y - half - (isPlayer ? SkillDataConst.Default_HitOffsetY : 0);
    const bottom = y + half;
    if (this._x >= left && this._x <= right && this._y >= top && this._y <= bottom) return true;
    if (this.contains(left, bottom) || this.contains(right, bottom)) return true;
    if (this.contains(right, top) || this.contains(left, top)) return true;

    // A narrow area may pass between the corners: two lines over the box are tried, from one corner.
    const seen = directionOf(dx, dy);
    const corner = SkillDataConst.Default_HitOffsetAngle;
    const isRight = seen < corner || seen >= 360 - corner;
    if (isRight || (seen >= 180 - corner && seen < 180 + corner)) {
      const nearX = isRight ? right : left;
      const fromY = dy > 0 ? top : bottom;
      // From the lower right corner the second line runs across the box.
      const secondY = isRight ? top : fromY;
      return (
        this.crosses(nearX, fromY, nearX, dy > 0 ? bottom : top) ||
        this.crosses(nearX, fromY, isRight ? left : right, secondY)
      );
    }
    const nearY = seen < 180 ? top : bottom;
    const fromX = dx > 0 ? right : left;
    return (
      this.crosses(fromX, nearY, dx > 0 ? left : right, nearY) ||
      this.crosses(fromX, nearY, fromX, seen < 180 ? bottom : top)
    );
  }

  /** Tries the points between two corners. */
  private crosses(fromX: number, fromY: number, toX: number, toY: number): boolean {
    const dx = toX - fromX;
    const dy = toY - fromY;
    const length = Math.sqrt(dx * dx + dy * dy);
    for (let at = SAMPLE_STEP; at < length; at += SAMPLE_STEP) {
      if (this.contains(fromX + (dx * at) / length, fromY + (dy * at) / length)) return true;
    }
    return false;
  }
}
