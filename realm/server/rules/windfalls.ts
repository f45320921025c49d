// What a fight brings by sheer luck, with a popup: lucky boxes and lucky booms.
import { ID_BIGBOMM_ICON } from '../../../src/modules/luckyBoom/terms';
import type { Player } from '../Player';
import { chance } from './draws';
import { isOpen } from './systems';

/** Developers and stories set the factor of all odds: 0 for none. */
export const fortuneOf = (player: Player) => player.keep('fortune', () => ({ factor: 1 }));

/** Whether a windfall of those odds comes now. */
export function isLucky(player: Player, odds: number): boolean {
  if (!player.isOnline || !isOpen(player, ID_BIGBOMM_ICON)) return false;
  const { factor } = fortuneOf(player);
  return factor > 0 && chance(player.game) < odds * factor;
}
