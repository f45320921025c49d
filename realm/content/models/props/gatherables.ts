import type { Figure } from '../core/Figure';
import { film, wave } from '../core/motion';
import type { Paint } from '../core/Paint';
import { pearl } from '../core/pearl';
import { loft, type Ring, type Shell } from '../core/Shell';
import { Skeleton } from '../core/Skeleton';
import { identity, turn } from '../core/vec';

/** The angle between two leaves that never cover each other. */
const GOLDEN = 2.4;

/** Stands on the bone "foot"; what is bound to "top" sways by so many degrees. Who comes by sees its +y side. */
export function rooted(shells: Shell[], sway: number): Figure {
  const skeleton = new Skeleton(
    ['foot', 'top'].map((name) => ({ name, parent: null, head: [0, 0, 0], tail: [0, 0, 10] })),
  );
  const stand = film(2.4, true, (time) => ({
    turns: [identity, turn([0, 1, 0], sway * wave(time))],
    shifts: [
      [0, 0, 0],
      [0, 0, 0],
    ],
  }));
  return { skeleton, shells, clips: { stand }, sockets: [] };
}

/** Something round that grows outwards at an angle: each ring is how far out, how high and how thick. */
function sprout(
  angle: number,
  rings: [out: number, z: number, radius: number][],
  cols: number,
  paint: (p: Paint) => void,
) {
  return loft({
    rings: rings.map(([out, z, radius]): Ring => [
      Math.sin(angle) * out,
      Math.cos(angle) * out,
      z,
      radius,
      radius,
    ]),
    cols,
    bones: ['top'],
    paint,
  });
}

const mound = (radius: number, height: number, colour: string) =>
  loft({
    rings: [
      [0, 0, height, 0.3, 0.3],
      [0, 0, height * 0.8, radius * 0.7, radius * 0.7],
      [0, 0, 0, radius, radius],
    ],
    cols: 7,
    bones: ['foot'],
    paint: (p) => p.base(colour),
  });

/** A tuft of long leaves, with stalks of glowing berries. */
export function herb(berries = '#ff3a2a'): Figure {
  const leaves = Array.from({ length: 13 }, (_, i) => {
    const [far, high] = [48 - i * 2.6, 26 + i * 3.4];
    return sprout(
      i * GOLDEN,
      [
        [far, high, 0.3],
        [far * 0.7, high * 0.85, 7],
        [far * 0.35, high * 0.5, 5],
        [2, 2, 1],
      ],
      4,
      (p) => p.base(i % 2 ? '#58c060' : '#8fe070', { gloss: 0.4, glow: 0.25 }),
    );
  });
  const stalks = Array.from({ length: 5 }, (_, i) => {
    const [angle, far, z] = [i * GOLDEN + 1, 8 + i * 4, 92 - i * 7];
    return [
      sprout(
        angle,
        [
          [far, z, 1],
          [far * 0.4, z / 2, 1.3],
          [0, 2, 1.6],
        ],
        4,
        (p) => p.base('#4a8a3a'),
      ),
      sprout(
        angle,
        [
          [far, z + 12, 0.3],
          [far, z + 9, 5.5],
          [far, z + 3, 6],
          [far, z - 1, 0.3],
        ],
        7,
        (p) => pearl(p, berries),
      ),
    ];
  });
  return rooted([...leaves, ...stalks.flat()], 3);
}

/** Golden prisms that break out of a rock. */
export function crystals(): Figure {
  const prisms = Array.from({ length: 8 }, (_, i) => {
    const [far, high, thick] = i ? [24 + (i % 3) * 11, 80 - i * 6, 8] : [3, 112, 13];
    return sprout(
      i * GOLDEN,
      [
        [far, high, 0.3],
        [far * 0.85, high * 0.8, thick],
        [far * 0.3, 6, thick * 0.8],
      ],
      5,
      (p) => p.base(i % 2 ? '#ffb83a' : '#ffe08a', { gloss: 1, glow: 0.55 }),
    );
  });
  return rooted([mound(40, 22, '#57525c'), ...prisms], 0);
}

