// What client and realm agree on.

export const RENAME_CARD = 'I0420001';
