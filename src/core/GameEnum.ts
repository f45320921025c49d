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

  /** Kinds of maps (`copyType` of the map table): a field, and the dungeons. */
  MAP_COPY_TYPE_NORMAL: 0,
  MAP_COPY_TYPE_PRIVATE: 1,
  MAP_COPY_TYPE_ARENA: 2,
  MAP_COPY_TYPE_GOLD_GOD: 3,
  MAP_COPY_TYPE_SHOBAK: 4,
  MAP_COPY_TYPE_DEMON_TOWER: 5,
  MAP_COPY_TYPE_WORLD_FIRST: 6,
  MAP_COPY_TYPE_WORLD_BOSS: 7,
  MAP_COPY_TYPE_RUNE_TOWER: 8,
  MAP_COPY_TYPE_MATERIAL: 9,
  MAP_COPY_TYPE_EXP: 10,
  MAP_COPY_TYPE_TRIAL: 11,
  MAP_COPY_TYPE_LUCKY: 12,
  MAP_COPY_TYPE_EXP_TRAIL: 13,
  MAP_COPY_TYPE_TREASURE: 14,
  MAP_COPY_TYPE_PERSONAL_BOSS: 15,
  MAP_COPY_TYPE_FIELD_BOSS: 16,
  MAP_COPY_TYPE_RARE_BOSS2: 17,
  MAP_COPY_TYPE_FAMILY_FENGMO: 18,
  MAP_COPY_TYPE_FAMILY_BOSS: 19,
  /** Maps of the siege: the castle and its palace. */
  MAP_ID_SHOBAK: '3001',
  MAP_ID_SHOBAK_PALACE: '3002',

  /** Why something is selected, or no longer; 0 for any other reason. */
  SEL_TYPE_CLICK: 1,
  DEL_SEL_TYPE_CHANGE: 1,

  /** Who moves the player: the player's own hand, or a kind of automatic play. */
  HAND_CONTROL: 0,
  AUTO_FIGHT: 1,
  AUTO_MOVE: 2,
  AUTO_YABIAO: 3,
  AUTO_STAY: 4,
  /** An automatic walk ended at its goal. */
  MOVE_STOP_TYPE_FINISH: 1,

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

  /** Kind of link that opens a window. */
  OPEN: 'OPEN',

  /** Red dots that go out once the player has looked. */
  ONCE_HONGDIAN: 1,

  /** Rows of a tree: groups, and what they hold. */
  UITREE_TYPE_MAIN: 1,
  UITREE_TYPE_SUB: 2,
} as const;
