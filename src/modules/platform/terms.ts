/** The system of the desktop client's gift. */
export const ID_MICRO_CLIENT = 724;
