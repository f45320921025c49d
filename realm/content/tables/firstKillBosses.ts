import { worldTypes } from '../bosses';

const [wild, cave, ancient] = worldTypes.map(({ bosses }) => bosses.map(({ name }) => name));

/** The bosses whose first kill is rewarded, by type from 1: those of the main line, and the world bosses. */
export const firstKillTypes = [
  { name: '山野首领', bosses: ['黑风寨主', ...wild] },
  { name: '洞窟首领', bosses: ['镇洞石王', ...cave] },
  { name: '上古首领', bosses: ancient },
];

export const firstKillBosses = firstKillTypes.flatMap(({ bosses }, i) =>
  bosses.map((name) => ({ name, type: i + 1 })),
);
