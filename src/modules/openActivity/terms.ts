/** The `panelType` of the timed events that its window shows. From 21 on, the buttons of the operation window. */
export const OPEN_ACTIVITY = 3;

/** The `completeCondition` of the daily special's row. */
export const DAILY_SPECIAL = 'everydayShopActivity';

/** The `listType` of the siege's rows. */
export const SIEGE_LIST_TYPE = 2;
