/** The bosses whose first kill is rewarded, by type from 1. */
export const firstKillTypes = [
  { name: '山野首领', bosses: ['黑风寨主'] },
  { name: '洞窟首领', bosses: ['镇洞石王'] },
];

export const firstKillBosses = firstKillTypes.flatMap(({ bosses }, i) =>
  bosses.map((name) => ({ name, type: i + 1 })),
);
