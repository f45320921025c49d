// The runes' ids, for all that gives them.
export const RUNE_KINDS = 10;
export const RUNE_QUALITIES = 5;

/** What runes are raised with, and resolved into. */
export const RUNE_ESSENCE = 'I38020010';

/** Both count from 1. */
export const runeId = (kind: number, quality: number) => `I3801${String(kind).padStart(2, '0')}${quality}`;
