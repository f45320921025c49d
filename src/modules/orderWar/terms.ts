/** Its window. */
export const ORDER_WAR = 'OrderWar';

export const ORDER_WAR_SYSTEM = 31_000;

export const TaskClass = { DAILY: 1, WEEKLY: 2, ONCE: 3 } as const;

/**
 * These numbers stand in `highStatus` of the server's panel message, so renumbering them here
 * alone would misread it.
 */
export const LevelState = { LOCKED: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

export const ShowcaseType = { MODEL: 1, EFFECT: 2, IMAGE: 3 } as const;

export const OrderWarDot = { REWARDS: 'OrderWar_rewards', TASKS: 'OrderWar_tasks' } as const;

export const OrderWarTip = { NOTHING_TO_CLAIM: 31_001 } as const;

/** Its kind of tasks. */
export const TASK_TYPE_ORDERWAR = 1005;
