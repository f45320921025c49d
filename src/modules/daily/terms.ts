/** The system of the daily window. */
export const ID_DAILY = 220;
