/** Its window. */
export const STRATEGY = 'Strategy';

/** The system of the advice. */
export const ID_STRATEGY = 715;
