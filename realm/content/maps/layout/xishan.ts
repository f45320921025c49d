/*
 * Describes the town map, 7168 by 5120, as plain data built once when the module loads. Lanes,
 * wall places and groves are declared first, and the layout then draws on them for its ground,
 * ways, closed land, things and planting. Repeated things go through row, which turns a list of
 * points into one thing for each and adds the same extra fields to all of them; since those are
 * spread last, they would also replace kind, x or y. These constants must stay above the layout,
 * which uses them while it is being built. Unlike qingye, this map has no monsters, and its safe
 * area reaches past all four edges.
 */
import type { Shape, Waypoint } from '../ground/Field';
import type { MapLayout, Thing } from './MapLayout';
import { spots, standingRoom } from './spots';

/**
 * These lines serve as cobbles on the ground and again as the first of the ways, so paint and ways
 * cannot drift apart. They break off on purpose at the canal: at x 1700 one lane ends at y 2740
 * and the next starts at 2460, with an arched bridge at 2600 in the gap, and at x 4740 it is the
 * same between 2740 and 2470. The market square is left out too, from 2950 to 4050, because paving
 * covers it; the ways bridge that stretch with a line of their own. Lanes that start at x -200 run
 * on beyond the left edge.
 */
const lanes: Shape[] = [
  {
    line: spots('-200,3330 560,3330 1300,3370 2000,3410 2950,3300'),
    width: 120,
  },
  {
    line: spots('4050,3300 4700,3210 4930,2960'),
    width: 120,
  },
  {
    line: spots('-200,4120 560,4140 1700,4160 2600,4090 3500,4130 4500,4090 5300,4140 5720,3960'),
    width: 120,
  },
  {
    line: spots('2000,3400 2060,3800 1990,4130'),
    width: 100,
  },
  {
    line: spots('1700,2740 1720,3380'),
    width: 115,
  },
  {
    line: spots('1700,2460 1710,2330 1850,2170 2600,2140 3550,2140 4300,2120 4740,2220 4740,2470'),
    width: 118,
  },
  {
    line: spots('4740,2740 4700,3210'),
    width: 115,
  },
  {
    line: spots('4740,2220 5250,2160 5700,1960 6200,1820'),
    width: 90,
  },
  {
    line: spots('4930,2990 5400,3050 6000,3160 6900,3160'),
    width: 130,
  },
];

/** A straight row of one kind of thing. */
const row = (kind: string, places: Waypoint[], more: Partial<Thing> = {}): Thing[] =>
  places.map(([x, y]) => ({ kind, x, y, ...more }));

/**
 * The pieces stand 516 apart: 347, 863, 1379 and so on. Between 2927 and 4073 the step is 1146
 * instead, which leaves the opening of the south gate around x 3500, with 573 on either side.
 * Bastions at 3290 and 3710 and the paifang at 3500 stand in it, and the paved street runs
 * through. A piece added inside that gap would bar the street between the spawn at y 3660 and the
 * gate at 4960. The last piece, at 7169, is centred on the right edge, so the wall does not end in
 * sight. Moving the wall means moving the bastions and the paifang as well.
 */
const cityWall = spots(
  '347,4580 863,4580 1379,4580 1895,4580 2411,4580 2927,4580 4073,4580 4589,4580 5105,4580 5621,4580 6137,4580 6653,4580 7169,4580',
);

/** Groves too thick to enter. */
const bamboo: Shape[] = [
  {
    area: spots('4950,700 5600,850 5500,1500 4900,1700 4700,1100'),
  },
];
/**
 * Closed to walkers and planted with oak and pine at a gap of 190, looser than the bamboo at 130,
 * which is why the two lists are separate. No layer uses these outlines, so the groves get no
 * ground of their own as those in qingye do. The corner at 6700,1900 cuts a notch into the eastern
 * grove: at y 1690 its edge lies at x 6490, which leaves the tea hut at 5900 and the end of its
 * lane outside. The western grove reaches 600,1500, and the way around the garden passes at x 640,
 * so there is little room to widen it.
 */
const woods: Shape[] = [
  {
    area: spots('5900,1100 7400,1500 7400,2700 6200,2600 5600,2300 6700,1900'),
  },
  {
    area: spots('-300,1500 600,1500 500,2350 -300,2400'),
  },
];

/**
 * Several heights must match by hand. The steps climb from 0 at y 1790 to 110 at y 1490, the z of
 * the temple terrace, whose edge is at y 1500. The two lions up there stand right on that edge, so
 * they are given z 110 outright. Boats carry -46, the level of the canal, while bridges and piers
 * are set to 0 so that they do not sink to the water. A person who is moved or added needs a place
 * in standingRoom too, or plants may grow where he stands. Gate 100101 leads to 100201 in qingye,
 * which leads back here.
 */
