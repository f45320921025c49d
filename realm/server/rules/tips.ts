// The tips that several features of the realm tell. Those that the client shows too are in `src/core/commonWords.ts`.

/** Takes the level that is needed. */
export const TIP_VIP = 150;
export const TIP_NOT_MET = 1102;
export const TIP_INVALID = 1103;
export const TIP_COPY_OVER = 20201;
/** Of a run that has been lost to the clock, and shows no result. */
export const TIP_TIME_UP = 21_208;
/** Of entries, challenges or what they would bring. */
export const TIP_TOO_FEW_LEFT = 603;
/** Of a boss that has fallen. */
export const TIP_NOT_BACK = 21_101;
export const TIP_NOT_FOR_SALE = 903;
/** Of an event. */
export const TIP_NOT_RUNNING = 28_100;
export const TIP_TAKEN = 28_101;
/** Of an offer that is sold once, or no longer. */
export const TIP_BOUGHT = 29_000;
/** Of a player or a guild. */
export const TIP_NO_NAME = 42_001;
export const TIP_NAME_TAKEN = 42_002;
export const TIP_RENAMED = 42_003;
