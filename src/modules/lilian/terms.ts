/** The system of the trials that raise the VIP level. */
export const ID_LIlian = 174;
