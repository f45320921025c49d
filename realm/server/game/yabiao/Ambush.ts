import { SECOND } from '../../../../src/core/timeUnits';
import { MonsterTempVo } from '../../../../src/world/scene/MonsterTempVo';
import { sceneTables } from '../../../../src/world/scene/tables';
import { strengthOf } from '../../../content/tables/skills/strength';
import { matchFor } from '../../combat/matchFor';
import { Monster, statsOf } from '../../combat/Monster';
import { fighterOf } from '../../combat/PlayerFighter';
import type { Player } from '../../Player';
import type { Timer } from '../../rules/Clock';
import { rowsOf } from '../../tables';
import type { Cart } from './Cart';

/** The bandits of the land through which the carts go: players are nobody's prey while they keep the peace. */
const BANDIT = '20005';
/** So many come, each with parts of the health and the attack of their victim's match. */
const BAND = { count: 3, hp: 0.8, atk: 0.6 };
/** Map pixels: around the cart in which they come out, and how fast they are in a second. */
const [AROUND, SPEED] = [380, 260];
/** Milliseconds after which those who still stand make off with what they have. */
const HASTE = 24 * SECOND;

let lastId = 0;

/** He goes for who leads the cart, and for nobody else who doesn't strike him. */
export class Robber extends Monster {
  constructor(
    readonly victim: Player,
    { map, tile }: Cart,
  ) {
    super(
      `robber${++lastId}`,
      robberFor(victim),
      map,
      { tile, radius: AROUND },
      { sight: 0, leash: Infinity },
    );
  }

  override advance(ms: number): boolean {
    const { isDead, victim } = this;
    if (!isDead && victim.common.mapId === this.map.facts.id) this.foe ??= fighterOf(victim);
    return super.advance(ms);
  }
}

function robberFor(victim: Player): MonsterTempVo {
  const { lv } = victim.common;
  const { def, magicdef } = strengthOf(lv, '', false);
  const template = Object.assign(new MonsterTempVo(), rowsOf(sceneTables.monsterTemps)[BANDIT], {
    lv,
    def,
    magicdef,
    movespeed: SPEED,
  });
  const { hp, atk } = matchFor(victim, statsOf(template));
  return Object.assign(template, { hp: String(Math.round(hp * BAND.hp)), atk: Math.round(atk * BAND.atk) });
}

/** Robbers who bar a cart's way, until they are felled or gone. */
export class Ambush {
  private readonly _robbers: Robber[];
  private readonly _end: Timer;

  constructor(
    victim: Player,
    cart: Cart,
    /** How many of them have got away with their part. */
    private readonly _over: (robbers: number) => void,
  ) {
    this._robbers = Array.from({ length: BAND.count }, () => cart.map.add(new Robber(victim, cart)));
    this._end = victim.game.clock.after(HASTE, () => this.makeOff());
  }

  /** One of them has fallen, perhaps the last. */
  heed(fallen: unknown) {
    if (this._robbers.some((one) => one === fallen) && this._robbers.every(({ isDead }) => isDead))
      this.makeOff();
  }

  /** Nobody keeps them any longer. */
  makeOff() {
    this._over(this.vanish());
  }

  /** They are gone without their part: so many still stood. */
  vanish(): number {
    this._end.cancel();
    const standing = this._robbers.filter(({ isDead }) => !isDead);
    for (const one of standing) one.map.remove(one);
    return standing.length;
  }
}
