import type { Fighter } from '../../combat/Fighter';
import { enemiesOf } from '../../combat/relations';
import { ResidentFighter, type ResidentOptions } from '../../combat/ResidentFighter';
import type { Player } from '../../Player';
import { groundDistance } from '../../scene/places';
import type { SceneMap } from '../../scene/SceneMap';

/** Map pixels over the ground within which he goes for an enemy. */
const SIGHT = 750;

interface Orders extends ResidentOptions {
  /** Wherever an enemy stands on the map, he goes for him. */
  storms: boolean;
}

/** He fights for his guild in the siege. */
export class Combatant extends ResidentFighter {
  constructor(
    resident: Player,
    map: SceneMap,
    post: readonly [x: number, y: number],
    level: number,
    private readonly _orders: Orders,
  ) {
    super(resident, map, post, level, _orders);
  }

  get guildId() {
    return this.resident.common.familyId;
  }

  override advance(ms: number): boolean {
    if (!this.isDead && !this.isReturning) this.foe ??= this.nextOpponent();
    return super.advance(ms);
  }

  /** Each takes on somebody of his own, as long as there are enough; of equals, the nearest. */
  private nextOpponent() {
    const others = [...this.map.sprites.values()].filter((one) => one instanceof Combatant);
    const rank = (enemy: Fighter) => ({
      enemy,
      rivals: others.filter(({ foe, isDead }) => foe === enemy && !isDead).length,
      distance: groundDistance(this, enemy.sprite),
    });
    return enemiesOf(this)
      .map(rank)
      .filter(({ distance }) => this._orders.storms || distance <= SIGHT)
      .sort((a, b) => a.rivals - b.rivals || a.distance - b.distance)[0]?.enemy;
  }
}
