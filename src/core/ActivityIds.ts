/** The rows of "huodong_1" that the code knows. */
export const ActivityIds = {
  /** The siege has two schedules. */
  SIEGE: 'hd01',
  SIEGE_AGAIN: 'hd02',
  ESCORT: 'hd03',
  GUILD_FEAST: 'hd04',
  GOLD_GOD: 'hd05',
  DEMON_TOWER: 'hd06',
  BUBBLE_POINT: 'hd07',
  WORLD_FIRST: 'hd08',
  WORLD_BOSS: 'hd10',
  /** Its button follows its own link. */
  OWN_LINK: 'hd11',
  /** The tower where the servers meet keeps its hours, and shares its row. */
  GUILD_BOSS: 'hd12',
} as const;
