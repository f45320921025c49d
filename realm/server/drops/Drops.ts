import { SC301_BroadcastDropItemSchema, SC302_InitDropItemsSchema } from '#proto/common';
import { SC306_RemoveDropItemSchema, SC324_ChangePermissionSchema } from '#proto/item';
import type { Place } from '../../../src/core/helpers/tiles';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import type { SceneMap } from '../scene/SceneMap';

/** Milliseconds for which a drop is its owner's alone, and for which it lies. */
const OWNED = 30_000;
const LASTS = 120_000;

/** Tiles between two drops, so that their names stay apart; and the rings of them around a corpse. */
const SPACING = { x: 3, y: 2 };
const RINGS = 4;
const Kind = { ITEM: 1, EQUIPMENT: 2 } as const;

/** A heap of one item; money is the item that stands for it. */
export interface Loot {
  readonly itemId: string;
  readonly count: number;
}

export interface Drop extends Loot {
  readonly id: string;
  readonly tile: Place;
  /** Nobody's, once his time is up. */
  owner: Player | undefined;
}

/** Offsets from a corpse, the nearest first. */
const places = Array.from({ length: (2 * RINGS + 1) ** 2 }, (_, i) => ({
  x: ((i % (2 * RINGS + 1)) - RINGS) * SPACING.x,
  y: (Math.floor(i / (2 * RINGS + 1)) - RINGS) * SPACING.y,
})).sort((a, b) => Math.hypot(a.x, a.y * 1.4) - Math.hypot(b.x, b.y * 1.4));

let lastId = 0;

/** What lies on one map. All who are there see all of it. */
export class Drops {
  private readonly _lying = new Map<string, Drop>();

  constructor(private readonly _map: SceneMap) {}

  get all(): Drop[] {
    return [...this._lying.values()];
  }

  get(id: string): Drop | undefined {
    return this._lying.get(id);
  }

  /** Those who have built the map; the others get the whole list when they have. */
  private get viewers(): Player[] {
    return [...this._map.travellers].filter(({ isReady }) => isReady).map(({ player }) => player);
  }

  /** Lets loot fall around a tile. Without an owner it is anybody's. */
  scatter(loot: readonly Loot[], around: Place, owner?: Player): Drop[] {
    if (!loot.length) return [];
    const drops = loot.map((heap) => {
      const drop = { ...heap, id: `d${++lastId}`, tile: this.freeTile(around), owner };
      this._lying.set(drop.id, drop);
      return drop;
    });
    const { facts, game } = this._map;
    for (const player of this.viewers) {
      const item = drops.map((drop) => describe(drop, player));
      player.send(SC301_BroadcastDropItemSchema, { mapId: facts.id, item, pickup: item[0].pickup });
    }
    game.clock.after(OWNED, () => drops.forEach((drop) => this.free(drop)));
    game.clock.after(LASTS, () => drops.forEach((drop) => this.remove(drop)));
    return drops;
  }

  showTo(player: Player) {
    const item = this.all.map((drop) => describe(drop, player));
    player.send(SC302_InitDropItemsSchema, { mapId: this._map.facts.id, item });
  }

  remove({ id }: Drop) {
    if (!this._lying.delete(id)) return;
    for (const player of this.viewers) player.send(SC306_RemoveDropItemSchema, { id });
  }

  private free(drop: Drop) {
    const { id, owner } = drop;
    if (!owner || !this._lying.has(id)) return;
    drop.owner = undefined;
    for (const player of this.viewers)
      if (player !== owner) player.send(SC324_ChangePermissionSchema, { id });
  }

  /** In full view, with a straight way from the corpse, and clear of the others. In a crush they lie on each other. */
  private freeTile(around: Place): Place {
    const { ground } = this._map;
    const { all } = this;
    const centre = ground.nearest(around);
    const isFree = ({ x, y }: Place) =>
      all.every(({ tile }) => Math.abs(tile.x - x) >= SPACING.x || Math.abs(tile.y - y) >= SPACING.y) &&
      !ground.grid.isTransparent(x, y) &&
      ground.isWay([centre, { x, y }]);
    return places.map(({ x, y }) => ({ x: centre.x + x, y: centre.y + y })).find(isFree) ?? centre;
  }
}

export const mayTake = (player: Player, { owner }: Drop) => !owner || owner.id === player.id;

function describe(drop: Drop, viewer: Player) {
  const { id, itemId, count, tile } = drop;
  const type = itemId.startsWith('E') ? Kind.EQUIPMENT : Kind.ITEM;
  return { id, itemId, count, type, endPoint: tile, pickup: mayTake(viewer, drop) };
}

export const dropsOn = onePer((map: SceneMap) => new Drops(map));
