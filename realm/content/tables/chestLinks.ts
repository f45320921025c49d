/** To the chests in the mall whose pieces are missing. */
export const chestLinks = {
  沧海宝匣: 15_111,
  紫霄宝匣: 15_112,
  生肖宝匣: 15_113,
  灵肖宝匣: 15_114,
  圣肖宝匣: 15_115,
  九霄宝匣: 15_116,
  太虚宝匣: 15_117,
  特戒宝匣: 15_118,
  诛仙剑匣: 15_119,
  白虎宝匣: 15_121,
} as const;
/** To the one from which he chooses. */
export const LINK_CHOSEN_CHEST = 15_122;
