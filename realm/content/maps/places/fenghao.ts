import type { Npc } from '../layout/MapLayout';
import type { Places } from '../Places';

const TOWN = '1001';
export const GATE_LINK = 4210;

/** The forbidden grounds, with the level of title that each needs. */
export const grounds = [
  { id: '4211', name: '禁地外围', title: 0, level: 60, guard: '禁地石卫', lord: '守界石灵' },
  { id: '4212', name: '男爵禁地', title: 1, level: 120, guard: '玄岩石卫', lord: '玄岩石王' },
  { id: '4213', name: '子爵禁地', title: 2, level: 200, guard: '赤岩石卫', lord: '赤岩石王' },
  { id: '4214', name: '伯爵禁地', title: 3, level: 300, guard: '紫晶石卫', lord: '紫晶石王' },
  { id: '4215', name: '侯爵禁地', title: 4, level: 400, guard: '金刚石卫', lord: '金刚石王' },
];

/** Levels by which a lord is above his guards. */
export const LORD_LEAD = 10;

/** One stands in the town, and one in each ground, to lead on and back. */
const keeper = (id: number, at: Npc['at']): Npc => ({
  id,
  name: '禁地守将',
  role: 'shoujiang',
  at,
  dir: 6,
  row: { title: '爵位禁地', link: `link,${GATE_LINK}` },
});

export const townKeeper = keeper(4210, [3800, 3300]);

/** The first lord's health is one golden bar. */
const UNBROKEN = { bigBloodType: 1 };

export default {
  npcs: { [TOWN]: [townKeeper] },
  maps: grounds.map(({ id, name, title, level, guard, lord }) => ({
    id,
    name,
    ground: 'youdong',
    npcs: [keeper(Number(id), [1130, 3830])],
    monsters: [
      { id: `${id}1`, kind: 'stoneGuard', name: guard, level, count: 8, at: [1250, 2850], radius: 520 },
      {
        id: `${id}2`,
        kind: 'stoneKing',
        name: lord,
        level: level + LORD_LEAD,
        count: 1,
        at: [3400, 1000],
        radius: 90,
        ...(!title && { template: UNBROKEN }),
      },
    ],
  })),
} satisfies Places;
