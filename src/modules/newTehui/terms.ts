/** Its window. */
export const NewTehui = 'NewTehui';

/** The `panelType` of the timed events that its window shows. */
export const OPEN_NEW_TEHUI = 5;

/** The `tabType` of its gift packs. */
export const OPEN_NEW_TEHUI_0 = 1;
