// What people carry about and put down: the story has the player look for it, and choose among it.
import type { Figure } from '../core/Figure';
import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { rooted } from './gatherables';

type Around = [x: number, y: number];
type Colours = Parameters<Paint['base']>;

/** Something round that stands upright: each ring is how high and how wide, from the top. */
function turned([x, y]: Around, rings: [z: number, radius: number][], paint: (p: Paint) => void, cols = 12) {
  return loft({
    rings: rings.map(([z, radius]): Ring => [x, y, z, radius, radius]),
    cols,
    bones: ['foot'],
    paint,
  });
}

const ball = (at: Around, z: number, radius: number, ...colours: Colours) =>
  turned(
    at,
    [1, 0.8, 0.3, -0.3, -0.8, -1].map((share) => [
      z + share * radius,
      Math.max(radius * Math.sqrt(1 - share ** 2), 0.3),
    ]),
    (p) => p.base(...colours),
    8,
  );

/** A board or a beam: half its length to the side, half its depth, and its height from foot to top. */
const beam = ([x, y]: Around, [long, deep]: Around, [from, to]: [number, number], colour: string) =>
  loft({
    rings: [
      [x, y, to, 0.3, 0.3],
      [x, y, to - 0.5, long, deep],
      [x, y, from + 0.5, long, deep],
      [x, y, from, 0.3, 0.3],
    ],
    cols: 8,
    square: 6,
    bones: ['foot'],
    paint: (p) => p.base(colour, { gloss: 0.2 }),
  });

const around = (count: number, far: number): Around[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count;
    return [Math.sin(angle) * far, Math.cos(angle) * far];
  });

/** A woven basket, heaped with round fruit. */
export function basket(fruit: string): Figure {
  const weave = turned(
    [0, 0],
    [
      [34, 24],
      [36, 31],
      [33, 31],
      [14, 27],
      [0, 21],
    ],
    (p) => {
      p.base('#b98848', { gloss: 0.2 });
      for (let i = 1; i < 7; i++) p.band((p.h * i) / 7, 2, i % 2 ? '#80592a' : '#dcb272', { raise: 0.3 });
    },
  );
  const heap = [...around(7, 19), ...around(4, 9)].map((at, i) =>
    ball(at, i < 7 ? 38 : 47, 10, fruit, { gloss: 0.7, glow: 0.1 }),
  );
  return rooted([weave, ...heap], 0);
}

/** A squat pot of honey that has run over, with a spoon in it. */
export function honeyPot(): Figure {
  const pot = turned(
    [0, 0],
    [
      [44, 13],
      [47, 18],
      [43, 19],
      [36, 27],
      [18, 30],
      [0, 20],
    ],
    (p) => {
      p.base('#e9dcc0', { gloss: 0.7 });
      p.band(0, p.h * 0.42, '#f0a018', { gloss: 1, glow: 0.35 });
      for (const share of [0.5, 0.62]) p.band(p.h * share, 3, '#f0a018', { gloss: 1, glow: 0.35 });
    },
  );
  const honey = turned(
    [0, 0],
    [
      [45.5, 0.3],
      [45, 15],
    ],
    (p) => p.base('#ffb52a', { gloss: 1, glow: 0.5 }),
  );
  return rooted([pot, honey, beam([5, 0], [2, 2], [40, 76], '#8a5a30')], 0);
}

const flatPlate = () =>
  turned(
    [0, 0],
    [
      [10, 20],
      [14, 34],
      [11, 34],
      [0, 17],
    ],
    (p) => {
      p.base('#e6ddc8', { gloss: 0.7 });
      p.band(p.h * 0.3, 3, '#4f7f8c', { gloss: 0.7 });
    },
  );

/** Licked clean. */
export function plate(): Figure {
  const bottom = turned(
    [0, 0],
    [
      [10.5, 0.3],
      [10, 21],
    ],
    (p) => p.base('#f2ead8', { gloss: 0.8 }),
  );
  return rooted([flatPlate(), bottom], 0);
}

/** Wide and flat, with something in it that one would rather not taste. */
export function dish(...colours: Colours): Figure {
  const heap = [...around(5, 14), [0, 0] as Around].map((at, i) => ball(at, i < 5 ? 16 : 24, 9, ...colours));
  return rooted([flatPlate(), ...heap], 0);
}

/** One scale of a snake as long as a street, on a plate that is too small for it. */
export function scale(): Figure {
  const horn = loft({
    rings: [
      [0, 8, 74, 0.3, 0.3],
      [0, 7, 66, 14, 2],
      [0, 4, 48, 27, 3],
      [0, 1, 28, 25, 3],
      [0, 0, 12, 12, 3],
    ],
    cols: 10,
    bones: ['foot'],
    paint(p) {
      p.base('#7a62c8', { gloss: 1, glow: 0.25 });
      for (let i = 1; i < 6; i++) p.band((p.h * i) / 6, 2.4, i % 2 ? '#c8b6ff' : '#4a3a90', { gloss: 1 });
    },
  });
  return rooted([flatPlate(), horn], 0);
}

