/*
 * Supplies the parts that buildings are put together from: coats in four styles, tiled roofs,
 * fronts with pillars and bays, windows, lanterns, name boards and steps. Each function adds
 * shapes to the mesh it is given and returns nothing; the mesh.at frame around a call decides
 * where they land. Within a frame x runs across, -y to the front and z up. Larger parts call
 * smaller ones: front hands each bay to fillBay, which draws windows and panels with lattice, and
 * roof finishes with its ridge caps.
 */
import { Material, type Mesh, paint, type Paint, type Point, rgb, shade } from '../mesh/Mesh';
import { mix } from '../random';

/** What a building is made of. Its front looks towards the eye, along -y. */
export interface Style {
  /**
   * A bare hex colour, unlike the paints beside it, because roof shades it into several coats of
   * its own.
   */
  tile: number;
  timber: Paint;
  wall: Paint;
  trim: Paint;
  base: Paint;
}

/**
 * The satisfies at the end checks every entry against Style yet keeps the exact keys, so a
 * misspelt style name fails to compile.
 */
export const styles = {
  /** White walls under grey tiles. */
  plain: {
    tile: 0x686a6c,
    timber: paint(Material.wood, 0x6b4a30, 0.1),
    wall: paint(Material.plaster, 0xd9cdb2, 0.03),
    trim: paint(Material.wood, 0x4c3322, 0.1),
    base: paint(Material.masonry, 0x8d8678, 0.1),
  },
  /** Red pillars, for inns and shops. */
  bright: {
    tile: 0x5a625f,
    timber: paint(Material.wood, 0x8c3524, 0.08),
    wall: paint(Material.plaster, 0xdccba6, 0.03),
    trim: paint(Material.wood, 0x5a2a1c, 0.1),
    base: paint(Material.masonry, 0x948c7c, 0.1),
  },
  /** Weathered boards. */
  poor: {
    tile: 0x756c5e,
    timber: paint(Material.wood, 0x6f5a43, 0.15),
    wall: paint(Material.wood, 0x8d7454, 0.2),
    trim: paint(Material.wood, 0x57452f, 0.15),
    base: paint(Material.masonry, 0x857d6d, 0.12),
  },
  /** Glazed tiles and vermilion. */
  temple: {
    tile: 0x9c7838,
    timber: paint(Material.wood, 0x9c3320, 0.06),
    wall: paint(Material.plaster, 0xb5523c, 0.04),
    trim: paint(Material.wood, 0xb98a3c, 0.08),
    base: paint(Material.masonry, 0xa7a192, 0.08),
  },
} satisfies Record<string, Style>;

const paper = paint(Material.paper, 0xe8d3a0, 0.04);
const gold = paint(Material.metal, 0xc99a3c, 0.05);
const dark = paint(Material.plain, 0x1c140e);

/** Distance between two ridges of tiles, and length of one tile down the slope. */
const RIDGE = 15;
const COURSE = 19;

/**
 * Before tiles are added, the surface stands at eaves + rise along the ridge, at eaves in the
 * middle of a side and at eaves + lift in the corners.
 */
export interface Roof {
  /** Half its size at the eaves. */
  halfWidth: number;
  halfDepth: number;
  /** Height of the eaves and of the ridge above them. */
  eaves: number;
  rise: number;
  /** Half the length of the ridge; the whole width makes gables, less makes four slopes. */
  ridge: number;
  /** How far the corners bend up. */
  lift?: number;
  color: number;
}

