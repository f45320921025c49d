import type { Player } from '../Player';
import { meanDamage } from './damage';
import type { Stats } from './Fighter';
import { fighterOf } from './PlayerFighter';

/** So many of the player's plain blows fell him, and each of his takes so much of the player's life. */
const BLOWS = 14;
const BITE = 0.04;

/**
 * The health and the attack of a match for a player, however well that one is armed; `own` are his other stats. `share` makes
 * a stronger or a weaker one.
 */
export function matchFor(player: Player, own: Stats, share = 1) {
  const fighter = fighterOf(player);
  const stats = fighter.statsAgainst({});
  return {
    hp: meanDamage(stats, own, 100) * BLOWS * share,
    atk: stats.maxDefense + fighter.maxHp * BITE * share,
  };
}
