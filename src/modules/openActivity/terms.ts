/** The `panelType` of the timed events that its window shows. From 21 on, the buttons of the operation window. */
export const OPEN_ACTIVITY = 3;

/** Systems of its offers. */
export const ID_SKILLS_GIFT_BAG = 28_121;
export const PET_LEASE = 28_122;
export const GENIUS_LEASE = 28_123;
