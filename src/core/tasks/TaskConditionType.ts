/**
 * What completes a task, of whatever kind. Its parameters are a subject, where one is named here, and then the number
 * to reach; an empty subject means any. A feature adds its own, up to 127, and tells the realm how they are measured
 * (`realm/server/rules/tasks.ts`).
 */
export const TaskConditionType = {
  /** A person. It is done from the start: handing it in is the talk. */
  TALK: 1,
  /** A monster's template. */
  KILL: 2,
  /** A gatherable's template. */
  GATHER: 3,
  LEVEL: 4,
  /** A dungeon's map. */
  COPY: 5,
  POWER: 6,
  /** An item, or the one that stands for a kind of money. */
  GAIN: 7,
  SPEND: 8,
  /** A row of a shop. */
  PURCHASE: 9,
  /** Counts gold. */
  TOP_UP: 10,
  /** So many tasks of the main line are handed in. */
  MAIN_TASK: 11,
  /** Tasks of a kind, as the deed names it: "branch", "bounty". */
  HAND_IN: 12,
  /** Counts pieces of equipment. */
  RECYCLE: 13,
  /** Of the main line: a kind of deed, perhaps with what it is about ("forge", "raise:wing"), done at any time. */
  TRIED: 14,
  /** Gatherables' templates, in the order in which they are to be gathered; after a wrong one he begins anew. */
  FIND: 15,

  SUBMIT_GOLD: 20,
  TIAOZHANZHANQI: 21,
  KNOW_TREASURE: 22,
  /** A main task that is handed in where it is done: it follows its first link throughout. */
  ONE_LINK: 30,

  // Each of these is a branch too, and the player holds one task of each branch.
  ZHI_XIAN_KILL: 41,
  ZHI_XIAN_LEVEL: 42,
  ZHI_XIAN_TALK: 43,
  ZHI_XIAN_COPY: 44,
  ZHI_XIAN_TREASURE_MAP: 45,
  ZHI_XIAN_BOUNTY_SHOW: 46,
  ZHI_XIAN_GOLD_REWARD: 47,
  ZHI_XIAN_RESOLVE_COMPOSE: 48,
  ZHI_XIAN_POWER: 49,
  ZHI_XIAN_PURCHASE: 50,
  /** The lord of a hall, by its template. */
  ZHI_XIAN_BOSS: 51,
  /** So many rebirths. */
  ZHI_XIAN_REBIRTH: 52,
  /** As `TRIED`. */
  ZHI_XIAN_TRIED: 53,
} as const;

/** Branch tasks that send the player to monsters. */
export const branchHunts: readonly number[] = [
  TaskConditionType.ZHI_XIAN_KILL,
  TaskConditionType.ZHI_XIAN_BOSS,
];
