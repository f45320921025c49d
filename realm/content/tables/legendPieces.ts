/** The legend pieces, in the order of their slots: the name, and the key of icon and model. */
export const legendPieces = [
  { name: '宝剑', key: 'legendSword' },
  { name: '金钟', key: 'legendBell' },
  { name: '战刀', key: 'legendSabre' },
  { name: '宝塔', key: 'legendPagoda' },
  { name: '法杖', key: 'legendStaff' },
  { name: '神鼎', key: 'legendCauldron' },
  { name: '玉环', key: 'legendRing' },
  { name: '葫芦', key: 'legendGourd' },
] as const;

export type LegendKey = (typeof legendPieces)[number]['key'];
