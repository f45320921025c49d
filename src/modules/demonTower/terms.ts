/** Its windows: the keeper's, and the victory at the top. */
export const DEMON_TOWER = 'DemonTower_talk';
export const DEMON_TOWER_END = 'DemonTowerEndMediator';

/** `type` of message 1312, and so many times the reward. */
export const Claim = { SINGLE: 1, DOUBLE: 2 } as const;
export type Claim = (typeof Claim)[keyof typeof Claim];

export const TIP_BOSS_LIVES = 391;
/** Asked before gold pays for the double reward. */
export const TIP_DOUBLE = 51_123;
