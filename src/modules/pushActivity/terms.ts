/** The system of the rewards for systems still to open. */
export const ID_PUSH_ACTIVITY = 28_170;
