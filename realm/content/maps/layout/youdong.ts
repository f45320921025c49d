/*
 * Describes one cave map as plain data: what is hollow, where gates, people, monsters and props
 * stand, and what light and growth fill it. The `halls` list does two jobs: it lays the floor at z
 * 0 within rock that stands at 380, and it bounds much of the scatter. Some scatter entries pick
 * single halls by their place in that list (1, 3, 5 and 9), so a new hall goes at the end, or
 * those numbers must move with it. The first way starts at y 4900, past the map's height of 4608,
 * which carries the cave mouth over the edge.
 */
import type { Shape } from '../ground/Field';
import type { MapLayout } from './MapLayout';
import { SOON_BACK } from './soonBack';
import { spots, standingRoom } from './spots';

/** The halls and ways that are hollow; all around them is rock. */
const halls: Shape[] = [
  {
    line: spots('640,4900 720,4330 940,3980 1180,3640'),
    width: 440,
  },
  {
    area: spots(
      '420,2620 640,2080 1180,1800 1700,1960 1840,2440 2240,2700 2180,3220 1760,3400 1480,3820 980,3780 700,3420',
    ),
  },
  {
    line: spots('1900,2950 2450,3160 3000,3060'),
    width: 420,
  },
  {
    area: spots(
      '2500,2480 2860,2060 3480,2120 4060,1880 4560,2240 4420,2760 4640,3160 4240,3560 3760,3600 3400,3920 2760,3760 2700,3300 2400,2960',
    ),
  },
  {
    line: spots('4300,3200 4850,3330 5300,3250'),
    width: 430,
  },
  {
    area: spots(
      '4960,2960 5180,2420 5700,2080 6200,2340 6080,2780 6380,3180 6200,3760 5700,3720 5480,4200 5000,4060 5120,3560',
    ),
  },
  {
    line: spots('3420,2300 3340,1750 3400,1300'),
    width: 430,
  },
  {
    area: spots('2420,780 3000,520 3900,520 4420,820 4380,1280 3860,1560 2900,1560 2460,1240'),
  },
  {
    line: spots('1160,2200 1100,1620 1560,1120 2600,1080'),
    width: 420,
  },
  {
    line: spots('4200,1080 4980,1040 5500,1300 5420,1760 5760,2300'),
    width: 410,
  },
];

/**
 * `roof` at 200 lies between the floor at 0 and the rock at 380; the map tests take ground above
 * it as no place for a prop. The rises run from rock to floor to the clefts at -520, each covering
 * less than the one before. Bridges give `z: 0` because cleft or water lies under them, and a
 * given z also exempts them from the dry-ground test. Coordinates are repeated by hand: moving the
 * gate at 715,4330 or a person means changing the `standingRoom` string, and moving a bridge means
 * changing its entry in `clearings`.
 */