/** Logs, split and tied, one upon another. */
export function firewood(): Figure {
  const logs = [0, 1, 2].flatMap((row) =>
    Array.from({ length: 4 - row }, (_, i): Shell => {
      const [side, z] = [(i - (3 - row) / 2) * 19, 10 + row * 16];
      // Each lies away from the eye and shows its pale end.
      return loft({
        rings: [
          [side, -38, z, 0.3, 0.3],
          [side, -37, z, 9, 9],
          [side, 34, z, 9, 9],
          [side, 35, z, 0.3, 0.3],
        ],
        cols: 7,
        bones: ['foot'],
        paint(p) {
          p.base('#6f4c2e');
          p.band(0, p.h * 0.2, '#e2c08a');
        },
      });
    }),
  );
  return rooted(logs, 0);
}

/** Cloth shoes, side by side. */
export function shoes(places = [-15, 15], colour = '#2f4468'): Figure {
  const pair = places.map((x) =>
    loft({
      rings: [
        [x, 6, 20, 6, 9],
        [x, 6, 22, 9, 13],
        [x, 0, 12, 11, 22],
        [x, -2, 5, 12, 25],
        [x, -2, 0, 12, 25],
      ],
      cols: 10,
      bones: ['foot'],
      paint(p) {
        p.base(colour, { gloss: 0.2 });
        p.band(p.h * 0.82, p.h * 0.18, '#efe6d2');
      },
    }),
  );
  return rooted(pair, 0);
}

/** A wooden pail with iron hoops, full to the brim. */
export function bucket(): Figure {
  const staves = turned(
    [0, 0],
    [
      [44, 25],
      [46, 30],
      [0, 23],
    ],
    (p) => {
      p.base('#9a6a3c', { gloss: 0.2 });
      for (const share of [0.35, 0.8]) p.band(p.h * share, 4, '#4a4a50', { gloss: 0.8, raise: 0.3 });
    },
  );
  const water = turned(
    [0, 0],
    [
      [41.5, 0.3],
      [41, 26],
    ],
    (p) => p.base('#5fa8c8', { gloss: 1, glow: 0.2 }),
  );
  return rooted([staves, water], 0);
}

/** A ham on its bone, smoked dark. */
export function ham(): Figure {
  const meat = turned(
    [0, 0],
    [
      [62, 4],
      [56, 9],
      [38, 19],
      [18, 25],
      [4, 17],
      [0, 0.3],
    ],
    (p) => {
      p.base('#8a3524', { gloss: 0.8 });
      p.band(p.h * 0.3, 4, '#e8c8a0', { gloss: 0.6 });
      p.band(p.h * 0.62, 3, '#5a2016', { gloss: 0.6 });
    },
  );
  const bone = turned(
    [0, 0],
    [
      [82, 0.3],
      [80, 6],
      [74, 3.4],
      [58, 3.4],
    ],
    (p) => p.base('#f0e6cc'),
  );
  return rooted([meat, bone], 0);
}

/** A bench for two, without anybody on it. */
export function bench(): Figure {
  const legs = [-34, 34].map((x) => beam([x, 0], [4, 10], [0, 36], '#6a4628'));
  return rooted([beam([0, 0], [50, 14], [34, 42], '#a8774a'), ...legs], 0);
}

/** A war flag on its pole, stuck into the ground. */
export function flag(colour: string): Figure {
  const cloth = loft({
    rings: [
      [27, 0, 104, 25, 1],
      [24, 0, 82, 23, 1],
      [29, 0, 60, 26, 1],
    ],
    cols: 8,
    bones: ['top'],
    paint(p) {
      p.base(colour, { glow: 0.15 });
      p.band(p.h * 0.1, 3, '#e8c878', { gloss: 0.6 });
      p.band(p.h * 0.86, 3, '#e8c878', { gloss: 0.6 });
    },
  });
  const pole = turned(
    [0, 0],
    [
      [116, 0.3],
      [108, 3],
      [0, 3.4],
    ],
    (p) => p.base('#6a4628'),
    6,
  );
  return rooted([cloth, pole], 4);
}

/** A spade that leans in the earth. */
export function spade(): Figure {
  const blade = beam([0, 0], [13, 2.5], [0, 34], '#8f979e');
  const handle = turned(
    [0, 0],
    [
      [92, 0.3],
      [90, 3],
      [30, 3],
    ],
    (p) => p.base('#9a7248'),
    6,
  );
  return rooted([blade, handle, beam([0, 0], [12, 3], [88, 94], '#7a5636')], 0);
}

