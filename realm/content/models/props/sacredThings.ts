// Artefacts and relics. Each stands on the ground and is about 120 high.
import type { Paint } from '../core/Paint';
import { beast, cloud, meander, medallion, plate, scales, strew, taiji, trim } from '../core/patterns';
import { pearl } from '../core/pearl';
import { loft, type Ring, type Shell } from '../core/Shell';
import type { Vec } from '../core/vec';

type Brush = (p: Paint) => void;
type Shape = Partial<Parameters<typeof loft>[0]>;

const GOLD = '#e6bd62';
const gilded: Brush = (p) => p.base('#d9a845', { metal: 0.9, gloss: 0.7 });
const shining =
  (colour: string): Brush =>
  (p) =>
    pearl(p, colour);

/** A turned shape, from heights and radii listed from the top down. */
function lathe(profile: [z: number, radius: number][], paint: Brush, shape: Shape = {}): Shell {
  // The spread stands last, so a given shape wins over the defaults: SIX swaps 20 columns and 2
  // rows for 6 and 1. Put it earlier and the hexagons and boxes would come out as round as the
  // rest.
  return loft({
    rings: profile.map(([z, r]): Ring => [0, 0, z, r, r]),
    cols: 20,
    rows: 2,
    bones: [],
    paint,
    ...shape,
  });
}

/** A bent rod through points with their radii. */
function rod(points: [...Vec, number][], paint: Brush, front?: Vec): Shell {
  const rings = points.map(([x, y, z, r]): Ring => [x, y, z, r, r]);
  return loft({ rings, cols: 7, rows: 2, follow: true, front, bones: [], paint });
}

/**
 * Rings run from the upper pole to the lower by angle, with height from the cosine and radius from
 * the sine. The ends stop at 0.02 and 3.12, just short of 0 and π, so no ring shrinks to a point:
 * a ball of 34 ends in rings of about 0.7. Asking for more than 10 columns also doubles the rows.
 */
function ball([x, y, z]: Vec, radius: number, paint: Brush, cols = 10): Shell {
  const rings = [0.02, 0.5, 1.05, 1.57, 2.09, 2.64, 3.12].map((angle): Ring => {
    const r = radius * Math.sin(angle);
    return [x, y, z + radius * Math.cos(angle), r, r];
  });
  return loft({ rings, cols, rows: cols > 10 ? 2 : 1, bones: [], paint });
}

/** So many copies of a part, turned about the upright axis. */
function around(count: number, part: Shell, start = 0): Shell[] {
  return Array.from({ length: count }, (_, i) => {
    const angle = start + (i * 2 * Math.PI) / count;
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
    const at = (u: number, v: number): Vec => {
      const [x, y, z] = part.at(u, v);
      return [x * cos - y * sin, x * sin + y * cos, z];
    };
    // Keeps the part's settings and swaps only its at, which asks the original for a point and
    // then turns it. Paint, bones and the us and vs arrays are shared between the copies, so
    // changing one in place would change them all.
    return { ...part, at };
  });
}

const SIX = { cols: 6, rows: 1 };
const BOX = { cols: 16, square: 8, rows: 1 };

