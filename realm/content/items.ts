// Items that many features of the realm give or take. One that a single feature knows stands with that feature; the client
// asks its tables for all but a few.

export const MANA_POWDER = 'I0100004';
export const GREAT_POTION = 'I0100005';
export const GREAT_MANA = 'I0100006';

/** What forging takes. */
export const STONE = 'I0200001';
export const IRON = 'I0200002';
export const LUCK_STONE = 'I0200003';
export const STAR_STONE = 'I0200004';

export const HERB = 'I0200007';
export const BRONZE_BOX = 'I0300002';
export const GOLD_BOX = 'I0300003';
export const SKILL_PAGE = 'I0400001';
export const SKILL_BOOK = 'I0400002';

/** Holds 10,000 bound coins. */
export const COIN_BAG = 'I0102004';
export const MAGIC_CHEST = 'I2510001';
export const MAGIC_KEY = 'I2510002';
/** What pets eat, and what raises the blades. */
export const PET_FOOD = 'I2310001';
/** It calls the pet that breaks the shields of the trials' bosses. */
export const QILIN_EGG = 'I2310002';
/** It raises offices. */
export const MERIT = 'I1510001';
export const PANDA_CHARM = 'I2310003';
export const BLADE_STEEL = 'I1515003';

export const RENAME_CARD = 'I0420001';