/** A child's paper lamp that stands on the ground and burns. */
export function lamp(): Figure {
  const paper = loft({
    rings: [58, 56, 50, 38, 24, 14, 10].map((z, i): Ring => {
      const radius = [7, 11, 18, 22, 19, 12, 8][i];
      return [0, 0, z, radius, radius];
    }),
    cols: 10,
    bones: ['top'],
    paint(p) {
      p.base('#ffc45a', { glow: 0.95 });
      for (const y of [0, p.h - 5]) p.band(y, 5, '#8a4a22', { gloss: 0.5 });
    },
  });
  const flame = sprout(
    0,
    [
      [0, 66, 0.3],
      [0, 60, 3.5],
      [0, 54, 5],
    ],
    6,
    (p) => p.base('#fff3c0', { glow: 1 }),
  );
  return rooted([mound(13, 11, '#5a331c'), paper, flame], 4);
}

/** Somebody's height of pale silk, and the threads that hold it to the ground. */
export function cocoon(): Figure {
  const husk = loft({
    rings: [
      [0, 0, 120, 0.3, 0.3],
      [0, 0, 112, 12, 12],
      [0, 0, 88, 24, 22],
      [0, 0, 50, 27, 25],
      [0, 0, 16, 18, 17],
      [0, 0, 0, 8, 8],
    ],
    cols: 11,
    bones: ['top'],
    paint: (p) => {
      p.base('#d9d2ec', { gloss: 0.5, glow: 0.25 });
      for (let i = 1; i < 12; i++) p.band((p.h * i) / 12, 1.4, i % 2 ? '#9a86c8' : '#ffffff', { raise: 0.4 });
    },
  });
  const threads = Array.from({ length: 9 }, (_, i) =>
    sprout(
      i * GOLDEN,
      [
        [10, 96 - i * 5, 1.6],
        [34, 40 - i * 2, 1.4],
        [52 + (i % 3) * 8, 0, 2.4],
      ],
      4,
      (p) => p.base('#e9e4ff', { gloss: 0.6, glow: 0.4 }),
    ),
  );
  return rooted([husk, ...threads], 2);
}

/** A war drum on its side's rim, red, with a pale skin and a ring of nails. */
export function drum(): Figure {
  const barrel = loft({
    rings: [
      [0, 0, 64, 0.3, 0.3],
      [0, 0, 64, 24, 24],
      [0, 0, 60, 27, 27],
      [0, 0, 38, 34, 34],
      [0, 0, 16, 27, 27],
      [0, 0, 10, 20, 20],
    ],
    cols: 14,
    bones: ['top'],
    paint(p) {
      p.base('#9c2a1e', { gloss: 0.5 });
      p.band(0, p.h * 0.24, '#e8d8b0', { gloss: 0.3 });
      for (const share of [0.26, 0.86]) p.band(p.h * share, 3, '#d8a648', { gloss: 0.9, raise: 0.4 });
    },
  });
  return rooted([mound(26, 14, '#4a3020'), barrel], 0);
}

/** A wooden stake with a plank across, on which something may be nailed. */
export function stake(): Figure {
  const post = loft({
    rings: [
      [0, 0, 95, 0.3, 0.3],
      [0, 0, 92, 5, 5],
      [0, 0, 0, 7, 7],
    ],
    cols: 6,
    bones: ['foot'],
    paint: (p) => p.base('#7a5636'),
  });
  const plank = loft({
    rings: [
      [0, 7, 84, 0.3, 0.3],
      [0, 7, 83, 24, 2.5],
      [0, 7, 57, 24, 2.5],
      [0, 7, 56, 0.3, 0.3],
    ],
    cols: 8,
    bones: ['foot'],
    paint: (p) => p.base('#9a7248', { gloss: 0.2 }),
  });
  return rooted([mound(16, 9, '#5a4630'), post, plank], 0);
}

