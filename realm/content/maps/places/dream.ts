// The lamp's dream: the wild land and the cave as they were three hundred years ago. The later chapters of the main
// line play here, and here one hunts from the forties to the first rebirth.
import type { Npc } from '../layout/MapLayout';
import { SOON_BACK } from '../layout/soonBack';
import type { Places } from '../Places';

const TOWN = '1001';
export const [DREAM_WILD, DREAM_CAVE] = ['1004', '1005'];

const hero = (id: number, name: string, role: string, at: Npc['at'], dir: number, talk: string): Npc => ({
  id,
  name,
  role,
  at,
  dir,
  row: { talk, bubbling: [] },
});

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
      ground: 'qingye',
      gates: [
        { id: 100401, at: [200, 3010], arrival: [420, 3015], targetMap: TOWN, targetGate: 100102 },
        { id: 100402, at: [6335, 1790], arrival: [6350, 1990], targetMap: DREAM_CAVE, targetGate: 100501 },
      ],
      npcs: [
        hero(1401, '大侠岳长风', 'yuechangfeng', [820, 2900], 6, '七个人出来，就要七个人回去。'),
        hero(1402, '书生柳听雨', 'liutingyu', [3180, 3960], 0, '我把这一路都记下来，后人总该知道。'),
        hero(1403, '神箭雁十三', 'yanshisan', [2560, 2740], 6, '我的箭不问来路，只问去处。'),
        hero(1404, '药叟孙不留', 'sunbuliu', [1480, 2380], 0, '阎王要人三更死，老夫偏留到五更。'),
        hero(1405, '铁臂石敢当', 'shigandang', [6180, 1960], 7, '都是石头，看看是它硬，还是我硬。'),
        hero(1406, '小师妹幽兰', 'spirit', [4110, 3780], 6, '等这棵树长高了，我就在树下开一间茶铺。'),
        hero(1407, '道士清风', 'ds_nan_0', [5660, 4640], 7, '师父说我尘缘未了，原来说的是这一趟。'),
      ],
      monsters: [
        { id: '20101', kind: 'boar', name: '铁鬃山彘', level: 42, count: 9, at: [1250, 3650], radius: 420 },
        {
          id: '20102',
          kind: 'chiyanlang',
          name: '赤焰狼',
          level: 47,
          count: 9,
          at: [3300, 1950],
          radius: 480,
        },
        { id: '20103', kind: 'snake', name: '噬根蟒', level: 52, count: 9, at: [3800, 5000], radius: 430 },
        {
          id: '20104',
          kind: 'stoneGuard',
          name: '初醒石俑',
          level: 56,
          count: 8,
          at: [1600, 1050],
          radius: 420,
        },
        { id: '20105', kind: 'bandit', name: '拜石教徒', level: 60, count: 9, at: [6560, 4560], radius: 520 },
        {
          id: '20106',
          kind: 'warlord',
          name: '拜石教主',
          level: 64,
          count: 1,
          at: [6740, 4480],
          radius: 90,
          respawn: SOON_BACK,
        },
      ],
    },
    {
      id: DREAM_CAVE,
      name: '旧梦幽洞',
      ground: 'youdong',
      gates: [
        { id: 100501, at: [715, 4330], arrival: [840, 4110], targetMap: DREAM_WILD, targetGate: 100402 },
      ],
      npcs: [
        hero(1501, '大侠岳长风', 'yuechangfeng', [1130, 3830], 5, '洞口有我守着，你只管往前。'),
        hero(1502, '小师妹幽兰', 'spirit', [3560, 3480], 6, '这里真黑。要是有一盏不灭的灯就好了。'),
      ],
      monsters: [
        { id: '20107', kind: 'bat', name: '蚀光蝠', level: 66, count: 9, at: [1250, 2850], radius: 520 },
        { id: '20108', kind: 'spider', name: '缚魂蛛', level: 71, count: 9, at: [5560, 3150], radius: 560 },
        {
          id: '20109',
          kind: 'jiangshi',
          name: '殉洞尸兵',
          level: 76,
          count: 6,
          at: [4300, 2700],
          radius: 240,
        },
        {
          id: '20110',
          kind: 'stoneGuard',
          name: '王座石卫',
          level: 81,
          count: 7,
          at: [3350, 1280],
          radius: 420,
        },
        {
          id: '20111',
          kind: 'stoneKing',
          name: '太古石王',
          level: 86,
          count: 1,
          at: [3400, 1000],
          radius: 90,
          respawn: SOON_BACK,
        },
      ],
    },
  ],
} satisfies Places;
