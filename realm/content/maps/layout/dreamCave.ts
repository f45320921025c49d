import type { Light, MapLayout } from './MapLayout';
import { mirrored } from './mirrored';
import { spots, standingRoom } from './spots';
import { youdong } from './youdong';

const cave = mirrored(youdong);

/** Nobody had dug or built here yet, and nothing grows beside the embers. */
const later = ['mineCart', 'tent', 'sealedGate', 'peach', 'stoneLamp', 'pile'];
const tender = ['lotus', 'reeds', 'fern'];

const ember = (at: Light['at'], reach: number): Light => ({ at, z: 60, color: 0xff5a1c, reach, power: 1.6 });

/** The cave of three hundred years ago: the stone king is awake, its lake and its clefts are aglow. */
export const dreamCave: MapLayout = {
  ...cave,
  id: 'dreamCave',
  resource: 'dreamCave',
  name: '旧梦幽洞',
  seed: 1005,
  layers: cave.layers.map((layer) => (layer.cover === 'moss' ? { ...layer, cover: 'ash' } : layer)),
  things: [
    ...cave.things.filter(({ kind }) => !later.includes(kind)),
    { kind: 'stoneHead', x: 3256, y: 700 },
    { kind: 'deadTree', x: 3176, y: 2720 },
  ],
  clearings: [...cave.clearings!, ...standingRoom('3236,2200')],
  scatter: cave.scatter.filter(({ kinds }) => !kinds.some((kind) => tender.includes(kind))),
  lights: [
    ...cave.lights,
    ...spots('2700,2850 3150,2400 3700,2600 3750,3050 3150,3260').map(([x, y]) => ember([x, y], 560)),
    ...spots('5150,2450 4560,1060 1870,1030 1920,3300').map(([x, y]) => ember([x, y], 480)),
  ],
  beams: cave.beams?.slice(0, 1),
  mists: cave.mists?.map((mist) => ({ ...mist, color: 0xa0381c })),
};
