import { coolDownOf } from '../../../src/world/combat/skills/coolDownOf';
import { meanDamage } from './damage';
import type { Stats } from './Fighter';
import type { Skill } from './Skill';

/** Milliseconds that a blow takes, unless its skill is ready sooner. */
const SWING = 1000;

/** What somebody brings to a fight of two who stand and strike. */
export interface Duellist {
  hp: number;
  stats: Stats;
  /** The strongest last. */
  skills: readonly Skill[];
  /** Of his attacks: 1 as usual. */
  speed?: number;
  /** Health that comes back in a millisecond. */
  heals?: number;
}

/** Milliseconds for which one stands against the other, on average. */
export function standsFor({ hp, stats, heals = 0 }: Duellist, foe: Duellist): number {
  let [free, perMillisecond] = [1, 0];
  for (const { row, level, isOnSelf } of foe.skills.toReversed()) {
    if (isOnSelf || !level.hurtRatio || !free) continue;
    const coolDown = coolDownOf(row.cdTime, level.mod, foe.speed);
    const takes = Math.min(SWING, coolDown) + row.chantTime;
    const often = Math.min(1 / coolDown, free / takes);
    free -= often * takes;
    perMillisecond += often * meanDamage(foe.stats, stats, level.hurtRatio);
  }
  return perMillisecond > heals ? hp / (perMillisecond - heals) : Infinity;
}
