// What client and realm agree on.

export const RENAME_CARD = 'I0420001';

export const TIP_NAME_TAKEN = 42002;
export const TIP_RENAMED = 42003;
