/*
 * Describes one map, 8192 by 6144, as plain data that is put together once when the module loads.
 * The shapes for the road, the woods and the maples are declared first and then reused in several
 * lists of the layout, so that ground, closed land and planting keep the same outlines. Much else
 * is tied together by equal numbers alone: bridges and clearings, ramps and rises, boats and water
 * levels, gates here and in the neighbouring map. Jumps, triggers and objects come from
 * qingyeHeights. The result is also mirrored into dreamWild, so a change to the land or its things
 * may show there too.
 */
import type { Shape } from '../ground/Field';
import type { MapLayout } from './MapLayout';
import { qingyeHeights } from './qingyeHeights';
import { SOON_BACK } from './soonBack';
import { spots, standingRoom } from './spots';

/**
 * The road is laid twice: 190 wide as turf, then 105 wide as earth in a later layer, and the
 * spread replaces nothing but the width. It begins at x -80, beyond the left edge, so that it does
 * not stop short of the border, and ends at 6330,1760 beside the second gate. Side paths start on
 * its points, such as 1800,2720, 2500,2860, 3800,2420 and 5600,2900; move one of these and the
 * path that leaves there must move with it. dreamWild takes the mirrored earth shapes as its ways,
 * so there the road passes 6392,2720 instead of 1800,2720.
 */
const road: Shape = {
  width: 105,
  line: spots(
    '-80,3010 500,3020 1050,2900 1800,2720 2500,2860 3150,2700 3800,2420 4500,2480 5060,2650 5600,2900 6150,2720 6400,2270 6330,1760',
  ),
};

/** Woods too thick to enter. */
const woods: Shape[] = [
  {
    area: spots('-400,-400 700,-400 650,400 480,900 420,1500 330,2200 220,2700 -400,2750'),
  },
  {
    area: spots('2560,-400 4300,-400 4480,700 4250,1150 3700,1320 3050,1180 2700,700'),
  },
  {
    area: spots('-400,3420 330,3480 700,3950 820,4700 1250,5300 1850,5650 1850,6900 -400,6900'),
  },
  {
    area: spots('2020,3200 2420,3260 2640,3800 2480,4230 2120,4130 1930,3700'),
  },
  {
    area: spots('3000,5560 3700,5700 4700,5720 5600,5600 6300,5800 8600,5700 8600,6900 3000,6900'),
  },
  {
    area: spots('7060,2350 7600,2480 8600,2300 8600,3950 7950,3850 7380,3500 7020,2900'),
  },
  {
    area: spots('4430,4400 4860,4430 4900,4720 4600,4830 4280,4700'),
  },
];
/**
 * Kept apart from the woods because the planting differs: maples stand here at a gap of 150, while
 * the woods get oak and pine at 138. Everywhere else the two lists are spread together, into the
 * forest cover, the closed land and the bushes of the undergrowth, so an area added here gets all
 * of that at once. The outline ends at y 2130, well above the road, which runs at about 2470 and
 * lower on this stretch. Mirrored for dreamWild, its x range of 4380 to 5300 becomes 2892 to 3812,
 * and it is still planted with maples.
 */
const maples: Shape[] = [
  {
    area: spots('4380,1500 4950,1450 5300,1800 5020,2130 4480,2090'),
  },
];

/**
 * Heights have to agree by hand. The ramps climb to 150 and 110, the z of the rises they lead
 * onto; the upper stream at 226 lies just below its plateau of 240 and ends at 7060,1535, where
 * the waterfall stands and the lower water at -16 takes over at y 1560. The boat has that same
 * -16. Bridges need a clearing at their own place, as at 4990,2625, or plants may be sown there.
 * Gate 100201 and gate 100101 of xishan name each other, so their ids change together. dreamWild
 * needs the clearings and an earth layer, and fails to load without them.
 */
