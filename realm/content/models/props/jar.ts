/*
 * Builds a wine jar whose wall is ten curved pieces, two bands of five, each bound to a bone of
 * its own. One table of shards feeds the bones, the shells and the poses, so a piece keeps its
 * name, angle and throw in all three. Standing, dying and lying dead are a single formula, taken
 * at time 0, along the way and at time 1.
 */
import type { Pose } from '../core/Clip';
import type { Figure } from '../core/Figure';
import { film } from '../core/motion';
import type { Paint } from '../core/Paint';
import { loft, type Ring } from '../core/Shell';
import { type Bone, Skeleton } from '../core/Skeleton';
import { identity, radians, turn, type Vec } from '../core/vec';

const ring = (z: number, radius: number): Ring => [0, 0, z, radius, radius];

/** Shoulder and belly, from the top down. */
const bands = [
  [ring(70, 11), ring(69, 14), ring(66, 14), ring(62, 12), ring(56, 20), ring(46, 26)],
  [ring(46, 26), ring(34, 27), ring(20, 23), ring(10, 18)],
];
/** Shards in each of them. */
const AROUND = 5;

function glaze(p: Paint, isShoulder: boolean) {
  p.base(isShoulder ? '#4f8a7a' : '#a8693c', { gloss: isShoulder ? 0.85 : 0.35 });
  if (isShoulder) p.band(p.h - 5, 2.4, '#e4cf9a', { gloss: 0.6, raise: 0.3 });
  else for (const share of [0.3, 0.4]) p.band(p.h * share, 1.2, '#5a331c', { raise: -0.3 });
}

/** A wine jar made of its own shards: when it dies they fly apart and lie around its foot. */
export function jar(): Figure {
  const shards = bands.flatMap((rings, band) =>
    Array.from({ length: AROUND }, (_, i) => {
      const from = (i * 360) / AROUND;
      const middle = radians(from + 180 / AROUND);
      // A loft counts from the front, which is −y.
      const [x, y] = [Math.sin(middle), -Math.cos(middle)];
      // The remainder scatters the throws without chance, so every jar breaks alike. They run from
      // 14 to 42: shard 1 of the lower band gets 14 + (28 % 30) = 42.
      const far = 14 + ((i * 17 + band * 11) % 30);
      return { name: `shard${band}${i}`, rings, band, from, x, y, z: band ? 28 : 57, far };
    }),
  );
  const bone = (name: string, [x, y, z]: Vec): Bone => ({
    name,
    parent: null,
    head: [x, y, z],
    tail: [x, y, z + 10],
  });
  const skeleton = new Skeleton([
    bone('foot', [0, 0, 0]),
    ...shards.map(({ name, x, y, z }) => bone(name, [x * 20, y * 20, z])),
  ]);
  // Turns and shifts go to the bones by position, so foot comes first and the shards follow in the
  // skeleton's order. The height term rises before it falls: a shoulder piece with z 57 is at +9.5
  // halfway and at −52 at time 1, which leaves its bone's head at height 5.
  const broken = (time: number): Pose => ({
    turns: [identity, ...shards.map(({ x, y, band }) => turn([y, -x, 0], time * (band ? 80 : 45)))],
    shifts: [
      [0, 0, 0],
      ...shards.map(({ x, y, z, far }): Vec => [
        x * far * time,
        y * far * time,
        90 * time * (1 - time) - (z - 5) * time ** 2,
      ]),
    ],
  });
  return {
    skeleton,
    shells: [
      loft({
        rings: [ring(11, 0.3), ring(10, 18), ring(0, 15)],
        cols: 15,
        bones: ['foot'],
        paint: (p) => p.base('#6a4026'),
      }),
      // The red cloth over its mouth goes with the first shard.
      loft({
        rings: [ring(75, 0.3), ring(73, 8), ring(69, 12)],
        bones: [shards[0].name],
        paint: (p) => p.base('#b02a20'),
      }),
      ...shards.map(({ name, rings, band, from }) =>
        loft({
          rings,
          cols: 3,
          arc: [from, from + 360 / AROUND],
          bones: [name],
          paint: (p) => glaze(p, !band),
        }),
      ),
    ],
    clips: {
      stand: film(0.1, true, () => broken(0)),
      die: film(0.5, false, broken),
      death: film(0.1, true, () => broken(1)),
    },
    sockets: [],
  };
}