export function pagoda(): Shell[] {
  // Six lit windows, each centred in a sixth of the strip to suit the six columns of SIX. Each
  // starts a quarter of the way down and is as tall as the wall, so it runs out past the lower
  // edge.
  const wall: Brush = (p) => {
    p.base('#b02a20', { gloss: 0.4 });
    for (let i = 0; i < 6; i++) {
      const x = ((i + 0.5) * p.w) / 6;
      p.fill((c) => c.roundRect(x - 3, p.h * 0.25, 6, p.h, [3, 3, 0, 0]), '#ffe08a', { glow: 1 });
    }
  };
  const tiles: Brush = (p) => {
    gilded(p);
    for (let x = 0; x < p.w; x += 4)
      p.fill((c) => c.rect(x, 0, 1, p.h), '#8a5a1d', { metal: 0.8, raise: -0.4 });
  };
  // Each storey is 19 higher and 3.2 narrower than the one below. A roof ends one unit above the
  // next floor and slightly inside its wall: storey 0 closes at height 30 with radius 20, storey 1
  // starts at 29 with 20.8, so the joint is hidden. The topmost roof narrows to 1 and ends inside
  // the spire, which begins at 104.
  const storeys = [0, 1, 2, 3, 4].flatMap((i) => {
    const [z, r] = [10 + i * 19, 24 - i * 3.2];
    return [
      lathe(
        [
          [z + 13, r],
          [z, r],
        ],
        wall,
        SIX,
      ),
      lathe(
        [
          [z + 20, i === 4 ? 1 : r - 4],
          [z + 14, r + 3],
          [z + 13, r + 11],
          [z + 11, r],
        ],
        tiles,
        SIX,
      ),
    ];
  });
  return [
    lathe(
      [
        [10, 1],
        [10, 29],
        [5, 30],
        [4, 35],
        [0, 35],
      ],
      (p) => plate(p, '#4f9a80', GOLD, { metal: 0.2 }),
      SIX,
    ),
    ...storeys,
    lathe(
      [
        [124, 0.2],
        [112, 1.6],
        [104, 2.6],
      ],
      gilded,
      { cols: 6 },
    ),
    ball([0, 0, 113], 4, shining('#fff0b0')),
  ];
}

export function bell(): Shell[] {
  const body: Brush = (p) => {
    plate(p, '#a07a34', GOLD);
    trim(p, p.h * 0.24, 9, '#3f6a58', { edge: GOLD, ornament: meander, metal: 0.8 });
    trim(p, p.h * 0.76, 11, '#3f6a58', { edge: GOLD, ornament: cloud, metal: 0.8 });
    for (const at of [0.17, 0.5, 0.83]) taiji(p, p.w * at, p.h * 0.55, 26, GOLD);
  };
  // The second profile rises from the rim to the middle, against the usual top-down order, which
  // turns its surface inwards: it is the dark hollow seen from below.
  return [
    lathe(
      [
        [94, 0.3],
        [92, 16],
        [82, 28],
        [58, 33],
        [26, 37],
        [8, 44],
        [0, 48],
      ],
      body,
      { detail: 1.5 },
    ),
    lathe(
      [
        [0, 48],
        [10, 38],
        [40, 0.3],
      ],
      (p) => p.base('#2a1c0c'),
    ),
    rod(
      [
        [-15, 0, 88, 4],
        [-16, 0, 106, 4.5],
        [0, 0, 118, 5],
        [16, 0, 106, 4.5],
        [15, 0, 88, 4],
      ],
      (p) => scales(p, '#d9a845', 4, { metal: 0.8 }),
    ),
    ball([0, 0, 102], 6, shining('#ff7a4a')),
  ];
}

export function gourd(): Shell[] {
  const skin: Brush = (p) => {
    p.base('#5a2f9a', { gloss: 0.9, metal: 0.3 });
    strew(p, cloud, 24, 11, '#c9a2f0');
    medallion(p, p.middle, p.h * 0.64, 34, GOLD);
  };
  const ribbon = rod(
    [
      [15, 0, 64, 2],
      [30, -6, 66, 2],
      [43, -8, 50, 2],
      [46, -8, 32, 4],
      [46, -8, 16, 5],
      [46, -8, 15, 0.3],
    ],
    (p) => p.base('#c0302a'),
  );
  // The gold collar at the waist is wider than the skin beneath, 19 at height 64 where the skin is
  // about 16, so it covers it.
  return [
    lathe(
      [
        [108, 7],
        [100, 9],
        [92, 20],
        [80, 24],
        [68, 17],
        [62, 15],
        [52, 28],
        [32, 38],
        [12, 31],
        [3, 16],
      ],
      skin,
      { detail: 1.5 },
    ),
    lathe(
      [
        [121, 0.3],
        [118, 6],
        [112, 5],
        [110, 11],
        [104, 10],
      ],
      gilded,
    ),
    lathe(
      [
        [68, 17.5],
        [64, 19],
        [59, 19],
      ],
      gilded,
    ),
    lathe(
      [
        [6, 21],
        [2, 22],
        [0, 25],
      ],
      gilded,
    ),
    ...around(2, ribbon),
  ];
}

