import { PropertyType } from '#proto/property';
import { NumberUtils } from '../../../src/core/helpers/NumberUtils';
import type { Place } from '../../../src/core/helpers/tiles';
import { propertyOf } from '../amounts';
import type { Player } from '../Player';
import { tilesBetween } from './places';
import type { SceneMap } from './SceneMap';
import { Sprite, type SpriteInfo } from './Sprite';

/** Milliseconds that somebody stays at a place before going to the next. */
const REST = [4000, 40_000] as const;
/** Tiles from a place: they stand around it, not in each other and not in whoever lives, talks or arrives there. */
const AROUND = [5, 9] as const;

/** One of the realm's own people, who go from place to place like players. */
export class Wanderer extends Sprite {
  protected override readonly isBystander = true;
  private _rest = Math.random() * REST[1];

  constructor(
    readonly resident: Player,
    private readonly _map: SceneMap,
  ) {
    super();
    this.beElsewhere();
  }

  beElsewhere() {
    this.stand(this.nextPlace());
  }

  get id() {
    return this.resident.id;
  }

  get speed() {
    return propertyOf(this.resident, PropertyType.moveSpeed);
  }

  override advance(ms: number): boolean {
    super.advance(ms);
    if (this.path.length || (this._rest -= ms) > 0) return false;
    this._rest = REST[0] + Math.random() * (REST[1] - REST[0]);
    this.path = this._map.ground.route(this.tile, this.nextPlace()).slice(1);
    return this.path.length > 0;
  }

  describe(): SpriteInfo {
    return this.describePlayer(this.resident);
  }

  private nextPlace(): Place {
    const { ground, sights } = this._map;
    const besideOne = () => {
      const { x, y } = NumberUtils.random(sights);
      const angle = Math.random() * Math.PI * 2;
      const distance = AROUND[0] + Math.random() * (AROUND[1] - AROUND[0]);
      return { x: Math.round(x + Math.cos(angle) * distance), y: Math.round(y + Math.sin(angle) * distance) };
    };
    const isAside = (place: Place) => sights.every((sight) => tilesBetween(sight, place) >= AROUND[0]);
    return ground.openPlace(besideOne, (place) => isAside(place) && this._map.hasRoom(place, this));
  }
}
