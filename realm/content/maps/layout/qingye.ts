import type { MapLayout } from './MapLayout';

const road = [
  [-80, 3010],
  [500, 3020],
  [1050, 2900],
  [1800, 2720],
  [2500, 2860],
  [3150, 2700],
  [3800, 2420],
  [4500, 2480],
  [5060, 2640],
  [5600, 2900],
  [6150, 2720],
  [6380, 2250],
  [6330, 1750],
] as const;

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
    { id: 1205, name: '探路人燕三', role: 'scout', at: [6180, 1960], dir: 7 },
  ],
  monsters: [
    { kind: 'boar', name: '野猪', level: 3, count: 7, at: [1250, 3650], radius: 420 },
    { kind: 'wolf', name: '灰狼', level: 6, count: 8, at: [3300, 1950], radius: 480 },
    { kind: 'snake', name: '草花蛇', level: 9, count: 7, at: [3800, 5000], radius: 430 },
    { kind: 'stoneGuard', name: '遗迹石卫', level: 14, count: 6, at: [1600, 1050], radius: 420 },
    { kind: 'bandit', name: '黑风山贼', level: 12, count: 9, at: [6400, 4500], radius: 520 },
    { kind: 'banditChief', name: '黑风寨主', level: 15, count: 1, at: [6850, 4430], radius: 90 },
    { kind: 'wolf', name: '赤瞳狼', level: 10, count: 7, at: [6600, 3150], radius: 430 },
  ],
  safe: [{ circle: [600, 3000], radius: 520 }],

  layers: [
    { cover: 'meadow' },
    { cover: 'turf', patches: { size: 330, share: 0.36 } },
    {
      cover: 'earth',
      soft: 18,
      rough: 18,
      shapes: [
        { line: [...road], width: 105 },
        {
          line: [
            [1800, 2720],
            [1560, 2250],
            [1640, 1750],
            [1450, 1330],
          ],
          width: 70,
        },
        {
          line: [
            [5600, 2900],
            [5480, 3500],
            [5230, 4100],
            [5200, 4640],
            [5700, 4720],
            [6200, 4600],
          ],
          width: 80,
        },
        {
          line: [
            [2500, 2860],
            [2780, 3350],
            [3080, 3640],
            [3230, 3900],
          ],
          width: 62,
        },
        {
          line: [
            [1800, 2720],
            [1600, 3350],
            [1750, 4050],
            [2300, 4560],
            [3150, 4760],
            [4200, 5250],
            [5200, 4640],
          ],
          width: 78,
        },
        {
          line: [
            [3800, 2420],
            [4060, 2800],
            [4120, 3080],
          ],
          width: 60,
        },
        { circle: [6400, 4560], radius: 250 },
        { circle: [3270, 3960], radius: 90 },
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
          area: [
            [4300, -700],
            [9000, -700],
            [9000, 2100],
            [7900, 1950],
            [7400, 1620],
            [6900, 1500],
            [6500, 1560],
            [5900, 1420],
            [5300, 1050],
            [4700, 900],
            [4350, 400],
          ],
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
          area: [
            [700, 600],
            [1400, 500],
            [2250, 700],
            [2400, 1250],
            [2000, 1600],
            [1300, 1700],
            [750, 1450],
          ],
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
          area: [
            [5700, 4250],
            [6200, 3950],
            [7100, 3900],
            [7700, 4300],
            [7750, 5000],
            [7200, 5450],
            [6300, 5400],
            [5750, 5000],
          ],
        },
      ],
    },
    { z: 22, edge: 50, rough: 10, face: 'bank', shapes: [{ circle: [4180, 3560], radius: 210 }] },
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
          line: [
            [7300, -500],
            [7060, 300],
            [7150, 900],
            [7060, 1535],
          ],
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
          line: [
            [7060, 1560],
            [6980, 1900, 260],
            [6700, 2150],
            [6100, 2330],
            [5500, 2380],
            [4980, 2640],
            [4700, 3000],
            [4400, 3300],
          ],
          width: 190,
        },
        {
          area: [
            [3700, 3250],
            [4250, 3080],
            [4800, 3250],
            [4950, 3700],
            [4650, 4100],
            [4050, 4180],
            [3600, 3950],
            [3450, 3550],
          ],
        },
        {
          line: [
            [3750, 4000],
            [3400, 4450],
            [3020, 4760],
            [2700, 5300],
            [2550, 5900],
            [2600, 7000],
          ],
          width: 200,
        },
      ],
      fords: [
        { circle: [6100, 2330], radius: 150 },
        { circle: [2720, 5250], radius: 150 },
      ],
    },
  ],
  closed: [],
  things: [],
  scatter: [],
  lights: [],
};