export const xishan: MapLayout = {
  id: '1001',
  resource: 'xishan',
  name: '西山镇',
  width: 7168,
  height: 5120,
  seed: 1001,

  spawn: [3500, 3660],
  gates: [{ id: 100101, at: [3500, 4960], arrival: [3500, 4790], targetMap: '1002', targetGate: 100201 }],
  npcs: [
    { id: 1101, name: '镇长李伯', role: 'elder', at: [3640, 3080], dir: 6 },
    { id: 1102, name: '铁匠老石', role: 'smith', at: [2560, 4070], dir: 6 },
    { id: 1103, name: '药师白芷', role: 'apothecary', at: [2640, 3290], dir: 6 },
    { id: 1104, name: '布商柳娘', role: 'tailor', at: [4340, 3260], dir: 6 },
    { id: 1105, name: '掌柜金算', role: 'shopkeeper', at: [6290, 3150], dir: 6 },
    { id: 1106, name: '酒娘秋月', role: 'innkeeper', at: [4430, 4080], dir: 6 },
    { id: 1107, name: '马夫阿青', role: 'stable', at: [2960, 4170], dir: 0 },
    { id: 1108, name: '船夫老葛', role: 'boatman', at: [5640, 3870], dir: 1 },
    { id: 1109, name: '玄真道长', role: 'master', at: [3660, 1250], dir: 6 },
    { id: 1110, name: '说书人百晓', role: 'storyteller', at: [3080, 3540], dir: 0 },
    { id: 1111, name: '守卫赵刚', role: 'guard', at: [3420, 4800], dir: 6 },
    { id: 1112, name: '花童小蝶', role: 'flowerGirl', at: [1840, 2290], dir: 5 },
  ],
  monsters: [],
  safe: [
    {
      area: spots('-200,-200 7400,-200 7400,5400 -200,5400'),
      sharp: true,
    },
  ],

  layers: [
    { cover: 'turf' },
    { cover: 'meadow', patches: { size: 300, share: 0.5 } },
    {
      cover: 'moss',
      soft: 50,
      rough: 30,
      shapes: [
        {
          area: spots('760,1240 1800,1200 1880,2020 760,2060'),
        },
      ],
    },
    {
      cover: 'earth',
      soft: 34,
      rough: 30,
      shapes: [
        {
          line: spots('600,3230 2000,3300 3500,3300 4900,3200'),
          width: 430,
        },
        {
          line: spots('3500,5300 3500,3300 3550,1900'),
          width: 380,
        },
        {
          line: spots('560,4080 2600,4030 3500,4080 4700,4030 5600,4080'),
          width: 390,
        },
        {
          line: spots('2150,2100 3500,2110 4850,2080'),
          width: 330,
        },
        {
          line: spots('5000,3050 6000,3130 7300,3130'),
          width: 330,
        },
        { circle: [3250, 4330], radius: 170 },
      ],
    },
    { cover: 'cobbles', soft: 12, rough: 9, shapes: lanes },
    {
      cover: 'paving',
      soft: 4,
      rough: 2,
      shapes: [
        {
          line: spots('3500,5300 3500,1700'),
          width: 180,
          sharp: true,
        },
        {
          line: spots('3500,1800 3500,1400'),
          width: 320,
          sharp: true,
        },
        {
          area: spots('2920,2990 4080,2990 4080,3620 2920,3620'),
          sharp: true,
        },
        {
          area: spots('2640,560 4410,560 4410,1480 2640,1480'),
          sharp: true,
        },
        {
          line: spots('-300,2745 1000,2765 1700,2745 3500,2735 4760,2755'),
          width: 74,
        },
        {
          line: spots('-300,2455 1000,2475 1700,2455 3500,2445 4760,2465'),
          width: 74,
        },
        {
          line: spots('5740,3290 7400,3270'),
          width: 90,
          sharp: true,
        },
      ],
    },
  ],
  rises: [
    {
      z: 300,
      edge: 14,
      rough: 28,
      face: 'cliff',
      shapes: [
        {
          area: spots('-900,-900 2500,-900 2350,250 1700,420 1000,330 560,700 300,1300 -900,1500'),
        },
        {
          area: spots('4700,-900 8200,-900 8200,1500 7000,1250 6400,700 5700,560 4900,330'),
        },
      ],
    },
    {
      z: 110,
      edge: 10,
      face: 'wall',
      shapes: [
        {
          area: spots('2600,-900 4450,-900 4450,1500 2600,1500'),
          sharp: true,
        },
      ],
    },
  ],
  ramps: [{ from: [3500, 1790, 0], to: [3500, 1490, 110], width: 300, steps: true }],
  waters: [
    {
      z: -46,
      deep: 40,
      bank: 12,
      kind: 'canal',
      shapes: [
        {
          line: spots(
            '-300,2600 1000,2620 1700,2600 3500,2590 4740,2610 5250,2800 5560,3250 6100,3560 7600,3620',
          ),
          width: 200,
        },
        {
          area: spots('5750,3340 6900,3330 7600,3330 7600,4150 6700,4130 5900,3850'),
        },
      ],
    },
    {
      z: -14,
      deep: 26,
      bank: 30,
      rough: 10,
      shapes: [
        {
          area: spots('900,1520 1250,1400 1620,1500 1700,1800 1300,1930 920,1830'),
        },
      ],
    },
  ],
  closed: [
    ...bamboo,
    ...woods,
    // Between two stalls of the market, a horse would step on the awning before it.
    { area: spots('3650,3318 3870,3318 3870,3380 3650,3380'), sharp: true },
  ],
  things: [
    // The south gate and the town wall.
    ...row('cityWall', cityWall),
    ...row('bastion', spots('3290,4580 3710,4580')),
    { kind: 'paifang', x: 3500, y: 4610 },
    ...row('lion', spots('3370,4720 3630,4720')),
    ...row('banner', spots('3330,4830 3670,4830')),
    { kind: 'cart', x: 4060, y: 4800 },
    { kind: 'haystack', x: 2700, y: 4820 },
    { kind: 'signpost', x: 3330, y: 4960 },
    // The market square.
    { kind: 'well', x: 3220, y: 3310 },
    { kind: 'stall', x: 3060, y: 3120, variant: 0 },
    { kind: 'stall', x: 3060, y: 3420, variant: 2 },
    { kind: 'stall', x: 3790, y: 3210, variant: 1 },
    { kind: 'stall', x: 3980, y: 3420, variant: 3 },
    { kind: 'stall', x: 3760, y: 3530, variant: 0 },
    { kind: 'pile', x: 3950, y: 3150, variant: 0 },
    { kind: 'pile', x: 3260, y: 3560, variant: 2 },
    { kind: 'pile', x: 3890, y: 3590, variant: 1 },
    { kind: 'table', x: 2990, y: 3590 },
    { kind: 'peach', x: 3240, y: 3040 },
    { kind: 'peach', x: 4010, y: 3060, variant: 1 },
    ...row(
      'lampPost',
      spots('3390,2990 3610,2990 3390,3640 3610,3640 3390,4180 3610,3900 3390,2210 3610,2210'),
    ),
    { kind: 'paifang', x: 3500, y: 2900 },
    // Along the west lane.
    { kind: 'house', x: 250, y: 3130, variant: 1 },
    { kind: 'house', x: 760, y: 3110, variant: 0 },
    { kind: 'house', x: 1290, y: 3080, variant: 4 },
    { kind: 'gardenWall', x: 1010, y: 3230, variant: 1 },
    { kind: 'shop', x: 2080, y: 3190, variant: 1 },
    { kind: 'shop', x: 2640, y: 3130, variant: 0 },
    { kind: 'lampPost', x: 1850, y: 3290 },
    { kind: 'lampPost', x: 2360, y: 3290 },
    { kind: 'pile', x: 2370, y: 3190, variant: 1 },
    { kind: 'banner', x: 2410, y: 3260, variant: 2 },
    { kind: 'stall', x: 1500, y: 3290, variant: 3 },
    // Along the south lane.
    { kind: 'house', x: 190, y: 3900, variant: 0, yaw: 14 },
    { kind: 'house', x: 700, y: 3940, variant: 2 },
    { kind: 'house', x: 1200, y: 3900, variant: 1 },
    { kind: 'house', x: 1700, y: 3930, variant: 4 },
    { kind: 'smithy', x: 2350, y: 3900 },
    { kind: 'house', x: 3010, y: 3890, variant: 3 },
    { kind: 'house', x: 3950, y: 3900, variant: 4 },
    { kind: 'tavern', x: 4520, y: 3860 },
    { kind: 'house', x: 5190, y: 3920, variant: 0, yaw: -16 },
    { kind: 'gardenWall', x: 950, y: 4020 },
    { kind: 'dyeRack', x: 1500, y: 4330 },
    { kind: 'dyeRack', x: 1000, y: 4320 },
    { kind: 'weaponRack', x: 2700, y: 4000 },
    { kind: 'table', x: 4300, y: 4230 },
    { kind: 'table', x: 4560, y: 4250 },
    { kind: 'table', x: 4800, y: 4220 },
    { kind: 'pile', x: 4900, y: 3990, variant: 1 },
    { kind: 'haystack', x: 3140, y: 4240 },
    { kind: 'cart', x: 2900, y: 4290 },
    { kind: 'well', x: 2130, y: 4260 },
    { kind: 'stall', x: 4060, y: 4260, variant: 0 },
    // East of the square.
    { kind: 'shop', x: 4330, y: 3090, variant: 2 },
    { kind: 'house', x: 5260, y: 3400, variant: 2, yaw: -30 },
    // The north bank, below the temple.
    { kind: 'house', x: 2250, y: 1960, variant: 1 },
    { kind: 'house', x: 2830, y: 1960, variant: 4 },
    { kind: 'shop', x: 4130, y: 1950, variant: 0 },
    { kind: 'house', x: 4640, y: 1980, variant: 3 },
    { kind: 'house', x: 2190, y: 1480, variant: 0, yaw: 24 },
    { kind: 'stall', x: 3090, y: 2330, variant: 1 },
    { kind: 'stall', x: 3960, y: 2320, variant: 3 },
    // Water, bridges and boats.
    ...row(
      'archBridge',
      [
        [3500, 2590],
        [1700, 2600],
        [4740, 2612],
      ],
      { z: 0 },
    ),
    { kind: 'archBridge', x: 5405, y: 3040, yaw: 80, z: 0 },
    { kind: 'boat', x: 1150, y: 2650, z: -46 },
    { kind: 'boat', x: 2500, y: 2620, z: -46, variant: 1 },
    { kind: 'boat', x: 4150, y: 2630, z: -46, yaw: 4 },
    { kind: 'boat', x: 6050, y: 3640, z: -46, yaw: 24 },
    { kind: 'boat', x: 6450, y: 3500, z: -46, variant: 1 },
    { kind: 'boat', x: 6600, y: 3820, z: -46, yaw: -30 },
    { kind: 'boat', x: 6950, y: 3520, z: -46 },
    { kind: 'pier', x: 6240, y: 3420, z: 0 },
    { kind: 'pier', x: 6760, y: 3420, z: 0 },
    // Warehouses at the harbour.
    { kind: 'house', x: 5880, y: 3010, variant: 2 },
    { kind: 'house', x: 6430, y: 3000, variant: 1 },
    { kind: 'house', x: 6950, y: 3000, variant: 2 },
    { kind: 'pile', x: 6150, y: 3130, variant: 0 },
    { kind: 'pile', x: 6660, y: 3130, variant: 1 },
    { kind: 'pile', x: 6080, y: 3270, variant: 2 },
    { kind: 'pile', x: 6890, y: 3280, variant: 0 },
    { kind: 'cart', x: 6480, y: 3230 },
    // The temple hill.
    { kind: 'hall', x: 3500, y: 980 },
    { kind: 'pagoda', x: 4220, y: 1130 },
    { kind: 'pavilion', x: 2790, y: 1190, variant: 0 },
    { kind: 'burner', x: 3500, y: 1400 },
    ...row('lion', spots('3310,1500 3690,1500'), { z: 110 }),
    ...row('stoneLamp', spots('3180,1440 3000,1440 3820,1440 3980,1440')),
    ...row('stoneLamp', spots('3310,1830 3690,1830')),
    ...row('pine', spots('2700,900 2760,700 4330,760'), { variant: 1 }),
    // The garden in the west.
    { kind: 'pavilion', x: 1260, y: 1350, variant: 1 },
    { kind: 'moonGate', x: 1500, y: 2110 },
    { kind: 'gardenWall', x: 1238, y: 2110, variant: 1 },
    { kind: 'gardenWall', x: 934, y: 2110 },
    { kind: 'gardenWall', x: 1762, y: 2110, variant: 1 },
    { kind: 'gardenWall', x: 782, y: 2002, yaw: 90 },
    { kind: 'gardenWall', x: 782, y: 1787, yaw: 90 },
    { kind: 'gardenWall', x: 1914, y: 2002, yaw: 90 },
    { kind: 'gardenWall', x: 1914, y: 1787, yaw: 90 },
    ...row('bamboo', spots('880,1380 980,1280 1690,1380 1800,1500 1830,1700')),
    { kind: 'crag', x: 1560, y: 1420 },
    { kind: 'rock', x: 960, y: 1900, variant: 2 },
    { kind: 'willow', x: 1010, y: 1990 },
    { kind: 'peach', x: 1740, y: 1960 },
    { kind: 'peach', x: 1360, y: 2010, variant: 1 },
    { kind: 'stoneLamp', x: 1420, y: 1350 },
    { kind: 'table', x: 1610, y: 2010 },
    // The tea hut on the eastern slope.
    { kind: 'hut', x: 5900, y: 1690 },
    { kind: 'table', x: 6140, y: 1760 },
    { kind: 'shrine', x: 6430, y: 1730 },
    { kind: 'stoneLamp', x: 6310, y: 1760 },
    { kind: 'fence', x: 5640, y: 1830 },
    { kind: 'haystack', x: 5600, y: 1720 },
    // Willows on the banks.
    ...row('willow', spots('560,2860 2240,2860 2900,2870 4050,2850 5570,2860')),
    ...row('willow', spots('330,2400 2450,2370 3060,2370'), { variant: 1 }),
    ...row('lampPost', spots('1000,2850 2560,2850 3780,2830 2050,2390 2780,2390 3900,2380 4500,2390')),
  ],
  clearings: [
    [3500, 3350, 420],
    [3500, 2590, 260],
    [1700, 2600, 260],
    [4740, 2610, 260],
    [5405, 3040, 290],
    [3500, 1640, 200],
    [3500, 1400, 420],
    // At the gates, and where people stand
    ...standingRoom('3500,4960 3640,3080 2560,4070 2640,3290 4340,3260 6290,3190 4430,4080'),
    ...standingRoom('2960,4170 5640,3870 3660,1250 3080,3540 3420,4800 1840,2290'),
  ],
  ways: [
    ...lanes,
    { line: spots('3500,5000 3500,1500'), width: 180 },
    { line: spots('1700,2440 4760,2450'), width: 60 },
    { line: spots('2950,3300 4050,3300'), width: 120 },
    // Around the garden, and along the outside of the wall
    { line: spots('1700,2330 1300,2280 680,2250 640,1500 900,1100 1700,1000'), width: 60 },
    { line: spots('1500,4860 5500,4860'), width: 40 },
  ],
  scatter: [
    { kinds: ['crag'], cliff: 'foot', gap: 130, share: 0.6 },
    { kinds: ['rock', 'bush', 'rock'], cliff: 'rim', gap: 52, share: 0.75, variants: [0, 3] },
    {
      kinds: ['pine', 'pine', 'oak'],
      shapes: [
        {
          area: spots('-400,-600 2450,-600 2300,200 1000,280 250,1100 -400,1350'),
        },
        {
          area: spots('4800,-600 7600,-600 7600,1350 6400,640 5000,300'),
        },
      ],
      gap: 170,
      share: 0.85,
    },
    {
      kinds: ['bamboo'],
      shapes: bamboo,
      gap: 130,
      share: 0.85,
    },
    {
      kinds: ['oak', 'pine', 'oak'],
      shapes: woods,
      gap: 190,
      share: 0.75,
    },
    {
      kinds: ['peach'],
      shapes: [
        {
          area: spots('1900,900 2560,900 2500,1750 2050,1700'),
        },
      ],
      gap: 190,
      share: 0.8,
    },
    { kinds: ['oak', 'oak', 'pine', 'oak', 'peach'], on: ['meadow', 'turf'], gap: 320, share: 0.5, away: 30 },
    {
      kinds: ['bush', 'bush', 'rock'],
      on: ['meadow', 'turf', 'moss'],
      gap: 150,
      share: 0.4,
      groups: 400,
      variants: [0, 3],
    },
    { kinds: ['bush'], on: ['earth'], gap: 210, share: 0.35 },
    {
      kinds: ['lotus'],
      afloat: true,
      shapes: [
        { circle: [1300, 1700], radius: 380 },
        { circle: [700, 2610], radius: 260 },
        { circle: [2950, 2600], radius: 150 },
      ],
      gap: 130,
      share: 0.6,
    },
    { kinds: ['flowers', 'tallGrass'], on: ['meadow', 'moss'], gap: 70, share: 0.5, groups: 330 },
    { kinds: ['tallGrass'], on: ['meadow', 'turf', 'earth'], gap: 62, share: 0.5, groups: 210 },
  ],
  lights: [{ at: [2650, 3920], z: 60, color: 0xff8a30, reach: 260, power: 1.4 }],
};
