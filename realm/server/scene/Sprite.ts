import { clone, create, type MessageInitShape } from '@bufbuild/protobuf';
import { SpritePointSchema, SpriteTypeEnum } from '#proto/base';
import { PlayerDataSchema, type SpriteDataSchema } from '#proto/common';
import type { Place } from '../../../src/core/helpers/tiles';
import { FRIEND_GROUP } from '../../../src/world/entity/spares';
import { MapConst } from '../../../src/world/map/MapConst';
import type { Player } from '../Player';
import type { Traveller } from './Traveller';

const { TILE_SIZE } = MapConst;
const middle = (tile: number) => (tile + 0.5) * TILE_SIZE;

export type SpriteInfo = MessageInitShape<typeof SpriteDataSchema>;

/** Somebody on a map. It walks straight from the middle of one tile to that of the next, as the clients show it. */
export abstract class Sprite {
  /** Map pixels. */
  x = 0;
  y = 0;
  /** Tiles still to reach. */
  path: Place[] = [];
  /** He looks like a player, but no player can strike him, and the clients don't try. */
  protected readonly isBystander: boolean = false;

  abstract readonly id: string;
  /** Map pixels per second. */
  abstract readonly speed: number;
  /** What a client is told that comes to see it. */
  abstract describe(viewer: Traveller): SpriteInfo;

  /** Where it stands. */
  get tile(): Place {
    return { x: Math.trunc(this.x / TILE_SIZE), y: Math.trunc(this.y / TILE_SIZE) };
  }

  stand({ x, y }: Place) {
    this.x = middle(x);
    this.y = middle(y);
    this.path = [];
  }

  /** Some things only those see who look for them. */
  isThereFor(_player: Player): boolean {
    return true;
  }

  /** The walk as the clients want it: from the tile that it stands on. */
  get walk(): Place[] {
    return this.path.length ? [this.tile, ...this.path] : [];
  }

  /** Answers whether it has set out on a new way, of which those who see it must be told. */
  advance(ms: number): boolean {
    for (let left = (this.speed * ms) / 1000; left > 0 && this.path.length;) {
      const [goal] = this.path;
      const dx = middle(goal.x) - this.x;
      const dy = middle(goal.y) - this.y;
      const distance = Math.hypot(dx, dy);
      if (distance > left) {
        this.x += (dx / distance) * left;
        this.y += (dy / distance) * left;
      } else {
        this.x += dx;
        this.y += dy;
        this.path.shift();
      }
      left -= distance;
    }
    return false;
  }

  /** A character as others see him, where this sprite is. */
  protected describePlayer({ data }: Player): SpriteInfo {
    const playerData = clone(PlayerDataSchema, data);
    Object.assign(playerData.commonData!, this.place, this.isBystander && { group: FRIEND_GROUP });
    return { type: SpriteTypeEnum.PLAYER, playerData };
  }

  /** Where it stands and goes, for its common data. */
  protected get place() {
    const [point, ...turningPoints] = [this.tile, ...this.walk].map((tile) =>
      create(SpritePointSchema, tile),
    );
    return { point, turningPoints };
  }
}
