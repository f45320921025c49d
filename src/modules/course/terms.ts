/** The system of the careers. */
export const ID_COURSE = 173;
