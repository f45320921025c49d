// What the rows, the maps and the realm share of treasure maps and of the people in the town's square.

export const TREASURE_MAP_SYSTEM = 21_200;

/** The people. Each has a link of his own number that leads to him. */
export const people = {
  treasurer: 21_201,
  courier: 21_202,
  bubbleHost: 21_203,
  trader: 21_204,
  healer: 21_205,
  fireKeeper: 21_206,
} as const;

export const fieldLinks = {
  treasure: 588,
  bubbles: people.bubbleHost,
  // Those that open a window.
  treasureWindow: 21_211,
  unrolling: 21_210,
  healing: 21_215,
  fires: 21_216,
} as const;

/** Rows of the NPCs' entries. */
export const entries = { transfer: 1, bubbles: 2, exchange: 3 } as const;

export const COMMON_TREASURE_MAP = 'I0600001';
export const ADVENCED_TREASURE_MAP = 'I0600002';
/** It is sold in the mall, and its use doesn't count. */
export const SUPPER_TREASURE_MAP = 'I0600003';

export const BUBBLE_MAP = '21210';
export const FIRE_SEED = 'I2120001';

const tiers = [35, 60, 90, 140, 220, 350];

/** One for each band of levels. */
export const chambers = tiers.map((level, i) => ({ mapId: String(21_221 + i), level }));
export const FIRE_GROUND = { mapId: '21230', bossId: '2123001', level: 48 } as const;

/** By `type` of a treasure map, from 1: the chance of a chamber. */
export const chamberChances = [0, 0.1, 0.25, 1];
