// What client, rows and realm agree on about timed events.

/** Events that the code knows by their id. */
export const MainId = {
  FIRST_TOP_UP: 'kfhd19',
  LOGIN: 'kfhd1',
  CONSUME: 'xqth01',
  CHARGE: 'xqth03',
  PET_LEASE: 'lwzl01',
  GENIUS_LEASE: 'lwzl02',
  DAILY_SPECIAL: 'cjhd100',
  FIRST_SIEGE: 'kfhd108',
  SECOND_SIEGE: 'kfhd110',
  MERGE_CHARGE: 'hfhd007',
  MERGE_TREASURE: 'hfhd010',
  MERGE_RANK: 'hfhd014',
  CARNIVAL_CHARGE: 'khqd014',
  CARNIVAL_GODDESS: 'khqd009',
} as const;

/** The `completeCondition` of the daily special's row. */
export const DAILY_SPECIAL = 'everydayShopActivity';
/** The `listType` of the siege's rows. */
export const SIEGE_LIST_TYPE = 2;

/** With "-" and the id of a pack, the key of its row in the top-up table. */
export const SKILLS_GIFT_BAG_BUY = 'e_SkillsGiftBagBuy';
export const GiftPack = { SKILLS: 1, WEAPON: 7 } as const;

/** The keys of the two leases in the top-up table. */
export const PET_LEASE_KEY = 'e_PetLease-1';
export const GENIUS_LEASE_KEY = 'e_ActivityDraw-lwzl02,lwzl01_2';
/** The model of the pet that is leased. */
export const LEASED_PET = 'huoban_xiaolanlan';
/** Its row in the table of pets. */
export const LEASED_PET_ROW = 28_101;