export const youdong: MapLayout = {
  id: '1003',
  resource: 'youdong',
  name: '幽洞',
  width: 6656,
  height: 4608,
  seed: 1003,
  roof: 200,

  spawn: [900, 4020],
  gates: [{ id: 100301, at: [715, 4330], arrival: [840, 4110], targetMap: '1002', targetGate: 100202 }],
  npcs: [
    { id: 1301, name: '矿工老鲁', role: 'miner', at: [1130, 3830], dir: 5 },
    { id: 1302, name: '灵女幽兰', role: 'spirit', at: [3560, 3480], dir: 6 },
  ],
  monsters: [
    { id: '20008', kind: 'bat', name: '洞穴蝠', level: 18, count: 8, at: [1250, 2850], radius: 520 },
    { id: '20009', kind: 'spider', name: '晶背蛛', level: 20, count: 8, at: [5560, 3150], radius: 560 },
    { id: '20010', kind: 'ghost', name: '幽魂', level: 22, count: 6, at: [4300, 2700], radius: 240 },
    { id: '20011', kind: 'stoneGuard', name: '封门石卫', level: 24, count: 6, at: [3350, 1280], radius: 420 },
    {
      id: '20012',
      kind: 'stoneKing',
      name: '镇洞石王',
      level: 28,
      count: 1,
      at: [3400, 1000],
      radius: 90,
      respawn: SOON_BACK,
    },
  ],
  safe: [{ circle: [950, 3950], radius: 400 }],

  layers: [
    { cover: 'cavefloor' },
    { cover: 'gravel', patches: { size: 260, share: 0.34 }, soft: 30 },
    {
      cover: 'moss',
      soft: 46,
      rough: 30,
      shapes: [
        { circle: [3500, 2760], radius: 250 },
        { circle: [980, 2400], radius: 260 },
        { circle: [1640, 3150], radius: 210 },
      ],
    },
    {
      cover: 'flagstones',
      soft: 26,
      rough: 30,
      shapes: [
        {
          area: spots('2640,760 3400,640 4200,780 4200,1320 3400,1480 2640,1320'),
        },
        {
          line: spots('3420,2300 3360,1750 3400,1300'),
          width: 190,
        },
        {
          line: spots('3500,3560 3500,3180'),
          width: 150,
        },
      ],
    },
    {
      cover: 'earth',
      soft: 50,
      rough: 30,
      shapes: [
        {
          line: spots('640,4900 720,4330 900,3980 1120,3640'),
          width: 170,
        },
        { circle: [1080, 3860], radius: 150 },
      ],
    },
  ],
  rises: [
    {
      z: 380,
      edge: 1,
      face: 'cavewall',
      shapes: [
        {
          area: spots('-900,-900 7600,-900 7600,5900 -900,5900'),
          sharp: true,
        },
      ],
    },
    { z: 0, edge: 16, rough: 38, face: 'cavewall', shapes: halls },
    {
      z: -520,
      edge: 14,
      rough: 26,
      face: 'cavewall',
      shapes: [
        {
          line: spots('2080,1420 2110,1100 2060,700'),
          width: 200,
        },
        {
          line: spots('4760,1400 4790,1050 4860,600'),
          width: 210,
        },
        {
          line: spots('4700,2900 4740,3300 4690,3800'),
          width: 200,
        },
        {
          area: spots('560,2960 760,2900 900,3080 820,3290 620,3250'),
        },
        {
          area: spots('5900,2700 6200,2800 6250,3150 6020,3230 5880,3000'),
        },
      ],
    },
  ],
  ramps: [],
  waters: [
    {
      z: -18,
      deep: 50,
      bank: 50,
      rough: 20,
      kind: 'dark',
      shapes: [
        {
          area: spots('2880,2620 3200,2360 3700,2330 4100,2560 4130,2980 3850,3250 3350,3310 2950,3080'),
        },
      ],
      islands: [{ circle: [3500, 2780], radius: 215 }],
    },
    {
      z: -14,
      deep: 24,
      bank: 30,
      rough: 14,
      kind: 'dark',
      shapes: [
        { circle: [1480, 2420], radius: 130 },
        { circle: [1600, 2520], radius: 100 },
      ],
    },
  ],
  closed: [],
  things: [
    // The miners' camp at the way in.
    { kind: 'tent', x: 1240, y: 3690, variant: 2 },
    { kind: 'campfire', x: 1050, y: 3880 },
    { kind: 'lampPost', x: 620, y: 4200 },
    { kind: 'lampPost', x: 960, y: 4190 },
    { kind: 'pile', x: 1220, y: 3850 },
    { kind: 'pile', x: 790, y: 3830, variant: 1 },
    { kind: 'mineCart', x: 1560, y: 3380 },
    { kind: 'lampPost', x: 1780, y: 3330 },
    // The isle in the lake, in the one place that daylight finds.
    { kind: 'peach', x: 3480, y: 2720 },
    { kind: 'stoneLamp', x: 3380, y: 2860 },
    { kind: 'stoneLamp', x: 3640, y: 2850 },
    { kind: 'stoneBridge', x: 3500, y: 3130, z: 0 },
    { kind: 'guardian', x: 3330, y: 3390 },
    { kind: 'guardian', x: 3680, y: 3390 },
    // Bridges over the clefts.
    { kind: 'stoneBridge', x: 2095, y: 1125, yaw: 90, z: 0 },
    { kind: 'stoneBridge', x: 4790, y: 1050, yaw: 90, z: 0 },
    { kind: 'stoneBridge', x: 4735, y: 3300, yaw: 90, z: 0 },
    { kind: 'brazier', x: 1820, y: 1010 },
    { kind: 'brazier', x: 2360, y: 980 },
    { kind: 'brazier', x: 4500, y: 930 },
    { kind: 'brazier', x: 5080, y: 940 },
    { kind: 'brazier', x: 4460, y: 3160 },
    { kind: 'brazier', x: 5010, y: 3170 },
    // The sealed gate and those who guard it.
    { kind: 'sealedGate', x: 3400, y: 660 },
    { kind: 'guardian', x: 3010, y: 820 },
    { kind: 'guardian', x: 3790, y: 820 },
    { kind: 'brazier', x: 3120, y: 930 },
    { kind: 'brazier', x: 3680, y: 930 },
    { kind: 'column', x: 2780, y: 980 },
    { kind: 'column', x: 2790, y: 1280, variant: 1 },
    { kind: 'column', x: 4040, y: 980, variant: 1 },
    { kind: 'column', x: 4020, y: 1280 },
    { kind: 'ruinWall', x: 2680, y: 1420, variant: 1 },
    { kind: 'column', x: 3250, y: 1680, variant: 2 },
    { kind: 'column', x: 3540, y: 1700 },
    { kind: 'column', x: 3240, y: 2030 },
    { kind: 'column', x: 3560, y: 2060, variant: 1 },
    { kind: 'bones', x: 5820, y: 3560 },
    { kind: 'bones', x: 1900, y: 2620 },
    // Columns that carry the vault.
    { kind: 'rockPillar', x: 1120, y: 2980, variant: 1 },
    { kind: 'rockPillar', x: 1980, y: 2960 },
    { kind: 'rockPillar', x: 2740, y: 2560, variant: 1 },
    { kind: 'rockPillar', x: 4300, y: 3420 },
    { kind: 'rockPillar', x: 5540, y: 2960, variant: 1 },
    { kind: 'rockPillar', x: 5130, y: 3560 },
    { kind: 'rockPillar', x: 1230, y: 1760 },
    { kind: 'rockPillar', x: 5480, y: 1900 },
    // The great ones among what glows.
    { kind: 'greatShroom', x: 900, y: 2420 },
    { kind: 'greatShroom', x: 1240, y: 2190, variant: 1 },
    { kind: 'greatShroom', x: 1750, y: 2680 },
    { kind: 'greatShroom', x: 700, y: 2720, variant: 3 },
    { kind: 'greatShroom', x: 1560, y: 3080, variant: 2 },
    { kind: 'greatShroom', x: 2620, y: 3290 },
    { kind: 'greatCrystal', x: 5420, y: 2560 },
    { kind: 'greatCrystal', x: 5800, y: 2480, variant: 2 },
    { kind: 'greatCrystal', x: 6080, y: 3430, variant: 1 },
    { kind: 'greatCrystal', x: 5330, y: 3640 },
    { kind: 'greatCrystal', x: 5260, y: 3900, variant: 2 },
    { kind: 'greatCrystal', x: 4310, y: 2330, variant: 1 },
    { kind: 'greatCrystal', x: 5500, y: 1540, variant: 3 },
  ],
  clearings: [
    [3500, 3130, 230],
    [2095, 1125, 240],
    [4790, 1050, 240],
    [4735, 3300, 240],
    [3400, 1100, 230],
    [850, 4100, 130],
    // At the gates, and where people stand
    ...standingRoom('715,4330 1130,3830 3560,3480'),
  ],
  scatter: [
    { kinds: ['caveCrag', 'stalagmite'], cliff: 'foot', gap: 130, share: 0.6 },
    { kinds: ['caveRock', 'stalagmite'], cliff: 'foot', gap: 90, share: 0.5, variants: [0, 3] },
    { kinds: ['caveRock'], cliff: 'rim', gap: 80, share: 0.5, variants: [0, 2] },
    { kinds: ['shroom'], shapes: [halls[1]], gap: 150, share: 0.55, variants: [0, 4], groups: 330 },
    { kinds: ['crystal'], shapes: [halls[5], halls[9]], gap: 190, share: 0.5, variants: [0, 4], groups: 400 },
    { kinds: ['shroom', 'crystal'], shapes: halls, gap: 330, share: 0.34, variants: [0, 4] },
    { kinds: ['stalagmite', 'caveRock', 'caveRock'], shapes: halls, gap: 250, share: 0.34, variants: [0, 3] },
    { kinds: ['fern', 'tallGrass', 'flowers'], on: ['moss'], gap: 62, share: 0.7, shapes: halls },
    { kinds: ['reeds'], shore: [-2, 18], gap: 70, share: 0.25, shapes: [halls[3]] },
    {
      kinds: ['lotus'],
      afloat: true,
      shapes: [
        { circle: [3950, 3000], radius: 170 },
        { circle: [3080, 2680], radius: 130 },
      ],
      gap: 120,
      share: 0.7,
    },
  ],
  // Daylight from the mouth of the cave, which lies beyond the map.
  lights: [{ at: [700, 4840], z: 60, color: 0xe4e8da, reach: 950, power: 0.8 }],
  beams: [
    { at: [3500, 2760], radius: 270, color: 0xfff0c8, power: 3.4 },
    { at: [1080, 2560], radius: 120, color: 0xd8f0ff, power: 1.3 },
    { at: [5560, 3330], radius: 140, color: 0xe0d8ff, power: 1.2 },
  ],
  mists: [
    { at: [2100, 1050], z: -170, radius: 300, color: 0x2c6a80, thick: 0.34 },
    { at: [4800, 1000], z: -170, radius: 300, color: 0x4a3a80, thick: 0.34 },
    { at: [4720, 3350], z: -170, radius: 300, color: 0x3a4a90, thick: 0.34 },
    { at: [3500, 2900], z: 0, radius: 560, color: 0x3f6f80, thick: 0.16 },
  ],
};
