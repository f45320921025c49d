/** The notice button of boxes that wait. */
export const NOTICE_BUTTON_17 = 17;
