import type { MapLayout } from './MapLayout';

export const youdong: MapLayout = {
  id: '1003',
  resource: 'youdong',
  name: '幽洞',
  width: 6656,
  height: 4608,
  seed: 1003,
  roof: 200,

  spawn: [900, 4080],
  gates: [{ id: 100301, at: [760, 4250], arrival: [900, 4080], targetMap: '1002', targetGate: 100202 }],
  npcs: [
    { id: 1301, name: '矿工老鲁', role: 'miner', at: [1130, 3880], dir: 5 },
    { id: 1302, name: '灵女幽兰', role: 'spirit', at: [3450, 3560], dir: 6 },
  ],
  monsters: [
    { kind: 'bat', name: '洞穴蝠', level: 18, count: 8, at: [1250, 2800], radius: 520 },
    { kind: 'spider', name: '晶背蛛', level: 20, count: 8, at: [5550, 3150], radius: 560 },
    { kind: 'ghost', name: '幽魂', level: 22, count: 6, at: [4350, 2350], radius: 260 },
    { kind: 'stoneGuard', name: '封门石卫', level: 24, count: 6, at: [3350, 1250], radius: 420 },
    { kind: 'stoneKing', name: '镇洞石王', level: 28, count: 1, at: [3400, 950], radius: 90 },
  ],
  safe: [{ circle: [950, 3950], radius: 420 }],

  layers: [{ cover: 'cavefloor' }],
  rises: [
    {
      z: 380,
      edge: 1,
      face: 'cavewall',
      shapes: [
        {
          area: [
            [-900, -900],
            [7600, -900],
            [7600, 5900],
            [-900, 5900],
          ],
          sharp: true,
        },
      ],
    },
    {
      z: 0,
      edge: 16,
      rough: 34,
      face: 'cavewall',
      shapes: [
        // The way in, the hall of mushrooms, the lake, the field of crystals, the sealed gate.
        {
          line: [
            [700, 4600],
            [760, 4250],
            [950, 3950],
            [1250, 3500],
          ],
          width: 420,
        },
        {
          area: [
            [500, 2300],
            [1100, 1900],
            [1900, 2100],
            [2200, 2800],
            [1900, 3500],
            [1100, 3650],
            [550, 3200],
          ],
        },
        {
          line: [
            [1900, 2900],
            [2500, 3050],
            [3000, 3000],
          ],
          width: 420,
        },
        {
          area: [
            [2600, 2200],
            [3300, 1900],
            [4200, 2050],
            [4600, 2700],
            [4300, 3500],
            [3400, 3800],
            [2700, 3400],
          ],
        },
        {
          line: [
            [4300, 3200],
            [4900, 3500],
            [5300, 3400],
          ],
          width: 420,
        },
        {
          area: [
            [4900, 2500],
            [5600, 2200],
            [6200, 2700],
            [6250, 3600],
            [5700, 4100],
            [5000, 3900],
            [4750, 3200],
          ],
        },
        {
          line: [
            [3400, 2200],
            [3450, 1700],
            [3400, 1200],
          ],
          width: 460,
        },
        {
          area: [
            [2500, 700],
            [3400, 520],
            [4300, 700],
            [4400, 1200],
            [3800, 1600],
            [2900, 1600],
            [2400, 1200],
          ],
        },
        {
          line: [
            [1300, 2200],
            [1400, 1500],
            [1900, 1150],
            [2600, 1100],
          ],
          width: 380,
        },
        {
          line: [
            [4200, 1100],
            [5000, 1200],
            [5500, 1700],
            [5600, 2400],
          ],
          width: 400,
        },
      ],
    },
    {
      z: -520,
      edge: 14,
      rough: 26,
      face: 'cavewall',
      shapes: [
        {
          line: [
            [2000, 1500],
            [2150, 900],
            [2150, 300],
          ],
          width: 190,
        },
        {
          line: [
            [4350, 1650],
            [4750, 1250],
            [4800, 700],
          ],
          width: 210,
        },
        {
          line: [
            [4400, 2900],
            [4750, 3300],
            [4700, 3900],
            [4650, 4400],
          ],
          width: 190,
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
      rough: 22,
      kind: 'dark',
      shapes: [
        {
          area: [
            [2950, 2550],
            [3400, 2300],
            [3950, 2450],
            [4150, 2850],
            [3900, 3250],
            [3400, 3350],
            [2950, 3050],
          ],
        },
      ],
    },
  ],
  closed: [],
  things: [
    { kind: 'stoneBridge', x: 2080, y: 1125, yaw: 90 },
    { kind: 'stoneBridge', x: 4780, y: 1180, yaw: 90 },
    { kind: 'stoneBridge', x: 4715, y: 3440, yaw: 90 },
  ],
  scatter: [],
  lights: [],
};
