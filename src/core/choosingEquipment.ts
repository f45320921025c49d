// How `Global.model.props` is asked about the pieces in the bag.

/** What `isBetter` does with a piece that is better than the worn one, beside saying so. */
export const IfBetter = { NOTHING: 0, OFFER: 1, WEAR: 2 } as const;

/** Which of the pieces for a slot `getEquipByPos` picks: the one of the highest quality, phase or power. */
export const PickBy = { FIRST: 0, QUALITY: 1, PHASE: 2, POWER: 3 } as const;
