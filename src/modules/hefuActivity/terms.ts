/** Its windows. */
export const HefuActivity = 'HefuActivity';
export const HefuSports = 'HefuSports';

/** The `panelType` of the timed events that its window shows. */
export const HEFU_ACTIVITY = 6;

/** The `tabType` of the merge's events. */
export const MergeTab = { LOGIN: 1, RESET: 3, CHARGE: 4, TOTAL: 5, SHOP: 6, TREASURE: 7, RANK: 8 } as const;

export const mergeTab = (tabType: number) => ({ tabType, panelType: HEFU_ACTIVITY });
