// What the pets' rows and the realm both know of their blows.

/** The share of its owner's attack with which a pet strikes. */
export const PET_ATTACK = 0.35;

/** With all pets' freeze level together, the share of their blows that freeze. */
export const freezeRate = (level: number) => level / 10_000;
