import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { propertyOf } from '../amounts';
import type { Player } from '../Player';
import type { Ground } from './Ground';
import { isTile } from './places';
import type { SceneMap } from './SceneMap';
import { Sprite, type SpriteInfo } from './Sprite';

/** How many tiles the client may be ahead of what its speed allows: what a slow connection delivers late. */
export const AHEAD = 10;
/** A path has no more corners than this. */
const LONGEST = 500;

/** A player on the map. */
export class Traveller extends Sprite {
  /** Whom the client shows. */
  readonly seen = new Set<Sprite>();
  /** The client has its map and wants to be told. */
  isReady = false;
  /** From when the client first had this map, he can be hurt: also while it loads the page anew, or is not there. */
  hasArrived = false;

  constructor(
    readonly player: Player,
    public map: SceneMap,
  ) {
    super();
  }

  get id() {
    return this.player.id;
  }

  get mapId() {
    return this.player.common.mapId;
  }

  get speed() {
    return propertyOf(this.player, PropertyType.moveSpeed);
  }

  /** His client has had this map, and is not there; or it loads the page anew. */
  get isLost(): boolean {
    return !this.player.isOnline || (this.hasArrived && !this.isReady);
  }

  /**
   * Takes over a piece of the client's walk, which begins where the client stands: somewhere on the way that is still
   * to go, or a little beside it. False for a walk that nobody can make.
   */
  follow(piece: readonly Place[], ground: Ground): boolean {
    const [start] = piece;
    if (!start || piece.length > LONGEST || !piece.every(isTile)) return false;
    const way = this.wayTo(start, ground);
    if (!way || !ground.isWay(piece)) return false;
    this.path = [...way, ...piece.slice(1)];
    return true;
  }

  /** Whether the client can be at a tile by now. */
  mayBeAt(tile: Place, ground: Ground): boolean {
    return !!this.wayTo(tile, ground);
  }

  /** What is left until the start of the next piece; nothing when that is further than the client can be ahead. */
  private wayTo(start: Place, ground: Ground): Place[] | undefined {
    const { tile, path } = this;
    const last = path.at(-1);
    let way = path;
    // The client has turned off, or stood still.
    if (!last || last.x !== start.x || last.y !== start.y) {
      if (distance(tile, start) > AHEAD) return undefined;
      way = ground.isWay([tile, start]) ? [start] : ground.route(tile, start).slice(1);
      // Near, but beyond a stream or a cliff.
      if (!way.length) return undefined;
    }
    const length = way.reduce((sum, at, i) => sum + distance(way[i - 1] ?? tile, at), 0);
    return length > AHEAD ? undefined : way;
  }

  describe(): SpriteInfo {
    return this.describePlayer(this.player);
  }
}

function distance(a: Place, b: Place) {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
