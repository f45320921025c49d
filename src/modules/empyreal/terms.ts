/** Its windows. */
export const EMPYREAL_TRACK = 'Empyreal_track';
export const EMPYREAL_SETTLE_ACCOUNTS = 'Empyreal_settle';
export const CROSS_HALL = 'CrossHall';

export const CROSS_HALL_SYSTEM = 31_030;

export const FIRST_LAYER = 'JTZZ001';

/** `kuafuStatus` of the login. */
export const IN_CROSS_EVENT = 1;

export const RankMode = { PLAYERS: 0, GUILDS: 1 } as const;

/** What death costs on a layer: its `punishModel`. */
export const Punish = { NONE: 0, MAY_FALL: 1, FALLS: 2, FALLS_TO_FIRST: 3 } as const;

export const EmpyrealTip = {
  CLOSED: 668,
  RULES: 31_030,
  EARNED_ASCENT: 31_031,
} as const;

/** The row of a place; none for 0. */
export const rewardOfPlace = <R extends { readonly rankArr: readonly number[] }>(
  rows: readonly R[],
  place: number,
) => rows.findLast(({ rankArr: [first, last] }) => first <= place && place <= last);

/** The kind of its map (`copyType` of the map table). */
export const MAP_COPY_TYPE_EMPYREAL = 20;
