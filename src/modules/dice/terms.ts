/** Its window. */
export const USE_DICE = 'UseDice_roll';

/** Of a die. */
export const BEST_FACE = 6;
