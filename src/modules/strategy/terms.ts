/** The system of the advice. */
export const ID_STRATEGY = 715;
