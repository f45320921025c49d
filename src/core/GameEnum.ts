/**
 * Numbers that the data tables and the code share: links, system ids, map types and the like. A feature adds
 * the ones it names.
 */
export const GameEnum = {
  /** Kinds of a skill. */
  SKILL_TYPE_FORWARDLY: 1,
  /** Who casts: the jobs of characters (as in the schema) and the pet. */
  JOB_TYPE_ZHANSHI: 1,
  JOB_TYPE_FASHI: 2,
  JOB_TYPE_DAOSHI: 3,
  JOB_TYPE_PET: 100,

  /** Map types from here on are dungeons. */
  MAP_TYPE_COPY: 1,

  /** Grades of a trial. */
  TRIAL_CONDITION_A: 1,
  TRIAL_CONDITION_S: 2,

  /** `DateUtils.gettimer` counts to a moment, not to an open-server day. */
  EQUIP_USERTIMER_TYPE: 0,

  /** Links (table "Link_1"). */
  LINK_ID_TOP_UP: 1,
  LINK_ID_YEWAI_BOSS: 2,

  /** Platform activities (ids of the platform table). */
  VZ_YELLOW_ENUM: 1,
  VZ_BLUE_ENUM: 2,

  /** Red dots that go out once the player has looked. */
  ONCE_HONGDIAN: 1,

  /** Rows of a tree: groups, and what they hold. */
  UITREE_TYPE_MAIN: 1,
  UITREE_TYPE_SUB: 2,
} as const;
