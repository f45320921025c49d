// The week card and the month card, as far as other features ask for what they grant.
import { weekMonthCardTables } from '../../../src/modules/weekMonthCard/tables';
import { WeekMonthCardModel } from '../../../src/modules/weekMonthCard/WeekMonthCardModel';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** Where the login reply holds the end of each card. */
export const cardEnds = new Map<number, 'weekCardEndTime' | 'monthCardEndTime'>([
  [WeekMonthCardModel.TYPE_WEEK, 'weekCardEndTime'],
  [WeekMonthCardModel.TYPE_MONTH, 'monthCardEndTime'],
]);

/** The rows of the cards that run. */
export const cardsOf = ({ game, state }: Player) =>
  [...cardEnds]
    .filter(([, end]) => game.now() < state[end])
    .map(([id]) => rowsOf(weekMonthCardTables.tbWeekMonthCardData)[id]);
