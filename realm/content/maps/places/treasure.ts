import type { Places } from '../Places';

/** Where dragon souls drop, for who has drawn so often in the treasure hunt. */
export const huntingGrounds = [
  { id: '30001', name: '寻宝秘境一层', draws: 50, level: 90, guard: '守宝石卫', chance: 0.02 },
  { id: '30002', name: '寻宝秘境二层', draws: 200, level: 150, guard: '镇库石卫', chance: 0.04 },
].map((ground) => ({ ...ground, guardId: `${ground.id}1`, transferId: `XB_${ground.id}` }));

export default {
  maps: huntingGrounds.map(({ id, name, level, guard, guardId }) => ({
    id,
    name,
    ground: 'youdong',
    monsters: [
      { id: guardId, kind: 'stoneGuard', name: guard, level, count: 10, at: [1250, 2850], radius: 520 },
    ],
  })),
} satisfies Places;
