import { Scene_data } from '../../kv3d/base/Scene_data';
import type { Place } from './tiles';

export const DEGREE = Math.PI / 180;

/** Written anew by each `fixMousePoint2`. */
const tempP: Place = { x: 0, y: 0 };

/**
 * Angles, distances and chance on the map: pixels, y growing downwards, angles in degrees. The 3D view sees the
 * map in perspective, with depth z = −y × `SCALE_Z`; its distances are what a player sees.
 */
export class GameMathUtils {
  /** From low up to high, with fractions. */
  static intRange(low: number, high: number): number {
    return low + Math.random() * (high - low);
  }

  /** A whole number; the two ends come half as often as the others. */
  static randomInt(min: number, max: number): number {
    return Math.round(this.intRange(min, max));
  }

  /** A whole number, each as often as the others. */
  static getRandomNumber(min: number, max: number): number {
    return Math.floor(Math.random() * (max - min + 1)) + min;
  }

  static convertToRadian(degrees: number): number {
    return degrees * DEGREE;
  }

  /** From 0 up to 360. */
  static fixAngle(degrees: number): number {
    return ((degrees % 360) + 360) % 360;
  }

  /** The distance itself, whatever the name says. */
  static getDisSquare(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  static get3dZFromMapY(y: number): number {
    return -y * Scene_data.SCALE_Z;
  }

  static get3dDistanceFromTowPixelPoint(from: Place, to: Place): number {
    return this.getDisSquare(from.x, this.get3dZFromMapY(from.y), to.x, this.get3dZFromMapY(to.y));
  }

  static getPostionByAngleDistance(from: Place, angle: number, distance: number): Place {
    return {
      x: from.x + Math.cos(angle * DEGREE) * distance,
      y: from.y + Math.sin(angle * DEGREE) * distance,
    };
  }

  /** 0 to the right, 90 up, 180 to the left, 270 down. */
  static getAngelByPoins(from: Place, to: Place): number {
    return this.fixAngle(Math.atan2(from.y - to.y, to.x - from.x) / DEGREE);
  }

  /** 0 to the right, 90 down, 180 to the left, 270 up. */
  static getTowPointsAngle2(x1: number, y1: number, x2: number, y2: number): number {
    return this.fixAngle(Math.atan2(y2 - y1, x2 - x1) / DEGREE);
  }

  /** From the target towards the source, by the radius at most. The next call overwrites the point. */
  static fixMousePoint2(
    sourceX: number,
    sourceY: number,
    targetX: number,
    targetY: number,
    radius: number,
  ): Place {
    const distance = this.getDisSquare(sourceX, sourceY, targetX, targetY);
    const share = distance ? Math.min(distance, radius) / distance : 0;
    tempP.x = targetX + (sourceX - targetX) * share;
    tempP.y = targetY + (sourceY - targetY) * share;
    return tempP;
  }

  /** The point at a length of the 3D view, from the start towards the aim. */
  static fixMousePointNew(start: Place, aim: Place, length: number): Place {
    const distance = this.get3dDistanceFromTowPixelPoint(start, aim);
    const share = distance ? length / distance : 0;
    return { x: start.x + (aim.x - start.x) * share, y: start.y + (aim.y - start.y) * share };
  }
}
