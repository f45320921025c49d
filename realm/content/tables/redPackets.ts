/** The red packets that the gold recovery takes, and the gold for each. */
export const redPackets = (
  [
    [1, '小红包', 2, 'amber'],
    [2, '吉祥红包', 10, 'jade'],
    [3, '如意红包', 30, 'sapphire'],
    [4, '富贵红包', 88, 'amethyst'],
    [5, '至尊红包', 288, 'gold'],
  ] as const
).map(([no, name, gold, trim], i) => ({
  id: `I251140${no}`,
  name,
  gold,
  trim,
  quality: i + 1,
  icon: `redPacket${no}`,
}));