/** A boulder, with signs scratched into every side. */
export function slab(colour: string): Figure {
  const stone = loft({
    rings: [
      [3, 0, 50, 0.3, 0.3],
      [3, 1, 47, 15, 10],
      [1, 0, 36, 28, 18],
      [-2, 0, 16, 35, 24],
      [0, 0, 0, 32, 23],
    ],
    cols: 8,
    bones: ['foot'],
    paint(p) {
      p.base(colour);
      const size = p.h * 0.13;
      const signs = (context: { rect(x: number, y: number, w: number, h: number): void }) => {
        for (let i = 0; i < 12; i++) {
          const [x, y] = [(p.w * (i + 0.5)) / 12, p.h * 0.5];
          context.rect(x - size / 2, y, size, size * 0.25);
          context.rect(x - size / 2, y + size * 0.6, size, size * 0.25);
          context.rect(x - size * 0.12, y - size * 0.3, size * 0.25, size * (i % 3 ? 1.6 : 1));
        }
      };
      p.fill(signs, '#2f3128', { raise: -0.5 });
    },
  });
  return rooted([mound(40, 7, '#5a4630'), stone], 0);
}

/** A slip of bamboo in a cup, as long as those beside it. */
export function lot(): Figure {
  const cup = loft({
    rings: [
      [0, 0, 26, 0.3, 0.3],
      [0, 0, 26, 11, 11],
      [0, 0, 0, 12, 12],
    ],
    cols: 10,
    bones: ['foot'],
    paint: (p) => p.base('#8a4a2a', { gloss: 0.5 }),
  });
  const slip = loft({
    rings: [
      [0, 0, 70, 0.3, 0.3],
      [0, 0, 69, 5, 1.6],
      [0, 0, 20, 5, 1.6],
    ],
    cols: 6,
    bones: ['top'],
    paint(p) {
      p.base('#e8d49a', { gloss: 0.3 });
      p.band(0, p.h * 0.14, '#c8402a');
    },
  });
  return rooted([mound(22, 6, '#57525c'), cup, slip], 2);
}

/** A cricket on a tuft of moss, many times as large as life: one has to see it. */
export function cricket(): Figure {
  const green = (p: Paint) => p.base('#7d8f2e', { gloss: 0.7 });
  const body = loft({
    rings: [
      [0, 0, 36, 0.3, 0.3],
      [0, 0, 33, 8, 18],
      [0, 0, 24, 12, 28],
      [0, 0, 15, 8, 18],
      [0, 0, 13, 0.3, 0.3],
    ],
    cols: 8,
    bones: ['top'],
    paint: green,
  });
  const legs = [2.4, -2.4, 1.5, -1.5].map((angle, i) =>
    sprout(
      angle,
      [
        [44, 6, 1],
        [30, i < 2 ? 52 : 30, 2.4],
        [8, 22, 4],
      ],
      5,
      green,
    ),
  );
  const feelers = [0.35, -0.35].map((angle) =>
    sprout(
      angle,
      [
        [60, 54, 0.3],
        [38, 42, 1],
        [20, 26, 1.6],
      ],
      4,
      (p) => p.base('#3c4416'),
    ),
  );
  return rooted([mound(44, 10, '#4f7a34'), body, ...legs, ...feelers], 3);
}

/** A maple leaf that has just come down. */
export function mapleLeaf(): Figure {
  const lobes = Array.from({ length: 5 }, (_, i) =>
    sprout(
      (i - 2) * 0.85,
      [
        [i % 4 ? 46 : 34, 16, 0.3],
        [24, 20, 9],
        [2, 14, 5],
      ],
      6,
      (p) => p.base(i % 2 ? '#e8502a' : '#d23a22', { gloss: 0.4, glow: 0.2 }),
    ),
  );
  const stalk = sprout(
    Math.PI,
    [
      [36, 10, 1],
      [16, 12, 1.6],
      [0, 14, 2],
    ],
    4,
    (p) => p.base('#8a3a1e'),
  );
  return rooted([mound(40, 7, '#8a6a34'), ...lobes, stalk], 5);
}

