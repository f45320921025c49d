/*
 * Turns a tally into event points: consume counts as it is, kills only in full lots of
 * killsForOne.
 */
import { EventPoints } from '../../../content/tables/eventGifts';
import type { Tally } from '../../activities/Activity';

const { aDay, killsForOne } = EventPoints;

/** The last kill has brought a point. */
export const hasScored = ({ tally: { kills } }: { tally: Tally }) => kills % killsForOne === 0;

export const scoreOf = ({ consume, kills, logins }: Tally) =>
  consume + Math.floor(kills / killsForOne) + logins * aDay;
