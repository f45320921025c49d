/** Its window. */
export const SYS_OPEN = 'SysOpen_popup';
