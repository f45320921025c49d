/** What the guild's `checkChallengeFengmo` answers. */
export const FengmoChallenge = { OPEN: 0, FAMILY_TOO_LOW: 1, CONDITIONS_UNMET: 2, ALL_PASSED: 3 } as const;