export function cauldron(): Shell[] {
  const bronze: Brush = (p) => plate(p, '#4a7a62', GOLD);
  const belly: Brush = (p) => {
    bronze(p);
    trim(p, p.h * 0.14, 10, '#8a6a2a', { edge: GOLD, ornament: meander, metal: 0.9 });
    for (const at of [0.17, 0.5, 0.83]) beast(p, p.w * at, p.h * 0.46, 28, GOLD);
  };
  // Starts inside the belly to hide its upper end: at height 46 it reaches out to 26 + 11 = 37,
  // where the bronze wall is about 40 from the axis.
  const leg = rod(
    [
      [0, 26, 46, 11],
      [0, 36, 32, 9],
      [0, 33, 14, 5],
      [0, 38, 3, 7],
      [0, 38, 0, 8],
    ],
    bronze,
    [1, 0, 0],
  );
  const ear = rod(
    [
      [40, -11, 84, 3.5],
      [46, -12, 106, 3.5],
      [47, 0, 111, 3.5],
      [46, 12, 106, 3.5],
      [40, 11, 84, 3.5],
    ],
    gilded,
    [1, 0, 0],
  );
  return [
    lathe(
      [
        [88, 46],
        [82, 41],
        [70, 46],
        [52, 45],
        [36, 32],
        [29, 0.3],
      ],
      belly,
      { detail: 1.5 },
    ),
    lathe(
      [
        [86, 38],
        [91, 40],
        [91, 47],
        [87, 47],
      ],
      gilded,
    ),
    lathe(
      [
        [101, 0.3],
        [99, 16],
        [93, 31],
        [88, 39],
      ],
      (p) => plate(p, '#4a7a62', GOLD, { width: 2.4 }),
    ),
    ball([0, 0, 111], 8, shining('#8ff0b0')),
    ...around(3, leg),
    ...around(2, ear),
  ];
}

export function scroll(): Shell[] {
  const sheet: Brush = (p) => {
    p.base('#f0e2b8', { glow: 0.25 });
    trim(p, 0, 10, '#2f4f9a', { edge: GOLD, ornament: cloud });
    trim(p, p.h - 10, 10, '#2f4f9a', { edge: GOLD, ornament: cloud });
    for (const at of [0.25, 0.75]) medallion(p, p.w * at, p.h / 2, 18, '#b0822a');
    taiji(p, p.middle, p.h / 2, 32, GOLD);
  };
  const steps = Array.from({ length: 11 }, (_, i) => i / 10);
  // back is both a flag and a distance: 0 gives the front, 1 a second sheet one unit behind it
  // with x reversed, so that it faces the other way. Both bow by 7 in the middle and not at all at
  // the edges; at u = 0.5 they lie at y 7 and 8. v runs from the top, 102, down to 18.
  const side = (back: number): Shell => ({
    at: (u, v) => [(u - 0.5) * 100 * (back ? -1 : 1), 7 * Math.sin(u * Math.PI) + back, 102 - v * 84],
    us: steps,
    vs: [0, 1],
    bones: [],
    paint: sheet,
    detail: back ? 0.7 : 1.6,
  });
  // The rolls stand at 54 with radius 7, so they cover the sheet's edges, which end at 50.
  const roll = [-54, 54].flatMap((x) => [
    rod(
      [
        [x, 0, 104, 0.3],
        [x, 0, 103, 7],
        [x, 0, 17, 7],
        [x, 0, 16, 0.3],
      ],
      (p) => {
        p.base('#2f4f9a', { gloss: 0.5 });
        strew(p, cloud, 14, 7, GOLD);
      },
    ),
    rod(
      [
        [x, 0, 114, 2.6],
        [x, 0, 6, 2.6],
      ],
      gilded,
    ),
    ball([x, 0, 115], 5, gilded),
    ball([x, 0, 5], 5, gilded),
  ]);
  return [side(0), side(1), ...roll];
}

