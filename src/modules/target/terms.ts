/** The system of the targets. */
export const ID_TARGET_SYSTEM = 175;
