import { type Allowance, nobleTables } from '../../../src/modules/noble/tables';
import { purchasesLeft } from '../../../src/modules/noble/terms';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** Of the shops' goods with a daily limit, by their `shopId`. */
export const boughtToday = (player: Player) =>
  player.daily('shopDay', (): Record<string, number | undefined> => ({}));

export const nobilityOf = ({ data }: Player) => rowsOf(nobleTables.NobleConfigObj)[data.nobleLv];

/** What his nobility still lets him buy today. */
export const buyableToday = (player: Player, of: Allowance, bought: number) =>
  purchasesLeft(nobilityOf(player), of, bought);
