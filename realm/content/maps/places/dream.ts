// The lamp's dream: the wild land and the cave as they were three hundred years ago, on grounds of their own. The later
// chapters of the main line play here, and here one hunts from the forties on, through the first rebirths.
import { figureOf } from '../../tables/figures';
import { strengthOf } from '../../tables/skills/strength';
import type { MonsterGround, Npc } from '../layout/MapLayout';
import { SOON_BACK } from '../layout/soonBack';
import type { Places } from '../Places';

const TOWN = '1001';
export const [DREAM_WILD, DREAM_CAVE] = ['1004', '1005'];

const hero = (id: number, name: string, role: string, at: Npc['at'], dir: number): Npc => ({
  id,
  name,
  role,
  at,
  dir,
  row: { bubbling: [] },
});

/**
 * The last foe of a later chapter, just above the level with which that begins. Whoever has no need of it passes it by. Its
 * `stamina` is the share of a boss's usual health with which who comes every evening loses about every other fight that he
 * leaves to the automatic one, and wins by running out of the circles: `npm run bench -- week` tells.
 */
export const lord = (
  [id, kind, name, level, stamina]: [id: string, kind: string, name: string, level: number, stamina: number],
  at: MonsterGround['at'],
): MonsterGround => ({
  id,
  kind,
  name,
  level,
  count: 1,
  at,
  radius: 90,
  isOfStory: true,
  template: {
    monsterScale: 1.6,
    hp: String(Math.round(Number(strengthOf(level, figureOf(kind).model, true).hp) * stamina)),
  },
  respawn: SOON_BACK,
});

/** Whom a later chapter leads to, and who is hunted behind it. */
const pack = (
  [id, kind, name, level]: [id: string, kind: string, name: string, level: number],
  at: MonsterGround['at'],
  radius = 340,
): MonsterGround => ({ id, kind, name, level, count: 8, at, radius, isOfStory: true });

