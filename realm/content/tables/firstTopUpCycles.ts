/** The first cycle begins and ends with a pet. */
export const petDays = [1, 7];

/** Who has one of its pets already is in a cycle that brings something else for it. `owned` lists those days. */
export const cycleWithout = (period: number, owned: readonly number[]) =>
  period + 10 * petDays.reduce((sum, day, i) => sum + (owned.includes(day) ? 2 ** i : 0), 0);
