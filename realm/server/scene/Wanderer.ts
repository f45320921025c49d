import { SpriteSexEnum, SpriteTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { runSpeed } from '../../content/models/catalogue';
import { randomName } from '../web/names';
import { propertyInfo } from '../amounts';
import type { Ground } from './Ground';
import { Sprite, type SpriteInfo } from './Sprite';

/** Milliseconds that somebody stays at a place before going to the next. */
const REST = [4000, 40_000] as const;
/** Tiles from a place: they stand around it, not in each other and not in whoever lives or arrives there. */
const AROUND = [3, 7] as const;

const oneOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/** One of the realm's own people, who go from place to place like players. */
export class Wanderer extends Sprite {
  readonly speed = runSpeed;
  private _rest = Math.random() * REST[1];
  private readonly _sex = oneOf([SpriteSexEnum.male, SpriteSexEnum.female]);
  private readonly _vocation = oneOf([1, 2, 3]);
  private readonly _lv = 1 + Math.floor(Math.random() * 40);
  private readonly _name = randomName(this._sex === SpriteSexEnum.female ? '2' : '1');

  constructor(
    readonly id: string,
    private readonly _mapId: string,
    private readonly _ground: Ground,
    /** Tiles where there is something to see. */
    private readonly _places: readonly Place[],
  ) {
    super();
    this.stand(this.nextPlace());
  }

  /** Answers whether it has set out. */
  override advance(ms: number): boolean {
    super.advance(ms);
    if (this.path.length || (this._rest -= ms) > 0) return false;
    this._rest = REST[0] + Math.random() * (REST[1] - REST[0]);
    this.path = this._ground.route(this.tile, this.nextPlace()).slice(1);
    return this.path.length > 0;
  }

  describe(): SpriteInfo {
    return {
      type: SpriteTypeEnum.PLAYER,
      playerData: {
        vocation: this._vocation,
        sex: this._sex,
        commonData: {
          ...this.place,
          id: this.id,
          mapId: this._mapId,
          name: this._name,
          lv: this._lv,
          propertyInfo: propertyInfo({
            [PropertyType.nowHp]: 200,
            [PropertyType.maxHp]: 200,
            [PropertyType.moveSpeed]: runSpeed,
            // The first weapon of each job.
            [PropertyType.avatorWeaponId]: this._vocation,
          }),
        },
      },
    };
  }

  private nextPlace(): Place {
    const { x, y } = oneOf(this._places);
    const angle = Math.random() * Math.PI * 2;
    const distance = AROUND[0] + Math.random() * (AROUND[1] - AROUND[0]);
    return this._ground.nearest({
      x: Math.round(x + Math.cos(angle) * distance),
      y: Math.round(y + Math.sin(angle) * distance),
    });
  }
}
