import { type Allowance, nobleTables } from '../../../src/modules/noble/tables';
import { purchasesLeft } from '../../../src/modules/noble/terms';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** Of the shops' goods with a daily limit, by their `shopId`. */
export const boughtToday = (player: Player) =>
  player.daily('shopDay', (): Record<string, number | undefined> => ({}));

/** What his nobility still lets him buy today. */
export const buyableToday = (player: Player, of: Allowance, bought: number) =>
  purchasesLeft(rowsOf(nobleTables.NobleConfigObj)[player.data.nobleLv], of, bought);
