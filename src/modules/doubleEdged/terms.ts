/** Its window. */
export const DOUBLE_EDGED_ACTIVITY = 'DoubleEdgedActivity';

/** The `panelType` of the timed events that its window shows. */
export const DOUBLE_EDGED = 7;
