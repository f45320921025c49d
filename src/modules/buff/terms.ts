/** The system of the world level. */
export const ID_WORLDLEVEL = 259;
