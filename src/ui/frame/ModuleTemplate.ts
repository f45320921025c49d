/** Looks of the frame of tabbed windows. Only the rebirth window's differs at present. */
export const ModuleTemplate = {
  COMMON: 1,
  BIG_COMMON: 2,
  ZHUANSHENG: 3,
  SPECIAL1: 4,
} as const;
