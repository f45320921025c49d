// What client and realm agree on.

/** The window before a trial. */
export const CopyReady = 'GameMain_copyReady';

/** The only row of the guild bosses that counts. */
export const FAMILY_BOSS = 1;

export const InspireKind = { COINS: 0, GOLD: 1 } as const;

/** Of the row for the n-th purchase of a kind. */
export const inspireKey = (kind: number, count: number) => `${kind}_${count}`;

export const inspiredAttribute = ({ rewardMagic }: { rewardMagic: string }) => rewardMagic.split(';')[1];

export const FamilyActiveTip = {
  BOSS_RULES: 19_130,
  BOSS_DEAD: 19_131,
  BOSS_WON: 19_132,
  FULLY_INSPIRED: 19_133,
  FAMILY_TOO_LOW: 19_134,
  ALL_PASSED: 19_135,
  INSPIRE: 19_136,
  BOSS_ESCAPED: 19_137,
  BEGINS_ANEW: 19_138,
} as const;

/** What `checkChallengeFengmo` answers. */
export const FengmoChallenge = { OPEN: 0, FAMILY_TOO_LOW: 1, CONDITIONS_UNMET: 2, ALL_PASSED: 3 } as const;

/** The window of a layer's result. */
export const FAMILY_FENGMO_RESULT = 'Family_fengmoResult';
