import type { Spot } from '../ground/Field';
import type { MapFacts, MapObject } from './MapLayout';

const jars = (name: string, places: Spot[]): MapObject[] =>
  places.map((at, i) => ({
    id: `${name}${i + 1}`,
    model: 'taoguan',
    at,
    angle: 150 + i * 37,
    scale: 1 - (i % 3) * 0.12,
    breaks: true,
  }));

const chest: Spot = [7640, 1010];

/** The heights above the cave: one leaps up the cliff, then over the stream, to what the robbers have hidden. */
export const qingyeHeights: Pick<MapFacts, 'jumps' | 'triggers' | 'objects'> = {
  jumps: [
    { from: [5637, 1337], to: [6062, 1062] },
    { from: [5812, 1037], to: [5487, 1312] },
    { from: [6937, 1112], to: [7312, 1087] },
    { from: [7262, 1187], to: [6812, 1137] },
  ],
  triggers: [
    {
      shapes: [{ circle: chest, radius: 170 }],
      enter: [
        { type: 'MOTION', target: 'hoard', data: 'open,1' },
        { type: 'EFFECT', target: 'hoard', data: 'ef/changjing/hoard' },
        { type: 'LOG', data: '' },
      ],
    },
  ],
  objects: [
    { id: 'hoard', model: 'xiangzi_cangcuilou', at: chest, angle: 200, scale: 1.2 },
    ...jars('hoardJar', [
      [7545, 975],
      [7735, 1020],
      [7720, 1075],
    ]),
    // Under the old tree, for somebody who is late.
    { id: 'teaTable', model: 'chazhuo', at: [4270, 3745], room: 64 },
    // Those that a newcomer meets first, at the farm by the road.
    ...jars('farmJar', [
      [935, 3075],
      [985, 3110],
      [930, 3130],
    ]),
  ],
};
