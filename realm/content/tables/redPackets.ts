/** The red packets that the gold recovery takes, and the gold for each. */
export const redPackets = (
  [
    ['小红包', 2, 'amber'],
    ['吉祥红包', 10, 'jade'],
    ['如意红包', 30, 'sapphire'],
    ['富贵红包', 88, 'amethyst'],
    ['至尊红包', 288, 'gold'],
  ] as const
).map(([name, gold, trim], i) => ({
  id: `I251140${i + 1}`,
  name,
  gold,
  trim,
  quality: i + 1,
  icon: `redPacket${i + 1}`,
}));
