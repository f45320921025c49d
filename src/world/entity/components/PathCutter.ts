import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';

/** Tiles after which a leg ends. */
const CUT_DISTANCE = 10;

/** Splits the player's own walks into legs: the server is told of each when the walker begins it. */
export class PathCutter {
  private _movePaths: Place[][] = [];

  clear() {
    this._movePaths = [];
  }

  /**
   * Each leg begins where the one before ended. The first ones are long; behind them every corner begins another.
   * A jump point ends a leg, unless the walk begins there.
   */
  cutMovePath(path: readonly Place[]) {
    let leg: Place[] = [];
    let length = 0;
    path.forEach((tile, i) => {
      const before = leg.at(-1);
      // The way to a leg's second tile doesn't count.
      if (before && (leg.length > 1 || !this._movePaths.length)) length += distance(before, tile);
      leg.push(tile);
      const isEnd = i === path.length - 1;
      if (!isEnd && length < CUT_DISTANCE && !(i && isJump(tile))) return;
      this._movePaths.push(leg);
      leg = [tile];
    });
  }

  /** Whether the next leg begins on a tile. */
  isCrossTile({ x, y }: Place): boolean {
    const start = this._movePaths[0]?.[0];
    return !!start && start.x === x && start.y === y;
  }

  getNextPath(): Place[] | undefined {
    return this._movePaths.shift();
  }

  nextIsJumpPoint(): boolean {
    const start = this._movePaths[0]?.[0];
    return !!start && isJump(start);
  }
}

function isJump({ x, y }: Place): boolean {
  return Global.model.jumps.isJump(x, y);
}

function distance(a: Place, b: Place): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