/** A wide hat of straw that has blown off somebody's head. */
export function hat(): Figure {
  const straw = turned(
    [0, 0],
    [
      [30, 0.3],
      [24, 14],
      [10, 32],
      [3, 42],
      [0, 41],
    ],
    (p) => {
      p.base('#dcb85a', { gloss: 0.2 });
      for (let i = 1; i < 9; i++) p.band((p.h * i) / 9, 1.6, '#a8803a', { raise: 0.3 });
      p.band(p.h * 0.3, 5, '#3c7a4a');
    },
    16,
  );
  return rooted([straw], 0);
}

/** Of dark wood, standing on its teeth: where its foot is, and how large it is. */
function combShells(z: number, size: number): Shell[] {
  const at = (height: number) => z + height * size;
  const teeth = Array.from({ length: 9 }, (_, i) =>
    beam([(i - 4) * 7 * size, 0], [2 * size, 3], [at(0), at(26)], '#8a4a2a'),
  );
  return [beam([0, 0], [33 * size, 4], [at(24), at(40)], '#c07038'), ...teeth];
}

export const comb = (): Figure => rooted(combShells(0, 1), 0);

/** What somebody has left on a stone, or leaning against it. */
const keepsakes: Record<'staff' | 'comb' | 'gourd', () => Shell[]> = {
  staff() {
    const wood = (p: Paint) => p.base('#a8743c', { gloss: 0.4 });
    const rings: Ring[] = [
      [-8, 26, 128, 0.3, 0.3],
      [-8, 26, 126, 9, 9],
      [-4, 26, 116, 10, 10],
      [-3, 26, 108, 4, 4],
      [34, 30, 0, 3.4, 3.4],
    ];
    return [loft({ rings, cols: 8, bones: ['foot'], paint: wood })];
  },
  comb: () => combShells(38, 0.95),
  gourd: () => [
    ball([0, 0], 57, 19, '#d89a3a', { gloss: 0.9 }),
    ball([0, 0], 83, 12, '#d89a3a', { gloss: 0.9 }),
    beam([0, 0], [4, 4], [93, 102], '#6a4628'),
    turned(
      [0, 0],
      [
        [75, 9],
        [73, 12],
        [70, 9],
      ],
      (p) => p.base('#c8302a'),
    ),
  ],
};

/** A stone to sit on, with what its owner has left there. */
export function seatOf(what: keyof typeof keepsakes): Figure {
  const stone = turned(
    [0, 0],
    [
      [40, 0.3],
      [39, 24],
      [30, 36],
      [12, 40],
      [0, 36],
    ],
    (p) => p.base('#8f9186'),
    9,
  );
  return rooted([stone, ...keepsakes[what]()], 0);
}

/** What a large beast has trodden into the earth: one print for each foot that it puts down. */
export function prints(feet: number): Figure {
  const spots: Around[] = [
    [-26, 26],
    [24, 12],
    [-22, -20],
    [28, -34],
  ];
  const pad = ([x, y]: Around, radius: number) =>
    turned(
      [x, y],
      [
        [5, 0.3],
        [4.6, radius * 0.8],
        [3, radius],
      ],
      (p) => p.base('#2c2018'),
      8,
    );
  const print = ([x, y]: Around) => [
    pad([x, y], 9),
    ...[-9, -3, 3, 9].map((side) => pad([x + side, y + 13 - Math.abs(side) / 3], 3.4)),
  ];
  const earth = turned(
    [0, 0],
    [
      [3, 0.3],
      [2.6, 48],
      [0, 56],
    ],
    (p) => p.base('#8a6a44'),
    12,
  );
  return rooted([earth, ...spots.slice(0, feet).flatMap(print)], 0);
}

/** A star that has come down, no larger than a child, and still warm. */
export function star(): Figure {
  const points = Array.from({ length: 5 }, (_, i): Shell => {
    const angle = (i * 2 * Math.PI) / 5;
    const [side, up] = [Math.sin(angle), Math.cos(angle)];
    return loft({
      rings: [
        [side * 38, 0, 46 + up * 38, 0.4, 0.4],
        [side * 18, 0, 46 + up * 18, 10, 7],
        [0, 0, 46, 13, 10],
      ],
      cols: 6,
      bones: ['top'],
      paint: (p) => p.base('#ffe27a', { gloss: 0.8, glow: 0.85 }),
    });
  });
  return rooted(points, 6);
}

