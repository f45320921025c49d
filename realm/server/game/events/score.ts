import type { Tally } from '../../activities/Activity';

const KILLS_PER_POINT = 10;
const POINTS_PER_DAY = 20;

/** The last kill has brought a point. */
export const hasScored = ({ tally: { kills } }: { tally: Tally }) => kills % KILLS_PER_POINT === 0;

/** The points of an event: for each day, for kills, and one for each gold spent. */
export const scoreOf = ({ consume, kills, logins }: Tally) =>
  consume + Math.floor(kills / KILLS_PER_POINT) + logins * POINTS_PER_DAY;