export function dragonSeal(): Shell[] {
  const jade: Brush = (p) => {
    p.base('#4fb58f', { gloss: 0.9 });
    trim(p, p.h * 0.36, 16, '#2f8a6a', { edge: GOLD, ornament: cloud });
  };
  const hide: Brush = (p) => scales(p, '#e0b04a', 5, { metal: 0.8, gloss: 0.6 });
  // Mirrors in x alone. Turning with around(2) would also reverse y and put one of the two gilded
  // feelers behind the head.
  const pair = (points: [...Vec, number][], paint: Brush) =>
    [1, -1].map((side) =>
      rod(
        points.map(([x, y, z, r]) => [x * side, y, z, r]),
        paint,
      ),
    );
  // The body is one rod from the tail's tip, 0.5 thick, up through its coil to the neck at height
  // 102. The head is a second rod that overlaps that end, so move both together.
  return [
    lathe(
      [
        [42, 0.3],
        [42, 34],
        [38, 39],
        [8, 39],
      ],
      jade,
      BOX,
    ),
    lathe(
      [
        [9, 39],
        [8, 43],
        [0, 43],
        [0, 0.3],
      ],
      gilded,
      BOX,
    ),
    rod(
      [
        [32, 16, 66, 0.5],
        [28, 8, 50, 4],
        [16, -18, 49, 7],
        [-18, -16, 50, 8],
        [-22, 12, 54, 9],
        [6, 14, 62, 9],
        [16, 4, 78, 8],
        [2, 6, 94, 7],
        [0, 0, 102, 7],
      ],
      hide,
      [0, 0, 1],
    ),
    rod(
      [
        [0, 8, 103, 1],
        [0, 2, 104, 10],
        [0, -10, 102, 8],
        [0, -20, 100, 5.5],
        [0, -25, 101, 6],
        [0, -27, 101, 0.5],
      ],
      hide,
    ),
    ...pair(
      [
        [4, 0, 110, 2.2],
        [10, 6, 118, 1.8],
        [18, 10, 126, 0.3],
      ],
      (p) => p.base('#f4ecd0', { gloss: 0.7 }),
    ),
    ...pair(
      [
        [4, -23, 100, 1],
        [16, -24, 102, 1],
        [22, -20, 92, 0.8],
        [28, -20, 94, 0.2],
      ],
      gilded,
    ),
    ...[-6, 6].map((x) => ball([x, -11, 107], 2.4, shining('#ff4a30'), 6)),
    ball([-14, -24, 74], 8, shining('#ffe9d0')),
  ];
}

export function demonPearl(): Shell[] {
  const iron: Brush = (p) => plate(p, '#3a2f4a', GOLD);
  // Hides the imported pearl within this function: here it is a plain brush, handed to ball as it
  // stands.
  const pearl: Brush = (p) => {
    p.base('#6a28c8', { glow: 0.5, gloss: 1 });
    strew(p, cloud, 30, 20, '#e6b8ff');
  };
  // Bows outwards around the ball: at height 66 its inner side is at 43 − 4.4 = 38.6, clear of the
  // ball's 34. A larger ball needs a wider path.
  const claw = rod(
    [
      [10, 0, 26, 5],
      [30, 0, 38, 5],
      [43, 0, 66, 4.4],
      [39, 0, 96, 3],
      [24, 0, 120, 0.3],
    ],
    gilded,
  );
  // The ball's lowest point, 72 − 34 = 38, rests on the top ring of the stand. Starting the claws
  // at 45 degrees puts them on the diagonals and leaves the front of the pearl open to view.
  return [
    ball([0, 0, 72], 34, pearl, 20),
    lathe(
      [
        [38, 18],
        [30, 15],
        [22, 8],
        [12, 14],
        [6, 30],
        [0, 32],
      ],
      iron,
    ),
    ...around(4, claw, Math.PI / 4),
  ];
}
