/** Its window. */
export const USE_DICE = 'UseDice_roll';

/** A die that lies on it is rolled no more: that could only cost him his bonus. Others of its kind become coins. */
export const BEST_FACE = 6;
