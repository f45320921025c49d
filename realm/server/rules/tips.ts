// The tips that several features of the realm tell. Those that the client shows too are in `src/core/commonWords.ts`.

/** Takes the level that is needed. */
export const TIP_VIP = 150;
export const TIP_NOT_MET = 1102;
export const TIP_LEAVE_FIRST = 20101;
/** Of an event. */
export const TIP_NOT_RUNNING = 28_100;
export const TIP_TAKEN = 28_101;
/** Of an offer that is sold once. */
export const TIP_BOUGHT = 29_000;
