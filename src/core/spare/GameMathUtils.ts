import { Scene_data } from '../../kv3d/base/Scene_data';
import { GameMathUtils as Used, DEGREE } from '../helpers/GameMathUtils';
import type { Place } from '../helpers/tiles';

/** `GameMathUtils` with those that the game doesn't call. */
export class GameMathUtils extends Used {
  static absNum(value: number): number {
    return Math.abs(value);
  }

  static getMapYFrom3dZ(z: number): number {
    return -z / Scene_data.SCALE_Z;
  }

  /** Directions count from 0 (down the screen) against the clock to 7. */
  static getPostionByDirDistance(from: Place, direction: number, distance: number): Place {
    const angle = (direction / 4) * Math.PI;
    return { x: from.x + Math.sin(angle) * distance, y: from.y + Math.cos(angle) * distance };
  }

  /** A direction on the map as the angle of a figure in the 3D view. */
  static getAngelThreeByAngleTwo(angle: number): number {
    const [x, y] = [Math.cos(angle * DEGREE), Math.sin(angle * DEGREE)];
    return this.getTowPointsAngle2(0, 0, x, this.get3dZFromMapY(y)) - 90;
  }

  /** The corners of a rectangle that reaches from the start towards a point; null without a direction. */
  static getRectByValue(
    start: Place,
    toward: Place,
    length: number,
    halfWidth: number,
  ): [Place, Place, Place, Place] | null {
    const [vx, vy] = [toward.x - start.x, toward.y - start.y];
    const size = Math.hypot(vx, vy);
    if (!size) return null;
    const [sideX, sideY] = [(-vy / size) * halfWidth, (vx / size) * halfWidth];
    const [alongX, alongY] = [(vx / size) * length, (vy / size) * length];
    const near = { x: start.x + sideX, y: start.y + sideY };
    const other = { x: start.x - sideX, y: start.y - sideY };
    return [
      near,
      { x: near.x + alongX, y: near.y + alongY },
      { x: other.x + alongX, y: other.y + alongY },
      other,
    ];
  }
}
