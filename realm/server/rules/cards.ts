// What the cards share that run for some days, and what other features ask of the week card and the month card.
import { weekMonthCardTables } from '../../../src/modules/weekMonthCard/tables';
import { WeekMonthCardModel } from '../../../src/modules/weekMonthCard/WeekMonthCardModel';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import type { Deed } from './deeds';

/** Where the login reply holds the end of each card. */
export const cardEnds = new Map<number, 'weekCardEndTime' | 'monthCardEndTime'>([
  [WeekMonthCardModel.TYPE_WEEK, 'weekCardEndTime'],
  [WeekMonthCardModel.TYPE_MONTH, 'monthCardEndTime'],
]);

/** The rows of the cards that run. */
export const cardsOf = ({ game, state }: Player, at = game.now()) =>
  [...cardEnds]
    .filter(([, end]) => at < state[end])
    .map(([id]) => rowsOf(weekMonthCardTables.tbWeekMonthCardData)[id]);

/** For `happened`: what a card gives ends with it. `name` is that of the kind of card. */
export function awaitEnds(
  player: Player,
  { kind }: Deed,
  name: string,
  ends: readonly (number | undefined)[],
) {
  if (kind !== 'login' && kind !== 'card') return;
  for (const [i, end = 0] of ends.entries())
    if (end > player.game.now()) player.setAlarm(`${name} ${i}`, end);
}
