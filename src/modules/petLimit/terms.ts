/** Its window. The red-dot keys of the timed offers begin with this name. */
export const PET_LIMIT = 'PetLimit';

/** The systems of its tabs. */
export const ID_SKILLS_GIFT_BAG = 28_121;
export const PET_LEASE = 28_122;
export const GENIUS_LEASE = 28_123;
