/*
 * Moves a monster about at random inside a flattened circle around its home. The constructor puts
 * it on an open tile there; afterwards each `advance` lets the base class walk the path, and once
 * that is empty counts down a rest and picks the next goal. Home and radius are map pixels, while
 * places and paths are tiles.
 */
import { SpriteTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import type { MonsterTempVo } from '../../../src/core/tables/MonsterTempVo';
import { MapConst } from '../../../src/world/map/MapConst';
import { propertyInfo } from '../amounts';
import type { Ground } from './Ground';
import { Sprite, type SpriteInfo } from './Sprite';

/** Milliseconds between two strolls. */
const REST = [2000, 9000] as const;
/** The ground is seen from above at an angle: up and down it is shorter. */
const FORESHORTEN = 0.7;
/** Of its full speed. */
const STROLL = 0.7;

/** A monster that strolls about its own ground. */
export class Roamer extends Sprite {
  /**
   * Anything from 0 to 9 seconds, so that monsters made together don't all set off together.
   */
  private _rest = Math.random() * REST[1];

  constructor(
    readonly id: string,
    readonly template: MonsterTempVo,
    private readonly _mapId: string,
    private readonly _ground: Ground,
    /** Map pixels. */
    private readonly _home: Place,
    private readonly _radius: number,
  ) {
    super();
    this.stand(_ground.openPlace(() => this.somewhere()));
  }

  get speed() {
    return this.template.movespeed * STROLL;
  }

  override advance(ms: number): boolean {
    super.advance(ms);
    // The rest runs only while there is no path: `||` skips the subtraction during a walk.
    if (this.path.length || (this._rest -= ms) > 0) return false;
    this._rest = REST[0] + Math.random() * (REST[1] - REST[0]);
    const goal = this._ground.openPlace(() => this.somewhere());
    // The rest is already drawn anew, so a goal behind an obstacle costs another 2 to 9 seconds
    // and isn't retried at every step.
    if (!this._ground.isWay([this.tile, goal])) return false;
    this.path = [goal];
    return true;
  }

  describe(): SpriteInfo {
    const { id, name, lv, hp } = this.template;
    return {
      type: SpriteTypeEnum.MONSTER,
      monsterData: {
        templateId: id,
        direction: Math.floor(Math.random() * 8),
        commonData: {
          ...this.place,
          id: this.id,
          mapId: this._mapId,
          name,
          lv,
          propertyInfo: propertyInfo({
            [PropertyType.nowHp]: Number(hp),
            [PropertyType.maxHp]: Number(hp),
            [PropertyType.moveSpeed]: this.speed,
          }),
        },
      },
    };
  }

  private somewhere(): Place {
    const angle = Math.random() * Math.PI * 2;
    // The root spreads places evenly over the area; without it they would crowd round the home. A
    // draw of 0.25 gives half the radius, which encloses a quarter of the area.
    const distance = Math.sqrt(Math.random()) * this._radius;
    return {
      x: Math.floor((this._home.x + Math.cos(angle) * distance) / MapConst.TILE_SIZE),
      y: Math.floor((this._home.y + Math.sin(angle) * distance * FORESHORTEN) / MapConst.TILE_SIZE),
    };
  }
}
