import type { GameServer } from '../GameServer';
import { chance } from './draws';

/**
 * Splits a red packet into whole shares of at least 1 that add up to its amount; fewer if it is too small for so many.
 * Each is drawn from up to twice the mean of what is left, so the order of taking gives no advantage.
 */
export function splitPacket(game: GameServer, amount: number, count: number): number[] {
  const shares: number[] = [];
  let left = amount;
  for (let takers = Math.min(count, amount); takers > 0; takers--) {
    const spare = left - takers;
    const share = takers === 1 ? left : 1 + Math.round((chance(game) * 2 * spare) / takers);
    shares.push(share);
    left -= share;
  }
  return shares;
}
