import type { Figure } from '../core/Figure';
import { film } from '../core/motion';
import { loft, type Ring } from '../core/Shell';
import { Skeleton } from '../core/Skeleton';
import { identity } from '../core/vec';

const [TOP, RIM] = [46, 58];
/** Bowls that nobody has drunk from yet. */
const EMPTY = 7;

interface Turned {
  /** Its middle; by default that of the table. */
  at?: readonly [x: number, y: number];
  /** How high and how thick, from the top down. */
  rings: [z: number, radius: number][];
  colour: string;
  cols?: number;
  glow?: number;
}

/** Something turned on a wheel. */
const turned = ({ at: [x, y] = [0, 0], rings, colour, cols = 11, glow = 0 }: Turned) =>
  loft({
    rings: rings.map(([z, radius]): Ring => [x, y, z, radius, radius]),
    cols,
    bones: ['foot'],
    paint: (p) => p.base(colour, { gloss: 0.5, glow }),
  });

function bowl(at: readonly [x: number, y: number], filling: string) {
  const outside: [number, number][] = [
    [TOP + 10, 8.4],
    [TOP + 4, 6.6],
    [TOP, 3.6],
  ];
  // Hardly any hollow: from up there that would be a black hole.
  const inside: [number, number][] = [
    [TOP + 9.4, 0.3],
    [TOP + 9.4, 6.6],
    [TOP + 10, 8.4],
  ];
  return [
    turned({ at, rings: outside, colour: '#eef3ea', glow: 0.2 }),
    turned({ at, rings: inside, colour: filling, glow: 0.3 }),
  ];
}

/** Low and round, with a pot, one bowl of tea and seven empty ones. */
export function teaTable(): Figure {
  const around = (i: number, count: number, far: number) => {
    const angle = (i * 2 * Math.PI) / count;
    return [Math.sin(angle) * far, -Math.cos(angle) * far] as const;
  };
  const bowls = Array.from({ length: EMPTY + 1 }, (_, i) =>
    bowl(around(i, EMPTY + 1, 43), i ? '#dbe8dc' : '#a8521c'),
  );
  const stools = [1, 3, 5, 7].map((i) =>
    turned({
      at: around(i, 8, 96),
      rings: [
        [27, 0.3],
        [27, 15],
        [22, 16],
        [0, 12],
      ],
      colour: '#6b4427',
    }),
  );
  const skeleton = new Skeleton([{ name: 'foot', parent: null, head: [0, 0, 0], tail: [0, 0, 10] }]);
  return {
    skeleton,
    shells: [
      turned({
        rings: [
          [TOP, 0.3],
          [TOP, RIM],
          [TOP - 6, RIM],
          [TOP - 7, 14],
          [6, 12],
          [0, 26],
        ],
        colour: '#8a5a34',
        cols: 22,
      }),
      turned({
        rings: [
          [TOP + 25, 0.3],
          [TOP + 22, 3],
          [TOP + 20, 8],
          [TOP + 12, 14],
          [TOP, 9],
        ],
        colour: '#7a3b26',
      }),
      ...bowls.flat(),
      ...stools,
    ],
    clips: { stand: film(0.1, true, () => ({ turns: [identity], shifts: [[0, 0, 0]] })) },
    sockets: [],
  };
}
