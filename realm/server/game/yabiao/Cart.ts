import { SpriteTypeEnum } from '#proto/base';
import type { Place } from '../../../../src/core/helpers/tiles';
import { SECOND } from '../../../../src/core/timeUnits';
import type { Player } from '../../Player';
import { tilesBetween } from '../../scene/places';
import type { SceneMap } from '../../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../../scene/Sprite';

/** Map pixels per second. */
const CART_SPEED = 180;
/** Tiles from its middle to whoever stands beside it. */
const ASIDE = 4;
const DEGREE = Math.PI / 180;

let lastId = 0;

/** An escort's cart on one map. Its owner's client leads it; here it follows at its own speed. */
export class Cart extends Sprite {
  readonly id = `cart${++lastId}`;
  readonly speed = CART_SPEED;
  /** Degrees, clockwise from up: where it looks. Most roads lead across the map. */
  private _direction = 90;
  /** Map pixels that it has gone on this map, but for safe areas. */
  road = 0;

  constructor(
    private readonly _owner: Player,
    private readonly _quality: number,
    readonly map: SceneMap,
    tile: Place,
    private readonly _moved: (halts: boolean) => void,
  ) {
    super();
    this.stand(map.ground.nearest(tile));
  }

  /** It heads for the end of a leg from where it stands here, however far ahead the client's cart is. */
  follow(leg: readonly Place[]) {
    const { ground, travellers } = this.map;
    const { x, y } = leg.at(-1) ?? this.tile;
    if (ground.grid.isSolid(x, y)) return;
    const goal = { x, y };
    this.path = ground.isWay([this.tile, goal]) ? [goal] : ground.route(this.tile, goal).slice(1);
    // Its owner's client is ahead of this, and must not be pulled back.
    this.map.tellWalk(
      this,
      [...travellers].find(({ player }) => player === this._owner),
    );
  }

  override advance(ms: number) {
    const isUnderWay = this.path.length > 0;
    const { x, y } = this;
    const isNews = super.advance(ms);
    if (x !== this.x || y !== this.y) this._direction = Math.atan2(this.x - x, y - this.y) / DEGREE;
    if (isUnderWay && !this.map.isSafeAt(this.tile)) this.road += (this.speed * ms) / SECOND;
    if (isUnderWay) this._moved(!this.path.length);
    return isNews;
  }

  /** Within so many tiles on either axis. */
  isAt(mapId: string, tile: Place, reach: number): boolean {
    return mapId === this.map.facts.id && tilesBetween(this.tile, tile) <= reach;
  }

  /** A tile where one stands clear of it, on the side that one sees. */
  get side(): Place {
    const { x, y } = this.tile;
    const turn = this._direction * DEGREE;
    const aside = Math.sin(turn) < 0 ? -ASIDE : ASIDE;
    const [dx, dy] = [Math.cos(turn), Math.sin(turn)].map((part) => Math.round(part * aside));
    return this.map.ground.nearest({ x: x + dx, y: y + dy });
  }

  describe(): SpriteInfo {
    return {
      type: SpriteTypeEnum.BIAOCHE,
      biaoCheData: {
        commonData: { ...this.place, id: this.id, mapId: this.map.facts.id },
        playerId: this._owner.id,
        quality: this._quality,
        MoveSpeed: this.speed,
        direction: this._direction,
      },
    };
  }
}
