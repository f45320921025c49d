import { SpriteTypeEnum } from '#proto/base';
import type { Place } from '../../../../src/core/helpers/tiles';
import type { Player } from '../../Player';
import type { SceneMap } from '../../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../../scene/Sprite';

/** Map pixels per second. */
export const CART_SPEED = 180;
/** A leg has no more corners than this. */
const LONGEST = 100;

let lastId = 0;

/** An escort's cart on one map. Its owner's client leads it; here it takes the same way, at its own speed. */
export class Cart extends Sprite {
  readonly id = `cart${++lastId}`;
  readonly speed = CART_SPEED;

  constructor(
    private readonly _owner: Player,
    private readonly _quality: number,
    readonly map: SceneMap,
    tile: Place,
  ) {
    super();
    this.stand(map.ground.nearest(tile));
  }

  /** However far ahead a leg begins, the cart has to get there first. */
  follow(leg: readonly Place[]) {
    const { ground, travellers } = this.map;
    const isTile = ({ x, y }: Place) => Number.isInteger(x) && Number.isInteger(y);
    if (!leg.length || leg.length > LONGEST || !leg.every(isTile)) return;
    const goal = leg[leg.length - 1];
    if (ground.grid.isSolid(goal.x, goal.y)) return;
    const way = [this.tile, ...leg.slice(1).map(({ x, y }) => ({ x, y }))];
    this.path = (ground.isWay(way) ? way : ground.route(this.tile, goal)).slice(1);
    // Its owner's client is ahead of this, and must not be pulled back.
    this.map.tellWalk(
      this,
      [...travellers].find(({ player }) => player === this._owner),
    );
  }

  /** Within so many tiles on either axis. */
  isAt(mapId: string, { x, y }: Place, reach: number): boolean {
    const { tile } = this;
    return mapId === this.map.facts.id && Math.abs(tile.x - x) <= reach && Math.abs(tile.y - y) <= reach;
  }

  describe(): SpriteInfo {
    return {
      type: SpriteTypeEnum.BIAOCHE,
      biaoCheData: {
        commonData: { ...this.place, id: this.id, mapId: this.map.facts.id },
        playerId: this._owner.id,
        quality: this._quality,
        MoveSpeed: this.speed,
      },
    };
  }
}
