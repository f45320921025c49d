/** The `panelType` of the timed events that its window shows. From 21 on, the buttons of the operation window. */
export const OPEN_ACTIVITY = 3;
