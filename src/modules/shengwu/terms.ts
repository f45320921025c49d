/** Its window. */
export const Shengwu = 'Shengwu';

/** Holds fragments of every relic. */
export const RELIC_POUCH = 'I2316005';
