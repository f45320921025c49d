// What client and realm agree on.

/** In characters. */
export const LONGEST_NAME = 8;
export const RENAME_CARD = 'I0420001';

export const TIP_NO_NAME = 42001;
export const TIP_NAME_TAKEN = 42002;
export const TIP_RENAMED = 42003;