export const qingye: MapLayout = {
  id: '1002',
  resource: 'qingye',
  name: '青野',
  width: 8192,
  height: 6144,
  seed: 1002,

  spawn: [700, 3010],
  gates: [
    { id: 100201, at: [200, 3010], arrival: [420, 3015], targetMap: '1001', targetGate: 100101 },
    { id: 100202, at: [6335, 1790], arrival: [6350, 1990], targetMap: '1003', targetGate: 100301 },
  ],
  npcs: [
    { id: 1201, name: '驿卒孙七', role: 'courier', at: [820, 2900], dir: 6 },
    { id: 1202, name: '隐士墨翁', role: 'hermit', at: [3180, 3960], dir: 0 },
    { id: 1203, name: '猎户周莽', role: 'hunter', at: [2560, 2740], dir: 6 },
    { id: 1204, name: '采药女青禾', role: 'herbalist', at: [1480, 2380], dir: 0 },
    { id: 1206, name: '守树老人', role: 'treeKeeper', at: [4110, 3780], dir: 6 },
    { id: 1205, name: '探路人燕三', role: 'scout', at: [6180, 1960], dir: 7 },
  ],
  monsters: [
    { id: '20001', kind: 'boar', name: '野猪', level: 3, count: 7, at: [1250, 3650], radius: 420 },
    { id: '20002', kind: 'wolf', name: '灰狼', level: 6, count: 8, at: [3300, 1950], radius: 480 },
    { id: '20003', kind: 'snake', name: '草花蛇', level: 9, count: 7, at: [3800, 5000], radius: 430 },
    { id: '20004', kind: 'stoneGuard', name: '遗迹石卫', level: 14, count: 6, at: [1600, 1050], radius: 420 },
    { id: '20005', kind: 'bandit', name: '黑风山贼', level: 12, count: 9, at: [6560, 4560], radius: 520 },
    {
      id: '20006',
      kind: 'banditChief',
      name: '黑风寨主',
      level: 15,
      count: 1,
      at: [6740, 4480],
      radius: 90,
      respawn: SOON_BACK,
    },
    { id: '20007', kind: 'redEyedWolf', name: '赤瞳狼', level: 10, count: 7, at: [6600, 3150], radius: 430 },
  ],
  safe: [{ circle: [600, 3000], radius: 520 }],
  ...qingyeHeights,

  layers: [
    { cover: 'meadow' },
    { cover: 'turf', patches: { size: 330, share: 0.36 } },
    { cover: 'forest', shapes: [...woods, ...maples], soft: 60, rough: 34 },
    {
      cover: 'turf',
      soft: 40,
      rough: 30,
      shapes: [
        { ...road, width: 190 },
        { circle: [1080, 3380], radius: 330 },
        { circle: [6420, 4560], radius: 480 },
      ],
    },
    {
      cover: 'moss',
      shapes: [
        { circle: [4180, 3590], radius: 200 },
        { circle: [3810, 3680], radius: 90 },
      ],
      soft: 40,
      rough: 20,
    },
    {
      cover: 'flagstones',
      shapes: [
        { circle: [1500, 1080], radius: 330 },
        {
          line: spots('1560,1400 1570,1950'),
          width: 110,
        },
      ],
      soft: 40,
      rough: 40,
    },
    { cover: 'ash', shapes: [{ circle: [6420, 4560], radius: 330 }], soft: 60, rough: 40 },
    {
      cover: 'earth',
      soft: 30,
      rough: 16,
      shapes: [
        road,
        {
          line: spots('1800,2720 1560,2250 1640,1750 1450,1330'),
          width: 70,
        },
        {
          line: spots('5600,2900 5480,3500 5230,4100 5200,4640 5700,4720 6200,4600'),
          width: 80,
        },
        {
          line: spots('2500,2860 2780,3350 3080,3640 3230,3900'),
          width: 62,
        },
        {
          line: spots('1800,2720 1600,3350 1750,4050 2300,4560 3150,4760 4200,5250 5200,4640'),
          width: 78,
        },
        {
          line: spots('3800,2420 3860,2800 3800,3140'),
          width: 60,
        },
        { circle: [3270, 3960], radius: 110 },
        { circle: [1010, 3320], radius: 130 },
      ],
    },
    {
      cover: 'sand',
      soft: 30,
      rough: 26,
      shapes: [
        {
          width: 200,
          line: spots('3330,3640 3400,3960 3520,4150'),
        },
      ],
    },
    {
      cover: 'gravel',
      soft: 16,
      rough: 16,
      shapes: [
        {
          line: spots('6980,1620 6980,1900,380 6700,2150 6100,2330'),
          width: 290,
        },
        { circle: [2720, 5250], radius: 170 },
      ],
    },
  ],
  rises: [
    {
      z: 240,
      edge: 14,
      rough: 26,
      face: 'cliff',
      shapes: [
        {
          area: spots(
            '4300,-700 9000,-700 9000,2100 7900,1950 7400,1620 6900,1500 6500,1560 5900,1420 5300,1050 4700,900 4350,400',
          ),
        },
      ],
    },
    {
      z: 110,
      edge: 14,
      rough: 22,
      face: 'cliff',
      shapes: [
        {
          area: spots('700,600 1400,500 2250,700 2400,1250 2000,1600 1300,1700 750,1450'),
        },
      ],
    },
    {
      z: 150,
      edge: 14,
      rough: 24,
      face: 'cliff',
      shapes: [
        {
          area: spots('5700,4250 6200,3950 7100,3900 7700,4300 7750,5000 7200,5450 6300,5400 5750,5000'),
        },
      ],
    },
  ],
  ramps: [
    { from: [5330, 4690, 0], to: [5900, 4750, 150], width: 150 },
    { from: [1660, 1880, 0], to: [1560, 1520, 110], width: 130, steps: true },
  ],
  waters: [
    {
      z: 226,
      deep: 40,
      bank: 50,
      rough: 10,
      shapes: [
        {
          line: spots('7300,-500 7060,300 7150,900 7060,1535'),
          width: 170,
        },
      ],
    },
    {
      z: -16,
      deep: 46,
      bank: 60,
      rough: 18,
      shapes: [
        {
          line: spots('7060,1560 6980,1900,260 6700,2150 6100,2330 5500,2380 4980,2640 4700,3000 4400,3300'),
          width: 190,
        },
        {
          area: spots('3700,3250 4250,3080 4800,3250 4950,3700 4650,4100 4050,4180 3600,3950 3450,3550'),
        },
        {
          line: spots('3750,4000 3400,4450 3020,4760 2700,5300 2550,5900 2600,7000'),
          width: 200,
        },
      ],
      islands: [
        { circle: [4180, 3590], radius: 225 },
        { line: spots('3800,3645 3960,3680 4100,3640'), width: 300 },
      ],
      fords: [
        { circle: [6100, 2330], radius: 150 },
        { circle: [2720, 5250], radius: 150 },
      ],
    },
  ],
  closed: [
    ...woods,
    ...maples,
    // The strip between the old tree and the lake, too narrow for a rider.
    { area: spots('4290,3440 4400,3440 4400,3615 4290,3615'), sharp: true },
  ],
  things: [
    // The way in from the town, with a small farm.
    { kind: 'signpost', x: 930, y: 2860 },
    { kind: 'hut', x: 1000, y: 3440 },
    { kind: 'haystack', x: 1260, y: 3480 },
    { kind: 'haystack', x: 1370, y: 3560 },
    { kind: 'cart', x: 1260, y: 3290 },
    { kind: 'fence', x: 780, y: 3640 },
    { kind: 'fence', x: 984, y: 3640 },
    { kind: 'fence', x: 1188, y: 3640 },
    { kind: 'pile', x: 830, y: 3470, variant: 2 },
    // Where the ways part.
    { kind: 'shrine', x: 1930, y: 2600 },
    { kind: 'stoneLamp', x: 1830, y: 2610 },
    { kind: 'stoneLamp', x: 2030, y: 2620 },
    { kind: 'log', x: 2480, y: 2980 },
    // What the wolves left.
    { kind: 'wreck', x: 3230, y: 2560 },
    { kind: 'bones', x: 3560, y: 2180 },
    // The old temple on the hill.
    { kind: 'stoneHead', x: 1640, y: 800 },
    { kind: 'column', x: 1180, y: 1000 },
    { kind: 'column', x: 1270, y: 1240, variant: 1 },
    { kind: 'column', x: 1310, y: 820, variant: 2 },
    { kind: 'column', x: 1830, y: 1010 },
    { kind: 'column', x: 1790, y: 1250, variant: 1 },
    { kind: 'column', x: 1920, y: 790, variant: 1 },
    { kind: 'ruinWall', x: 1120, y: 760 },
    { kind: 'ruinWall', x: 2080, y: 1130, variant: 1 },
    { kind: 'ruinWall', x: 950, y: 1180, variant: 1, yaw: 60 },
    { kind: 'standingStone', x: 1500, y: 900 },
    { kind: 'standingStone', x: 1370, y: 1060, variant: 1 },
    { kind: 'standingStone', x: 1640, y: 1060, variant: 2 },
    { kind: 'brazier', x: 1430, y: 1350 },
    { kind: 'brazier', x: 1660, y: 1350 },
    // The lake, its island and the hermit.
    { kind: 'ancientTree', x: 4210, y: 3570 },
    { kind: 'shrine', x: 4000, y: 3680 },
    { kind: 'woodBridge', x: 3800, y: 3365, z: 0 },
    { kind: 'hut', x: 3090, y: 3830 },
    { kind: 'table', x: 3330, y: 3890 },
    { kind: 'pier', x: 3480, y: 3790, z: -4, yaw: 90 },
    { kind: 'boat', x: 3600, y: 3900, yaw: 24, z: -16 },
    { kind: 'fence', x: 2980, y: 4010 },
    { kind: 'fence', x: 2776, y: 4010 },
    { kind: 'willow', x: 3360, y: 4160 },
    { kind: 'willow', x: 3420, y: 3420, variant: 1 },
    { kind: 'willow', x: 4960, y: 3280 },
    { kind: 'willow', x: 4880, y: 4140, variant: 1 },
    // Bridges.
    { kind: 'archBridge', x: 4990, y: 2625, yaw: 57, z: 0 },
    { kind: 'woodBridge', x: 3110, y: 4740, yaw: 63, z: 0 },
    { kind: 'campfire', x: 4640, y: 2660 },
    { kind: 'log', x: 4560, y: 2740, yaw: 30 },
    { kind: 'tent', x: 4420, y: 2700, variant: 2 },
    { kind: 'peach', x: 4780, y: 2440 },
    { kind: 'peach', x: 5240, y: 2880, variant: 1 },
    // The robbers' camp.
    { kind: 'palisade', x: 6010, y: 4590, yaw: 90 },
    { kind: 'palisade', x: 6010, y: 4440, yaw: 90 },
    { kind: 'palisade', x: 6020, y: 4930, yaw: 90 },
    { kind: 'palisade', x: 6040, y: 5080, yaw: 80 },
    { kind: 'watchtower', x: 6150, y: 4420 },
    { kind: 'banner', x: 6040, y: 4690 },
    { kind: 'banner', x: 6050, y: 4860 },
    { kind: 'campfire', x: 6430, y: 4640 },
    { kind: 'tent', x: 6300, y: 4340, variant: 1 },
    { kind: 'tent', x: 6620, y: 4300 },
    { kind: 'tent', x: 6690, y: 4860, variant: 1 },
    { kind: 'tent', x: 6330, y: 5020 },
    { kind: 'weaponRack', x: 6510, y: 4470 },
    { kind: 'pile', x: 6240, y: 4800, variant: 0 },
    { kind: 'pile', x: 6810, y: 4640, variant: 1 },
    { kind: 'cart', x: 6560, y: 5090 },
    { kind: 'watchtower', x: 7150, y: 4760 },
    { kind: 'banner', x: 6760, y: 4380 },
    { kind: 'banner', x: 6930, y: 4380 },
    // The way under the mountain.
    { kind: 'waterfall', x: 7060, y: 1475, z: -16 },
    { kind: 'caveMouth', x: 6335, y: 1650 },
    { kind: 'lampPost', x: 6540, y: 1900 },
    { kind: 'bones', x: 6080, y: 1880 },
    { kind: 'signpost', x: 5700, y: 2790 },
    { kind: 'deadTree', x: 5960, y: 1760 },
    { kind: 'deadTree', x: 6640, y: 1760, variant: 1 },
    { kind: 'standingStone', x: 5640, y: 3700, variant: 1 },
    { kind: 'stump', x: 5320, y: 3640 },
  ],
  clearings: [
    [4990, 2625, 260],
    [3110, 4740, 260],
    [3800, 3200, 130],
    [6400, 4600, 330],
    [1500, 1080, 270],
    [4180, 3600, 190],
    [6340, 1850, 170],
    // At the gates, and where people stand
    ...standingRoom('200,3010 6335,1790 820,2900 3180,3960 2560,2740 1480,2380 4110,3780'),
    ...standingRoom('6180,1960'),
  ],
  scatter: [
    { kinds: ['crag'], cliff: 'foot', gap: 120, share: 0.6 },
    { kinds: ['rock'], cliff: 'foot', gap: 90, share: 0.5 },
    { kinds: ['rock', 'bush', 'rock'], cliff: 'rim', gap: 52, share: 0.75, variants: [0, 3] },
    { kinds: ['maple'], shapes: maples, gap: 150, share: 0.85 },
    { kinds: ['oak', 'oak', 'pine', 'oak', 'pine'], shapes: woods, gap: 138, share: 0.9 },
    {
      kinds: ['pine'],
      gap: 210,
      share: 0.55,
      groups: 700,
      away: 50,
      shapes: [
        {
          area: spots('4300,-700 9000,-700 9000,2000 7300,1450 5900,1250 4700,800'),
        },
      ],
    },
    { kinds: ['bush'], shapes: [...woods, ...maples], gap: 110, share: 0.5, variants: [0, 3] },
    {
      kinds: ['oak', 'oak', 'oak', 'pine'],
      on: ['meadow', 'turf'],
      gap: 360,
      share: 0.42,
      groups: 900,
      away: 40,
    },
    {
      kinds: ['bush', 'bush', 'rock', 'stump', 'log'],
      on: ['meadow', 'turf'],
      gap: 250,
      share: 0.4,
      groups: 400,
      variants: [0, 1],
    },
    { kinds: ['bush'], on: ['meadow', 'turf'], gap: 330, share: 0.4, groups: 500 },
    { kinds: ['reeds'], shore: [-4, 20], gap: 44, share: 0.7, groups: 200 },
    { kinds: ['rock'], shore: [-14, 26], gap: 120, share: 0.35, variants: [0, 2] },
    {
      kinds: ['lotus'],
      afloat: true,
      shapes: [
        { circle: [4650, 3850], radius: 260 },
        { circle: [3620, 3880], radius: 120 },
      ],
      gap: 120,
      share: 0.7,
    },
    { kinds: ['fern', 'fern', 'tallGrass'], on: ['forest'], gap: 66, share: 0.6 },
    { kinds: ['flowers', 'flowers', 'tallGrass'], on: ['meadow'], gap: 74, share: 0.42, groups: 420 },
    { kinds: ['tallGrass'], on: ['meadow', 'turf'], gap: 58, share: 0.6, groups: 230 },
  ],
  mists: [
    { at: [7060, 1560], z: 20, radius: 230, color: 0xdfeef2, thick: 0.75 },
    { at: [7060, 1640], z: 6, radius: 330, color: 0xcfe4ea, thick: 0.3 },
  ],
  lights: [
    { at: [6430, 4640], z: 40, color: 0xff9a40, reach: 330, power: 1.6 },
    { at: [4640, 2660], z: 40, color: 0xff9a40, reach: 280, power: 1.2 },
  ],
};
