/*
 * Answers questions about bare points and distances. The circle and sector tests first make the
 * point relative to its origin, then leave the geometry to the functions of HitArea.
 */
import type { Place } from '../../../core/helpers/tiles';
import { PREFIX_LENGTH } from '../skills/SkillVO';
import { canHitType } from '../targets/getRangeTarget';
import { isInCircle, isInQuad, isInSector } from '../targets/HitArea';
import { SkillUtils as Used } from '../targets/SkillUtils';

/** `SkillUtils` with the plain tests of points and distances; `HitArea` has those of hit boxes. */
export class SkillUtils extends Used {
  static readonly canHitType = canHitType;

  /**
   * A target exactly at the limit is in reach, so no move is needed.
   */
  static checkSkillNeedMove(x1: number, z1: number, x2: number, z2: number, distance: number, hitOffset = 0) {
    return Math.hypot(x2 - x1, z2 - z1) > distance + hitOffset;
  }

  /**
   * Looks at the length alone, not at whether such a skill exists.
   */
  static isIDPrefix(id: string): boolean {
    return id.length <= PREFIX_LENGTH;
  }

  static pointCircleArea(point: Place, radius: number, origin: Place): boolean {
    return isInCircle(point.x - origin.x, point.y - origin.y, radius);
  }

  /**
   * The opening comes before the radius here, but last in isInSector.
   */
  static pointSectorArea(point: Place, angle: number, radius: number, direction: number, origin: Place) {
    return isInSector(point.x - origin.x, point.y - origin.y, radius, direction, angle);
  }

  /**
   * Corners and point share one coordinate system, so nothing is subtracted.
   */
  static pointRectArea(point: Place, corners: readonly Place[]): boolean {
    return isInQuad(point.x, point.y, corners);
  }
}
