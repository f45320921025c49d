/** Its window. */
export const USE_DICE = 'UseDice_roll';
