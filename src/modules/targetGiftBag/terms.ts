/** Its window. */
export const TargetGiftBag = 'TargetGiftBag';

/** The system of the packs that a new level brings. */
export const ID_TargetGiftBag = 29_121;