export function roof(mesh: Mesh, shape: Roof) {
  const { halfWidth, halfDepth, eaves, rise, ridge, color } = shape;
  const lift = shape.lift ?? 22;
  // Two slopes leave the ends open, and closing them is left to the caller, as house does with
  // gables.
  const gabled = ridge >= halfWidth;
  // Steep at the ridge, flatter at the eaves, turned up at the corners.
  const bend = (v: number) => (1 - v) * 0.62 + (1 - v) * (1 - v) * 0.38;
  // The fifth power keeps the bend near the corner: with a lift of 22, the eaves halfway along
  // rise only about 0.7.
  const corner = (across: number, v: number) => lift * Math.pow(Math.abs(across), 5) * v * v;
  const surface = (x: number, v: number) => eaves + rise * bend(v) + corner(x / halfWidth, v);
  const slopes: { turn: number; half: number; deep: number; top: number }[] = [
    { turn: 0, half: halfWidth, deep: halfDepth, top: ridge },
    { turn: 180, half: halfWidth, deep: halfDepth, top: ridge },
  ];
  if (!gabled) {
    // The end slopes are triangles, hence a top of 0. They start at the tip of the ridge, which is
    // why shift moves them outwards below.
    const side = { half: halfDepth, deep: halfWidth - ridge, top: 0 };
    slopes.push({ turn: 90, ...side }, { turn: -90, ...side });
  }
  const base = rgb(color);
  for (const { turn, half, deep, top } of slopes) {
    const shift = turn === 90 || turn === -90 ? ridge : 0;
    // Tiles are fitted in whole numbers. A half depth of 163 with a rise of 119 makes a slope of
    // 202, so 11 rows; eaves 506 long get 34 ridges.
    const rows = Math.max(3, Math.round(Math.hypot(deep, rise) / COURSE));
    const ridges = Math.round((half * 2) / RIDGE);
    mesh.at({ yaw: turn }, () => {
      const at = (u: number, v: number): Point => {
        const x = (u * 2 - 1) * half;
        // Beyond the ridge a column of tiles begins on the slanting edge between two slopes: with
        // top 100 and half 200, the one at x = 150 begins halfway down. The inner max prevents a
        // division by zero when half equals top.
        const start = Math.max(0, (Math.abs(x) - top) / Math.max(1, half - top));
        const down = gabled || Math.abs(x) <= top ? v : mix(Math.min(1, start), 1, v);
        const wave = Math.abs(Math.sin(u * ridges * Math.PI));
        // Each course starts 2.2 low and climbs back to the surface at its lower edge, so it seems
        // to lie over the next one.
        const step = (down * rows) % 1;
        const z = eaves + rise * bend(down) + corner(x / half, down);
        return [x, -shift - deep * down, z + Math.pow(wave, 0.7) * 6.5 + (1 - step) * -2.2];
      };
      // Six columns to a ridge and three rows to a course let the sheet follow the waves and
      // steps; coarser counts would flatten them.
      mesh.sheet(ridges * 6, rows * 3, at, { material: Material.rooftile, color: base }, undefined, [
        ridges,
        rows,
      ]);
      // Round ends of the tiles along the eaves.
      const end: Paint = { material: Material.stone, color: shade(base, 1.25), vary: 0.12 };
      // The added half sets each disc on the crest of a tile wave; i / ridges alone would hit the
      // valleys.
      for (let i = 0; i < ridges; i++) {
        const u = (i + 0.5) / ridges;
        const [x, y, z] = at(u, 1);
        mesh.at({ x, y: y - 1, z: z - 7 }, () => disc(mesh, 6.2, end));
      }
      // Twelve short beams follow the upturned edge, which one straight beam would miss at the
      // corners.
      const y = at(0.5, 1)[1];
      for (let i = 0; i < 12; i++) {
        const [a, b] = [at(i / 12, 1), at((i + 1) / 12, 1)];
        mesh.beam(
          [a[0], y + 5, a[2] - 14],
          [b[0], y + 5, b[2] - 14],
          8,
          9,
          paint(Material.wood, 0x5a3a26, 0.08),
        );
      }
    });
  }
  // Has to stay outside the loop, where the constant ridges hides the function of that name.
  ridges(mesh, shape, surface, gabled, base);
}

function disc(mesh: Mesh, radius: number, coat: Paint) {
  const ring: Point[] = Array.from({ length: 8 }, (_, i) => {
    const angle = (i / 8) * Math.PI * 2;
    return [Math.cos(angle) * radius, 0, Math.sin(angle) * radius];
  });
  mesh.face(ring, coat);
}

/**
 * Covers the seams between slopes, working in the unturned frame of the roof. It takes surface
 * from roof so that the caps bend exactly as the slopes do.
 */
