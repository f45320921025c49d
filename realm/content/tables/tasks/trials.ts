export const TOP_VIP_LEVEL = 10;
/** The trials of a level bring just the points that it needs. */
export const POINTS_PER_LEVEL = 100;
export const TRIALS_PER_LEVEL = 4;

/** The ids of the trial tasks that lead to a VIP level. */
export const trialsOf = (lv: number) =>
  Array.from({ length: lv && TRIALS_PER_LEVEL }, (_, i) => `LL${lv * 10 + i + 1}`);
