/** Its window. */
export const LUCK_BOX_SHOW = 'LuckBox_show';

/** The notice button of boxes that wait. */
export const NOTICE_BUTTON_17 = 17;