function ridges(
  mesh: Mesh,
  { halfWidth, halfDepth, eaves, rise, ridge }: Roof,
  surface: (x: number, v: number) => number,
  gabled: boolean,
  base: readonly [number, number, number],
) {
  const cap: Paint = { material: Material.stone, color: shade(base, 0.62), vary: 0.05 };
  const light: Paint = { material: Material.stone, color: shade(base, 0.95), vary: 0.05 };
  const top = eaves + rise;
  const half = Math.min(ridge, halfWidth);
  const line: Point[] = [];
  for (let i = 0; i <= 12; i++) {
    const t = i / 6 - 1;
    line.push([t * (half + 4), 0, top + 8 + Math.pow(Math.abs(t), 4) * 12]);
  }
  mesh.tube(
    line,
    line.map(() => 9),
    8,
    cap,
    true,
  );
  mesh.tube(
    line.map(([x, y, z]): Point => [x, y, z + 9]),
    line.map(() => 4.5),
    6,
    light,
    true,
  );
  // Curled ends of the ridge.
  for (const side of [-1, 1]) {
    const x = side * (half + 2);
    mesh.tube(
      [
        [x, 0, top + 16],
        [x + side * 9, 0, top + 30],
        [x + side * 5, 0, top + 44],
        [x - side * 5, 0, top + 46],
      ],
      [8, 7, 5, 2],
      7,
      light,
    );
    for (const front of [-1, 1]) {
      const points: Point[] = [];
      for (let i = 0; i <= 8; i++) {
        const v = i / 8;
        // On a gable the cap runs straight down, 7 inside the edge; on a hipped roof it goes from
        // the end of the ridge out to the corner.
        const px = gabled ? halfWidth - 7 : mix(ridge, halfWidth, v);
        // The first 7 clears the tile waves, which rise at most 6.5 above the surface; the last
        // point gets 7 more to tip upwards.
        points.push([side * px, front * halfDepth * v, surface(px, v) + 7 + (i === 8 ? 7 : 0)]);
      }
      mesh.tube(
        points,
        points.map(() => 6.5),
        7,
        cap,
        true,
      );
    }
  }
}

export type Bay = 'wall' | 'window' | 'door' | 'open' | 'panel' | 'shop';

/** One side of a building: pillars, and what fills the bays between them. */
export function front(mesh: Mesh, width: number, height: number, bays: Bay[], style: Style) {
  // Needs at least one bay. Pillars number one more than the bays, since both ends have one.
  const step = width / bays.length;
  for (let i = 0; i <= bays.length; i++) {
    mesh.at({ x: -width / 2 + i * step, y: -3 }, () => {
      mesh.tube(
        [
          [0, 0, 0],
          [0, 0, height],
        ],
        [8, 7.5],
        9,
        style.timber,
      );
      mesh.lathe(
        [
          [13, 0],
          [13, 5],
          [9, 10],
        ],
        10,
        style.base,
      );
    });
  }
  mesh.box(width, 12, 14, style.timber, { y: -2, z: height - 24 });
  mesh.box(width, 9, 8, style.trim, { y: -4, z: height - 42 });
  bays.forEach((bay, i) => {
    // Room is left for pillars and beams: a width of 430 in three bays and a height of 236 give
    // each fill about 129 by 196.
    mesh.at({ x: -width / 2 + (i + 0.5) * step }, () => fillBay(mesh, bay, step - 14, height - 40, style));
  });
}