/** A stone guard no higher than a knee, who sits and looks up with two bright eyes; a larger one that sleeps has shut them. */
export function pebble(size = 1): Figure {
  const isAwake = size === 1;
  const ball = (at: [x: number, y: number, z: number], radius: number, colour: string, glow = 0) =>
    loft({
      rings: [-1, -0.8, -0.4, 0, 0.4, 0.8, 1].reverse().map((share): Ring => {
        const r = Math.max(radius * Math.sqrt(1 - share * share), 0.3) * size;
        return [at[0] * size, -at[1] * size, (at[2] + share * radius) * size, r, r];
      }),
      cols: 8,
      bones: ['top'],
      paint: (p) => p.base(colour, { glow, gloss: glow }),
    });
  const stone = '#8c8f7c';
  const eye = (side: number) =>
    ball([side * 6, -19, 59], 3, isAwake ? '#ffd860' : '#4a4c40', isAwake ? 1 : 0);
  return rooted(
    [
      mound(30 * size, 8, '#57525c'),
      ball([0, 0, 24], 23, stone),
      ball([0, -3, 57], 17, '#9a9d88'),
      ...[-1, 1].flatMap((side) => [
        ball([side * 25, -4, 26], 9, stone),
        ball([side * 14, -22, 9], 9, stone),
        eye(side),
      ]),
    ],
    3,
  );
}

/** Loose earth, with some clods beside it. */
export function earth(): Figure {
  const clods = Array.from({ length: 6 }, (_, i) =>
    sprout(
      i * GOLDEN,
      [
        [34 + (i % 3) * 6, 9, 0.3],
        [33 + (i % 3) * 6, 7, 5],
        [32 + (i % 3) * 6, 0, 7],
      ],
      5,
      (p) => p.base(i % 2 ? '#7a5636' : '#5f422a'),
    ),
  );
  return rooted([mound(34, 24, '#6e4c30'), ...clods], 0);
}

/** A bamboo steamer under a white cloth. */
export function steamer(): Figure {
  const basket = loft({
    rings: [
      [0, 0, 40, 0.3, 0.3],
      [0, 0, 38, 18, 18],
      [0, 0, 30, 27, 27],
      [0, 0, 0, 27, 27],
    ],
    cols: 14,
    bones: ['foot'],
    paint(p) {
      p.base('#c89a58', { gloss: 0.3 });
      p.band(0, p.h * 0.5, '#f2ece0');
      for (const share of [0.62, 0.8]) p.band(p.h * share, 2.4, '#8a5f2c', { raise: 0.4 });
    },
  });
  return rooted([basket], 0);
}

/** A tea bowl on a round of wood, full and steaming. */
export function bowl(): Figure {
  const clay = loft({
    rings: [
      [0, 0, 22, 17, 17],
      [0, 0, 30, 23, 23],
      [0, 0, 29, 25, 25],
      [0, 0, 18, 20, 20],
      [0, 0, 10, 9, 9],
      [0, 0, 6, 10, 10],
    ],
    cols: 14,
    bones: ['top'],
    paint(p) {
      p.base('#e6ddc8', { gloss: 0.7 });
      p.band(0, p.h * 0.2, '#b98a3c', { gloss: 0.9, glow: 0.35 });
      p.band(p.h * 0.55, 2, '#4f7f8c', { gloss: 0.7 });
    },
  });
  return rooted([mound(30, 6, '#6a4a30'), clay], 1.5);
}

/** A crooked root that comes out of the ground, bends and goes in again. */
export function root(): Figure {
  const bend = (angle: number, far: number, high: number, thick: number) =>
    sprout(
      angle,
      [0, 0.15, 0.35, 0.6, 0.85, 1].map((share): [number, number, number] => [
        far * (share - 0.35),
        high * Math.sin(Math.PI * share) + 1,
        thick * (1 - share * 0.6),
      ]),
      6,
      (p) => {
        p.base('#7c5a3a', { gloss: 0.2 });
        for (let i = 1; i < 7; i++) p.band((p.h * i) / 7, 2, i % 2 ? '#4f3824' : '#9a7a4c', { raise: 0.3 });
      },
    );
  return rooted(
    [mound(26, 7, '#5f422a'), bend(0.4, 74, 26, 9), bend(2.3, 52, 18, 7), bend(4.2, 46, 14, 6)],
    1,
  );
}
