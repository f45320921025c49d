/** Its window. */
export const NEW_AT_RANK = 'NewAtRank';

export const AT_RANK_SYSTEM = 31_020;

/** Where its events stand. */
export const atRankPlace = { panel: 11, tab: 1 } as const;

export const TEXT_TITLES = 3673;

/** The entries of that text which name pages of other features. */
export const TitleIndex = { DAILY_SPECIAL: 10, SIEGE: 12 } as const;
