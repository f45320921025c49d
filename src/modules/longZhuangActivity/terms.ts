/** Its window. */
export const Long_Zhuang_Activity = 'LongZhuangActivity';

export const DRAGON_EVENT_SYSTEM = 31_021;

/** The `tabType` of its events, in the carnival's panel and in the order of the pages. */
export const DragonTab = { COMPETITION: 3, TARGETS: 4, TREASURE: 6, BOSS_RANK: 5 } as const;

export const TIP_BOSS_RANK_RULES = 713;
