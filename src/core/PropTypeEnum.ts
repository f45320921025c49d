/** Kinds of items (`subType` of `ItemVo`) that the code treats apart. */
export const PropTypeEnum = {
  GOLD: 3,
  SKILL_SECRET: 6,
  /** Adds bag cells. */
  WAREHOURSE: 20,
  TREASURE_MAP: 21,
  WING_DRUGS: 22,
  /** Impeaches the leader of a guild. */
  FAMILY_ACCUSE: 23,
  REWARDCARD: 24,
  /** Raises a gold-body set. */
  JINSHEN_STONE: 25,
  CHANG_ROLENAME: 26,
  CHANG_FAMILYNAME: 27,
  /** Raises an attribute for good, up to a number that grows with the level. */
  FORTIFIER: 510,
} as const;
