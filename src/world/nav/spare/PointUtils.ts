import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { PointUtils as Used } from '../PointUtils';

/** `PointUtils` with the arithmetic of points. `result` takes the answer, if given. */
export class PointUtils extends Used {
  static clone(value: Place, result?: Place): Place {
    return put(value.x, value.y, result);
  }

  static add(a: Place, b: Place, result?: Place): Place {
    return put(a.x + b.x, a.y + b.y, result);
  }

  static subtract(a: Place, b: Place, result?: Place): Place {
    return put(a.x - b.x, a.y - b.y, result);
  }

  /** Divides, whatever its name says. */
  static mult(p: Place, size: number, result?: Place): Place {
    return put(p.x / size, p.y / size, result);
  }

  static getLength(value: Place): number {
    return Math.hypot(value.x, value.y);
  }

  /** From `pt2` at 0 to `pt1` at 1. */
  static interpolate(pt1: Place, pt2: Place, f: number, result?: Place): Place {
    return put(pt1.x + (pt2.x - pt1.x) * (1 - f), pt1.y + (pt2.y - pt1.y) * (1 - f), result);
  }

  /** The index of the view block that holds a pixel. */
  static getBlock(x: number, y: number): number {
    const columns = Math.ceil((this.ground.editorCfg?.width ?? 0) / Global.EYE_BLOCK_WID);
    return Math.floor(x / Global.EYE_BLOCK_WID) + Math.floor(y / Global.EYE_BLOCK_HEI) * columns;
  }
}
function put(x: number, y: number, result: Place = { x: 0, y: 0 }): Place {
  result.x = x;
  result.y = y;
  return result;
}
