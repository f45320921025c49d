/** Its window. The red-dot keys of the timed offers begin with this name. */
export const PET_LIMIT = 'PetLimit';

/** The systems of its tabs. */
export const ID_SKILLS_GIFT_BAG = 28_121;
export const PET_LEASE = 28_122;
export const GENIUS_LEASE = 28_123;

/** The keys of the two leases in the top-up table. */
export const PET_LEASE_KEY = 'e_PetLease-1';
export const GENIUS_LEASE_KEY = 'e_ActivityDraw-lwzl02,lwzl01_2';

/** The model of the pet that is leased. */
export const LEASED_PET = 'huoban_xiaolanlan';

/** Its row in the table of pets. */
export const LEASED_PET_ROW = 28_101;
