/** The pet that breaks the shields of the trials' bosses, and the link that leads to it. */
export const SHIELD_PET = 2;
export const LINK_SHIELD_PET = 207;
