/** Seconds by which a wave of the experience dungeon is announced. */
export const WAVE_WARNING = 5;

/** Percent more experience in the experience dungeon and the trial. */
export const EXP_BONUS = { firstTopUp: 15, goldCard: 30, weeklyGift: 50 } as const;
