import { SpriteTypeEnum } from '#proto/base';
import type { Place } from '../../../src/core/helpers/tiles';
import { spares } from '../../../src/world/combat/targets/spares';
import { ADD_BLOCK } from '../../../src/world/combat/trap/TRAP_CONFIG';
import type { TrapPropertyProxy } from '../../../src/world/combat/trap/TrapPropertyProxy';
import type { Player } from '../Player';
import { tilesTowards } from '../scene/places';
import type { SceneMap } from '../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../scene/Sprite';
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

  constructor(
    readonly kind: TrapPropertyProxy,
    readonly owner: Fighter,
    readonly skillId: string,
    /** Of the cast that has laid it. */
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

  describe(): SpriteInfo {
    const { id, direction, owner, kind, map } = this;
    const commonData = { ...this.place, id, mapId: map.facts.id, group: owner.group };
    return {
      type: SpriteTypeEnum.TRAP,
      trapData: { id, templateId: kind.row.id, direction, ownerId: owner.id, commonData },
    };
  }
}

const isFree = (owner: Player, player: Player) => player === owner || spares(owner.data, player.data);

/**
 * As much of a way from a tile as can be walked before the ring of a trap; the same list if nothing is in the way.
 * Who stands on a ring may leave it to either side. That of a player bars only whom he may strike: else he would lock himself and
 * his friends in with their foe.
 */
export function beforeTraps(map: SceneMap, from: Place, path: Place[], player?: Player): Place[] {
  const walls = [...map.sprites.values()].filter(
    (one): one is Trap =>
      one instanceof Trap &&
      one.kind.row.onAddMagicPro === ADD_BLOCK &&
      !!one.sideOf(from) &&
      !(player && one.owner.player && isFree(one.owner.player, player)),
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
