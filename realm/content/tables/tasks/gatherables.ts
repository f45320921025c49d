export interface Gatherable {
  /** Also the id of its model. */
  id: string;
  name: string;
  /** What the bar says. */
  title: string;
  mapId: string;
  /** Map pixels: where each of them stands, not amid many fierce monsters. The first is where a walk to them leads. */
  spots: readonly (readonly [number, number])[];
  /** What he finds there. */
  says?: string;
}

/** Milliseconds. */
export const GATHER_TIME = 1500;

export const gatherables = {
  armoury: {
    id: '21001',
    name: '兵器箱',
    title: '正在用力打开装满兵器的箱子',
    mapId: '1001',
    spots: [
      [2330, 4060],
      [2200, 4110],
    ],
  },
  herb: {
    id: '21002',
    name: '止血草',
    title: '正在小心地采摘止血草',
    mapId: '1002',
    spots: [
      [1720, 2560],
      [1840, 2660],
      [1620, 2160],
      [1680, 2720],
      [1960, 2740],
    ],
  },
  goods: {
    id: '21003',
    name: '被劫的货箱',
    title: '正在清点被劫的货物',
    mapId: '1002',
    spots: [
      [5940, 4680],
      [6160, 4560],
      [6120, 4720],
      [5880, 4740],
    ],
  },
  crystal: {
    id: '21004',
    name: '镇灵晶',
    title: '正在开凿镇灵晶',
    mapId: '1003',
    spots: [
      [1120, 3560],
      [980, 3740],
      [1220, 3460],
      [900, 3860],
    ],
  },
  soulHerb: {
    id: '21005',
    name: '还魂草',
    title: '正在连根挖起还魂草',
    mapId: '1004',
    spots: [
      [6240, 4400],
      [6420, 4160],
      [6130, 4820],
      [6480, 3920],
      [6340, 4620],
    ],
  },
  sealStone: {
    id: '21006',
    name: '封魔石',
    title: '正在撬下封魔石',
    mapId: '1005',
    spots: [
      [5520, 2060],
      [5560, 1760],
      [5400, 1420],
      [5140, 1180],
      [5490, 1580],
    ],
  },
  soulSilk: {
    id: '21011',
    name: '魂丝',
    title: '正在割断魂丝',
    mapId: '1005',
    spots: [
      [3320, 1360],
      [3480, 1130],
      [3130, 1120],
      [3260, 950],
      [3560, 1330],
    ],
  },
  spring: {
    id: '21007',
    name: '山泉水罐',
    title: '正在打一罐山泉',
    mapId: '1004',
    spots: [
      [4360, 3010],
      [4560, 3040],
      [4180, 2980],
      [4680, 3170],
    ],
  },
  lamp: {
    id: '21008',
    name: '散落的灯',
    title: '正在捧起一盏灯',
    mapId: '1005',
    spots: [
      [1680, 1090],
      [1770, 1090],
      [1600, 1150],
      [1520, 1040],
      [1340, 1130],
    ],
  },
  order: {
    id: '21009',
    name: '军令碎片',
    title: '正在拂去军令上的灰',
    mapId: '1005',
    spots: [
      [3700, 3250],
      [3840, 3320],
      [3580, 3320],
      [3740, 3420],
    ],
  },
  moon: {
    id: '21010',
    name: '月亮碎片',
    title: '正在拾起一片月亮',
    mapId: '1004',
    spots: [
      [4088, 3613],
      [4238, 3563],
      [3938, 3613],
      [4238, 3713],
      [3888, 3738],
    ],
  },
  tiger: {
    id: '21012',
    name: '发抖的坛子',
    title: '正在轻轻揭开坛子',
    mapId: '1005',
    spots: [[3088, 663]],
    says: '坛底蹲着一只布老虎，一只耳朵长，一只耳朵短',
  },
  letter: {
    id: '21013',
    name: '暖和的坛子',
    title: '正在轻轻揭开坛子',
    mapId: '1005',
    spots: [[4613, 2638]],
    says: '坛底压着半封信，纸还是温的',
  },
  tigerToday: {
    id: '21014',
    name: '长满青苔的坛子',
    title: '正在抹去三百年的青苔',
    mapId: '1003',
    spots: [[2013, 2663]],
    says: '布老虎还在，胡子一根没少',
  },
  farDrum: {
    id: '21015',
    name: '收兵鼓',
    title: '正在擂鼓',
    mapId: '1005',
    spots: [[2263, 3288]],
    says: '咚——桥那头的石卫回过头来',
  },
  midDrum: {
    id: '21016',
    name: '收兵鼓',
    title: '正在擂鼓',
    mapId: '1005',
    spots: [[3138, 3438]],
    says: '咚——湖边的石卫放下了胳膊',
  },
  nearDrum: {
    id: '21017',
    name: '收兵鼓',
    title: '正在擂鼓',
    mapId: '1005',
    spots: [[4163, 3213]],
    says: '咚——最近的石卫打了个哈欠',
  },
  pebble: {
    id: '21019',
    name: '最小的石卫',
    title: '正在小声念军令',
    mapId: '1005',
    spots: [[1363, 3963]],
    says: '它揉揉眼睛：“真的打完了？”',
  },
  stake: {
    id: '21018',
    name: '空木桩',
    title: '正在把铁牌钉牢',
    mapId: '1002',
    spots: [[1545, 1200]],
  },
} as const satisfies Record<string, Gatherable>;
