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
  CARNIVAL_PROGRESS: 'khqd012',
} as const;

/** What has a price is bought; the rest is earned. `conditions` is the column `completeCondition`. */
export const hasPrice = (conditions: string) =>
  conditions.split(';').some((kind) => kind.startsWith('consum'));

/** With "-" and the id of a pack, the key of its row in the top-up table. */
export const SKILLS_GIFT_BAG_BUY = 'e_SkillsGiftBagBuy';
export const GiftPack = { SKILLS: 1, WEAPON: 7 } as const;
