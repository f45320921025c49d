/** What a request of the turntable asks for. */
export const TurnplateOpt = { SPIN: 0, SHOWN: 1 } as const;

/** A sector's entry is its multiplier and its weight: "1.5#20". */
export const SECTORS = 8;

export const Tip = { ALL_SPUN: 33, TOP_UP_MORE: 461, SHORT: 462, NO_SPIN: 540, STAKE: 51_132 } as const;