/** A heap of dry grass, with stalks that stick out of it. */
export function hay(): Figure {
  const heap = turned(
    [0, 0],
    [
      [30, 0.3],
      [27, 20],
      [16, 38],
      [0, 46],
    ],
    (p) => p.base('#cfa94a'),
    9,
  );
  const stalks = Array.from({ length: 26 }, (_, i): Shell => {
    const [angle, out] = [i * 2.4, 10 + (i % 5) * 8];
    const [x, y] = [Math.sin(angle), Math.cos(angle)];
    return loft({
      rings: [
        [x * (out + 22), y * (out + 22), 34 - out * 0.45, 0.4, 0.4],
        [x * out, y * out, 26 - out * 0.4, 2.2, 2.2],
      ],
      cols: 4,
      bones: ['foot'],
      paint: (p) => p.base(i % 2 ? '#efd07a' : '#b8903a'),
    });
  });
  return rooted([heap, ...stalks], 0);
}

/** A roll of clean linen. */
export function linen(): Figure {
  const roll = turned(
    [0, 0],
    [
      [26, 0.3],
      [26.5, 8],
      [26, 20],
      [0, 20],
    ],
    (p) => {
      p.base('#f2ece0');
      for (const share of [0.45, 0.6, 0.75]) p.band(p.h * share, 1.4, '#c8bca4', { raise: 0.3 });
    },
  );
  return rooted([roll, beam([24, -6], [18, 6], [0, 3], '#f2ece0')], 0);
}

/** What a gust has left behind: grass laid flat all one way, and leaves that still stand in the air. */
export function gust(): Figure {
  const blades = Array.from({ length: 16 }, (_, i): Shell => {
    const [x, y] = [((i * 37) % 90) - 50, ((i * 53) % 70) - 35];
    return loft({
      rings: [
        [x + 34, y + 3, 4, 0.4, 0.4],
        [x + 14, y, 11, 2.4, 2.4],
        [x, y, 0, 2.8, 2.8],
      ],
      cols: 4,
      bones: ['foot'],
      paint: (p) => p.base(i % 2 ? '#b8c46a' : '#8a9a4a'),
    });
  });
  const leaves = Array.from({ length: 9 }, (_, i): Shell => {
    const [angle, z] = [i * 0.9, 24 + i * 8];
    const [x, y] = [Math.sin(angle) * (14 + i * 3), Math.cos(angle) * (14 + i * 3)];
    return loft({
      rings: [
        [x + 8, y, z + 5, 0.4, 0.4],
        [x, y, z, 6, 2],
        [x - 8, y, z - 3, 0.4, 0.4],
      ],
      cols: 5,
      bones: ['top'],
      paint: (p) => p.base(i % 2 ? '#e8742a' : '#f2b23a', { glow: 0.25 }),
    });
  });
  return rooted([...blades, ...leaves], 12);
}

/** Light that falls through a crack, and the bright spot where it strikes the ground. */
export function daylight(): Figure {
  const shaft = (x: number, radius: number, height: number) =>
    turned(
      [x, 0],
      [
        [height, 0.4],
        [height - 4, radius * 0.5],
        [2, radius],
      ],
      (p) => p.base('#fff6cf', { glow: 1 }),
      8,
    );
  const spot = turned(
    [0, 0],
    [
      [3, 0.3],
      [2.6, 34],
      [0, 42],
    ],
    (p) => p.base('#ffeaa0', { glow: 0.8 }),
  );
  return rooted([spot, shaft(-12, 3, 96), shaft(0, 5, 150), shaft(13, 2.5, 74)], 0);
}

/** A sheet of paper on a post; what has happened to it shows in its lower half. */
export function notice(stain?: string): Figure {
  const post = turned(
    [0, 0],
    [
      [100, 0.3],
      [98, 4],
      [0, 5],
    ],
    (p) => p.base('#6a4628'),
    6,
  );
  const sheet = loft({
    rings: [
      [0, 6, 98, 0.3, 0.3],
      [0, 6, 97, 25, 1.5],
      [0, 6, 45, 25, 1.5],
      [0, 6, 44, 0.3, 0.3],
    ],
    cols: 8,
    square: 6,
    bones: ['foot'],
    paint(p) {
      p.base('#f6efdc', { glow: 0.1 });
      for (const share of [0.26, 0.36, 0.46]) p.band(p.h * share, 2.4, '#5a5246');
      if (stain) p.band(p.h * 0.56, p.h * 0.34, stain);
    },
  });
  return rooted([post, sheet], 0);
}

/** A torn page that the wind has taken, and what else it carries along. */
export function page(): Figure {
  const sheet = loft({
    rings: [
      [15, 4, 104, 0.3, 0.3],
      [14, 5, 103, 19, 1.4],
      [2, 12, 84, 22, 1.4],
      [-6, 6, 62, 19, 1.4],
      [-7, 5, 61, 0.3, 0.3],
    ],
    cols: 8,
    square: 6,
    bones: ['top'],
    paint(p) {
      p.base('#fbf4df', { glow: 0.35 });
      for (let i = 1; i < 6; i++) p.band((p.h * (i + 0.6)) / 7, 1.8, '#5a5246');
    },
  });
  return rooted([sheet, ...gust().shells], 16);
}
