import { SpriteTypeEnum } from '#proto/base';
import type { Place } from '../../../src/core/helpers/tiles';
import { ADD_BLOCK } from '../../../src/world/combat/trap/TRAP_CONFIG';
import type { TrapPropertyProxy } from '../../../src/world/combat/trap/TrapPropertyProxy';
import { tilesTowards } from '../scene/places';
import type { SceneMap } from '../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../scene/Sprite';
import type { Traveller } from '../scene/Traveller';
import type { Fighter } from './Fighter';

let lastId = 0;

/** What a skill has left on the ground. It strikes so many times, and goes with its last blow. */
export class Trap extends Sprite {
  readonly id = `t${++lastId}`;
  readonly speed = 0;
  readonly map: SceneMap;
  blowsLeft: number;
  strikesAt: number;
  /** Degrees: 0 is to the right, then downwards. */
  direction = 0;
  /** Whom it may strike now, wherever on its map they are. */
  foes: readonly Fighter[] = [];
  /** The ids of those whom its ring stops, as their clients know: its foes, but for who stands on the ring. */
  barred: ReadonlySet<string> = new Set();

  constructor(
    readonly kind: TrapPropertyProxy,
    readonly owner: Fighter,
    readonly skillId: string,
    /** Whom its owner had selected. */
    readonly chosenId?: string,
    /** By how much its owner's skill branches strengthen it. */
    readonly power = 1,
  ) {
    super();
    this.map = owner.map;
    this.blowsLeft = kind.hitCount ?? 1;
    this.strikesAt = this.map.game.now() + (kind.hitDelay ?? 0);
  }

  /** −1 inside its ring, 0 on it, 1 outside. */
  sideOf({ x, y }: Place): number {
    const { tile } = this;
    return Math.sign(Math.max(Math.abs(x - tile.x), Math.abs(y - tile.y)) - this.kind.ring);
  }

  get hasRing(): boolean {
    return this.kind.row.onAddMagicPro === ADD_BLOCK;
  }

  describe(viewer: Traveller): SpriteInfo {
    const { id, direction, owner, kind, map } = this;
    const commonData = { ...this.place, id, mapId: map.facts.id, group: owner.group };
    return {
      type: SpriteTypeEnum.TRAP,
      trapData: {
        id,
        templateId: kind.row.id,
        direction,
        ownerId: owner.id,
        commonData,
        passable: !this.barred.has(viewer.id),
      },
    };
  }
}

/**
 * As much of somebody's way as can be walked before the ring of a trap; the same list if nothing is in the way. Who stands on a
 * ring may leave it to either side.
 */
export function beforeTraps(one: Sprite & { readonly map: SceneMap }, path: Place[]): Place[] {
  const { id, map, tile: from } = one;
  const walls = [...map.sprites.values()].filter(
    (trap): trap is Trap => trap instanceof Trap && trap.barred.has(id) && !!trap.sideOf(from),
  );
  if (!walls.length) return path;
  const isBeyond = (tile: Place) => walls.some((trap) => trap.sideOf(tile) !== trap.sideOf(from));
  for (const [leg, to] of path.entries()) {
    const start = path[leg - 1] ?? from;
    const tiles = tilesTowards(start, to);
    const blocked = tiles.findIndex(isBeyond);
    if (blocked === 0) return path.slice(0, leg);
    if (blocked > 0) return [...path.slice(0, leg), tiles[blocked - 1]];
  }
  return path;
}