export default {
  gates: {
    [TOWN]: [
      { id: 100102, at: [3240, 1250], arrival: [3440, 1400], targetMap: DREAM_WILD, targetGate: 100401 },
    ],
  },
  maps: [
    {
      id: DREAM_WILD,
      name: '旧梦青野',
      ground: 'dreamWild',
      music: 'qingye',
      gates: [
        { id: 100401, at: [900, 4480], arrival: [1130, 4530], targetMap: TOWN, targetGate: 100102 },
        { id: 100402, at: [1857, 1790], arrival: [1842, 1990], targetMap: DREAM_CAVE, targetGate: 100501 },
      ],
      npcs: [
        hero(1401, '大侠岳长风', 'yuechangfeng', [1713, 4563], 6),
        hero(1402, '书生柳听雨', 'liutingyu', [5163, 3960], 4),
        hero(1403, '神箭雁十三', 'yanshisan', [5632, 2740], 3),
        hero(1404, '药叟孙不留', 'sunbuliu', [5980, 4640], 4),
        hero(1405, '铁臂石敢当', 'shigandang', [6420, 2060], 1),
        hero(1406, '小师妹幽兰', 'spirit', [4082, 3780], 6),
        hero(1407, '道士清风', 'qingfeng', [7020, 1900], 4),
      ],
      monsters: [
        {
          id: '20101',
          kind: 'tiezong',
          name: '铁鬃山彘',
          level: 42,
          count: 8,
          at: [4392, 5000],
          radius: 430,
        },
        {
          id: '20102',
          kind: 'chiyanlang',
          name: '赤焰狼',
          level: 47,
          count: 9,
          at: [4892, 1950],
          radius: 480,
        },
        {
          id: '20126',
          kind: 'wolfKing',
          name: '雷鬃天狼',
          level: 50,
          count: 1,
          at: [5388, 1013],
          radius: 90,
          respawn: SOON_BACK,
        },
        { id: '20103', kind: 'shigen', name: '噬根蟒', level: 52, count: 8, at: [1592, 3150], radius: 430 },
        {
          id: '20104',
          kind: 'shiyong',
          name: '初醒石俑',
          level: 56,
          count: 8,
          at: [7080, 3640],
          radius: 400,
        },
        {
          id: '20105',
          kind: 'baishi',
          name: '拜石教徒',
          level: 60,
          count: 9,
          at: [6592, 1050],
          radius: 420,
        },
        {
          id: '20106',
          kind: 'jiaozhu',
          name: '拜石教主',
          level: 64,
          count: 1,
          at: [6552, 980],
          radius: 90,
          respawn: SOON_BACK,
        },
        pack(['20115', 'sleepwalker', '迷梦悍匪', 130], [2600, 5200], 380),
        pack(['20116', 'xuanwen', '玄纹妖蟒', 145], [7600, 2600]),
        pack(['20117', 'tunyue', '吞月妖狼', 160], [3013, 4138]),
        pack(['20118', 'liekong', '裂空妖蝠', 175], [7000, 4900]),
        pack(['20119', 'voidWarden', '太虚石卫', 190], [5800, 5500]),
        lord(['20122', 'darkPython', '玄纹蟒母', 138, 0.9], [6400, 2600]),
        lord(['20123', 'moonEater', '吞月狼王', 154, 0.85], [2700, 3200]),
        lord(['20124', 'stormBat', '裂空蝠王', 169, 0.76], [5200, 3000]),
        lord(['20125', 'gateGod', '太虚门神', 184, 0.66], [5500, 4500]),
      ],
    },
    {
      id: DREAM_CAVE,
      name: '旧梦幽洞',
      ground: 'dreamCave',
      music: 'youdong',
      gates: [
        { id: 100501, at: [5941, 4330], arrival: [5816, 4110], targetMap: DREAM_WILD, targetGate: 100402 },
      ],
      npcs: [
        hero(1501, '大侠岳长风', 'yuechangfeng', [5526, 3830], 3),
        hero(1502, '小师妹幽兰', 'spirit', [3236, 2200], 6),
        hero(1503, '书生柳听雨', 'liutingyu', [1913, 1013], 4),
        hero(1504, '小满', 'npc_xiaohai', [2738, 1063], 4),
        hero(1505, '铁臂石敢当', 'shigandang', [3888, 3138], 4),
        // In the spiders' silk, and then beside her who has had them cut free.
        hero(1506, '书生柳听雨', 'liutingyu', [2838, 863], 6),
        hero(1507, '神箭雁十三', 'yanshisan', [2713, 1213], 0),
        hero(1508, '书生柳听雨', 'liutingyu', [3063, 2113], 7),
        hero(1509, '神箭雁十三', 'yanshisan', [3438, 2138], 5),
      ],
      monsters: [
        {
          id: '20109',
          kind: 'jiangshi',
          name: '殉洞尸兵',
          level: 66,
          count: 9,
          at: [5406, 2850],
          radius: 520,
        },
        {
          id: '20127',
          kind: 'ghostKing',
          name: '唤尸鬼将',
          level: 70,
          count: 1,
          at: [5000, 3400],
          radius: 90,
          respawn: SOON_BACK,
        },
        { id: '20108', kind: 'spider', name: '缚魂蛛', level: 71, count: 8, at: [3900, 1060], radius: 320 },
        { id: '20107', kind: 'shiguang', name: '蚀光蝠', level: 76, count: 7, at: [2330, 2700], radius: 260 },
        {
          id: '20110',
          kind: 'rongshi',
          name: '王座石卫',
          level: 81,
          count: 8,
          at: [1096, 3150],
          radius: 560,
        },
        {
          id: '20111',
          kind: 'yanmo',
          name: '太古石王',
          level: 86,
          count: 1,
          at: [1046, 2500],
          radius: 90,
          template: { monsterScale: 1.7 },
          respawn: SOON_BACK,
        },
        pack(['20112', 'wudeng', '无灯怨魂', 95], [1400, 1200]),
        pack(['20113', 'zhimeng', '织梦妖蛛', 106], [5000, 1200]),
        pack(['20114', 'dreamWarden', '守梦石卫', 118], [3600, 3600]),
        lord(['20120', 'lampEater', '吞灯鬼王', 95, 1.28], [2300, 900]),
        lord(['20121', 'dreamGuard', '守梦石将', 112, 1.12], [4100, 2800]),
      ],
    },
  ],
} satisfies Places;
