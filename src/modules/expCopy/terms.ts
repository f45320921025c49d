/** Its windows. */
export const EXP_TRAIL_SETTLE = 'ExpTrailSettle_trail';
export const EXP_COPY_VICTORY = 'ExpTrailSettle_victory';
export const EXP_COPY_COUNT_DOWN = 'ExpCopyTrack_countDown';
export const EXP_TRAIL = 'ExpTrail';

/** Seconds by which a wave of the experience dungeon is announced. */
export const WAVE_WARNING = 5;

/** Levels that all monsters of the dungeon are worth together, beside what any monster gives. */
export const LEVELS_PER_RUN = 1;

/** Percent more experience in the experience dungeon and the trial. */
export const EXP_BONUS = { firstTopUp: 15, goldCard: 30, weeklyGift: 50 } as const;
type ExpSource = keyof typeof EXP_BONUS;

/** In percent, of all that a player has. */
export const sumOfBonuses = (has: (source: ExpSource) => boolean) =>
  Object.entries(EXP_BONUS).reduce(
    (sum, [source, percent]) => sum + (has(source as ExpSource) ? percent : 0),
    0,
  );

/** Seconds of the trial that take a point of activity. */
export const SECONDS_A_POINT = 2;

/** Its windows. */
export const ExpTrailTip = 'ExpTrail_tip';
export const ExpBuffActive = 'ExpTrail_buffs';
