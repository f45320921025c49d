import type { Place } from '../../../src/core/helpers/tiles';
import type { Player } from '../Player';
import { isTile } from '../scene/places';
import type { SceneMap } from '../scene/SceneMap';
import { Sprite } from '../scene/Sprite';
import type { Traveller } from '../scene/Traveller';

/** A leg has no more corners than this. */
const LONGEST = 100;

let lastId = 0;

/** Who goes with a player. His client moves it; the realm follows at the companion's speed. It lives for one map. */
export abstract class Companion extends Sprite {
  readonly id: string = `c${++lastId}`;
  readonly player: Player;
  readonly map: SceneMap;
  /** Its own speed, which clients are told when it appears. */
  abstract readonly pace: number;

  /** `_heel`: tiles from its owner at which it appears. */
  constructor(
    protected readonly owner: Traveller,
    private readonly _heel: Place,
  ) {
    super();
    this.player = owner.player;
    this.map = owner.map;
    this.comeToHeel();
  }

  /** It keeps up with an owner who mounts later, here as on the clients. */
  get speed() {
    return Math.max(this.pace, this.owner.speed);
  }

  comeToHeel() {
    this.stand(this.map.ground.aside(this.owner.tile, this._heel));
  }

  /** Takes over a leg that the client has begun, unless nobody could go it. */
  follow(leg: readonly Place[]) {
    if (!leg.length || leg.length > LONGEST || !leg.every(isTile) || !this.canGo(leg)) return;
    this.path = leg.map(({ x, y }) => ({ x, y }));
    // Its owner's client is ahead of this, and must not be pulled back.
    this.map.tellWalk(this, this.owner);
  }

  protected abstract canGo(leg: readonly Place[]): boolean;

  protected get commonData() {
    return { ...this.place, id: this.id, mapId: this.map.facts.id };
  }
}