function fillBay(mesh: Mesh, bay: Bay, wide: number, high: number, style: Style) {
  const w = wide / 2;
  if (bay === 'wall' || bay === 'window') {
    mesh.face(
      [
        [-w, 4, 0],
        [w, 4, 0],
        [w, 4, high],
        [-w, 4, high],
      ],
      style.wall,
    );
    mesh.box(wide, 5, 40, style.trim, { y: 2 });
  }
  if (bay === 'window') {
    // A bay of 129 by 196 reaches both upper bounds and gets a window of 90 by 92, starting 66
    // above the floor.
    const [ww, low, hw] = [Math.min(wide * 0.74, 90), 66, Math.min(92, high - 80)];
    // The paper ends up at y 3, just before the wall face at y 4; set further back, it would
    // vanish behind the plaster.
    mesh.at({ y: 1, z: low }, () => lattice(mesh, ww, hw, style.trim, 4, 4));
    mesh.box(ww + 14, 12, 6, style.timber, { y: -2, z: low - 7 });
  }
  if (bay === 'panel') {
    // Leaves are about 42 wide and never fewer than two; a bay of 129 gets three of 43.
    const leaves = Math.max(2, Math.round(wide / 42));
    const each = wide / leaves;
    for (let i = 0; i < leaves; i++) {
      mesh.at({ x: -w + (i + 0.5) * each, y: 2 }, () => {
        mesh.box(each - 2, 5, 66, style.timber, { z: 0 });
        mesh.box(each - 14, 3, 44, style.trim, { y: -3, z: 11 });
        mesh.at({ z: 70 }, () => lattice(mesh, each - 4, high - 74, style.timber, 3, 7));
      });
    }
  }
  if (bay === 'door') {
    mesh.face(
      [
        [-w, 5, 0],
        [w, 5, 0],
        [w, 5, high],
        [-w, 5, high],
      ],
      style.wall,
    );
    // No hole is cut, the leaves simply stand before an unbroken wall. A bay of 129 by 196 gets
    // the full 104 by 186, and a smaller one shrinks the door to fit between pillars and beams.
    const open = Math.min(wide - 8, 104);
    const tall = Math.min(high - 6, 186);
    for (const side of [-1, 1]) {
      mesh.at({ x: (side * open) / 4, y: 1 }, () => {
        mesh.box(open / 2 - 1, 5, tall, style.timber);
        mesh.box(open / 2 - 14, 3, tall * 0.36, style.trim, { y: -3, z: 12 });
        mesh.box(open / 2 - 14, 3, tall * 0.42, style.trim, { y: -3, z: tall * 0.5 });
        // Moves the knob towards the seam between the leaves, to 8 from it on either side.
        mesh.at({ x: -side * (open / 4 - 8), y: -4, z: tall * 0.46 }, () =>
          mesh.lathe(
            [
              [5, -5],
              [5, 0],
              [2, 3],
            ],
            8,
            gold,
          ),
        );
      });
      mesh.box(10, 14, tall + 8, style.trim, { x: (side * (open + 8)) / 2, y: 0 });
    }
    mesh.box(open + 28, 14, 11, style.trim, { z: tall });
    mesh.box(open + 20, 26, 8, style.base, { y: -10 });
  }
  if (bay === 'open' || bay === 'shop') {
    // A dark room with a counter.
    mesh.face(
      [
        [-w, 46, 0],
        [w, 46, 0],
        [w, 46, high],
        [-w, 46, high],
      ],
      dark,
    );
    mesh.face(
      [
        [-w, 2, 0],
        [w, 2, 0],
        [w, 46, 0],
        [-w, 46, 0],
      ],
      paint(Material.wood, 0x4b3826, 0.1),
    );
    // Only a shop has the counter and wares; an open bay ends with the dark back and the floor.
    if (bay === 'shop') {
      mesh.box(wide - 6, 30, 62, style.timber, { y: 4 });
      mesh.box(wide, 36, 6, style.trim, { y: 2, z: 62 });
      for (let i = 0; i < 5; i++) {
        const x = -w + 18 + i * ((wide - 36) / 4);
        // The list holds one colour for each of the five wares, so it has to grow with the loop.
        const ware = paint(Material.plain, [0xb5752f, 0x8f3a2a, 0x5e7a3a, 0xd2b46a, 0x6a7f8c][i], 0.2);
        mesh.at({ x, y: -2, z: 68 }, () =>
          mesh.lathe(
            [
              [8, 0],
              [11, 8],
              [8, 18],
              [5, 21],
              [6, 24],
            ],
            9,
            ware,
          ),
        );
      }
    }
  }
}

/** A window of thin bars with lit paper behind. */
export function lattice(mesh: Mesh, wide: number, high: number, coat: Paint, across: number, up: number) {
  const w = wide / 2;
  mesh.face(
    [
      [-w, 2, 0],
      [w, 2, 0],
      [w, 2, high],
      [-w, 2, high],
    ],
    paper,
  );
  for (const side of [-1, 1]) mesh.box(6, 8, high, coat, { x: side * (w - 3) });
  mesh.box(wide, 8, 6, coat);
  mesh.box(wide, 8, 6, coat, { z: high - 6 });
  // Counting from 1 skips the frame: across is the number of fields, so 4 gives three bars. They
  // stand before the paper, which lies at y 2.
  for (let i = 1; i < across; i++) mesh.box(2.6, 4, high, coat, { x: -w + (i * wide) / across, y: -1 });
  for (let i = 1; i < up; i++) mesh.box(wide, 4, 2.6, coat, { y: -1, z: (i * high) / up });
}

/** A red paper lantern hanging from its top. */
export function lantern(mesh: Mesh, x: number, y: number, z: number, size = 1) {
  // The given point is where the cord is tied, so everything inside hangs at negative heights,
  // down to 58 times size.
  mesh.at({ x, y, z, scale: size }, () => {
    mesh.tube(
      [
        [0, 0, 0],
        [0, 0, -12],
      ],
      [0.8, 0.8],
      4,
      dark,
    );
    mesh.lathe(
      [
        [6, -14],
        [6, -11],
      ],
      9,
      gold,
    );
    const skin: Paint = { material: Material.paper, color: rgb(0xd2331c) };
    mesh.lathe(
      [
        [6, -40],
        [13, -36],
        [16, -28],
        [16, -24],
        [13, -17],
        [6, -14],
      ],
      12,
      skin,
    );
    mesh.lathe(
      [
        [4, -43],
        [6, -40],
      ],
      9,
      gold,
    );
    mesh.tube(
      [
        [0, 0, -43],
        [0, 0, -58],
      ],
      [2.4, 1],
      5,
      paint(Material.cloth, 0xb8341c),
    );
  });
}

/** A board with gold strokes, as over a door. The strokes only suggest letters. */
export function plaque(mesh: Mesh, wide: number, high: number, color = 0x2b1c14) {
  mesh.box(wide, 5, high, paint(Material.wood, color, 0.05), { z: -high / 2 });
  for (const z of [-high / 2, high / 2 - 3]) mesh.box(wide + 4, 7, 3, gold, { z });
  for (const x of [-wide / 2, wide / 2]) mesh.box(3, 7, high, gold, { x, z: -high / 2 });
  // A letter is roughly as wide as the board is high, so a board of 104 by 28 carries four.
  const letters = Math.max(2, Math.round(wide / (high * 0.95)));
  for (let i = 0; i < letters; i++) {
    const x = -wide / 2 + ((i + 0.5) / letters) * wide;
    const s = high * 0.3;
    for (const z of [-s, 0, s * 0.9])
      mesh.box(s * (1.2 + mesh.random() * 0.5), 2, 2.4, gold, { x, y: -3.4, z });
    mesh.box(2.4, 2, s * 2.1, gold, { x: x + (mesh.random() - 0.5) * s, y: -3.4, z: -s });
    if (mesh.random() < 0.6) mesh.box(2.2, 2, s * 1.2, gold, { x: x + s * 0.7, y: -3.4, z: -s });
  }
}

/** Broad steps down to the front from a floor of this height. */
export function steps(mesh: Mesh, wide: number, high: number, coat: Paint, y: number) {
  // Aims at 9 to a step: a floor of 16 gets two, 10.7 and 5.3 high, and the ground takes the last
  // drop. A floor of 2 still gets one.
  const count = Math.max(1, Math.round(high / 9));
  for (let i = 0; i < count; i++) {
    const z = high * (1 - (i + 1) / (count + 1));
    // The boxes are 14 deep, so the extra 7 sets the back of the first step against y.
    mesh.box(wide, 14, Math.max(2, z), coat, { y: y - i * 14 - 7 });
  }
}
