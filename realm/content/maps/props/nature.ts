/*
 * Builds rocks, low plants, bamboo, willow and falling water into the mesh it is given, around a
 * local origin on the ground with z upwards. Stones come from boulder, foliage from clump and
 * leaf, and grass-like growth from sheaf, while other shapes are written vertex by vertex. The
 * random numbers come from mesh.random(), so an extra draw, or two draws swapped, changes
 * everything built after it. Where an angle advances by 2.4 radians per item, neighbours land far
 * apart and do not line up in spokes.
 */
import {
  add,
  blend,
  Material,
  type Mesh,
  paint,
  type Paint,
  type Point,
  type Rgb,
  rgb,
  scale,
  shade,
  unit,
} from '../mesh/Mesh';
import { clamp } from '../random';
import { boulder } from './parts';
import { clump, leaf } from './trees';

/**
 * This is the default coat of rock and crag, and also the coat of the stones beside the waterfall;
 * the cave versions pass the bare one instead.
 */
const grey = paint(Material.mossrock, 0x8f8878, 0.12);
const bare = paint(Material.rock, 0x5f646e, 0.12);

/**
 * Sets one main stone and a ring of smaller ones at its rim. For variant 1 the size is 46, with
 * three side stones of radius 10 to 26. A boulder is centred on its origin, so the lower half lies
 * below the ground and the stone looks bedded in.
 */
export function rock(mesh: Mesh, variant: number, coat: Paint = grey) {
  const size = [26, 46, 74, 112][variant % 4];
  boulder(mesh, [size, size * 0.8, size * 0.72], coat);
  for (let i = 0; i < 2 + (variant % 4); i++) {
    const a = mesh.random() * 6.28;
    const s = size * (0.22 + mesh.random() * 0.34);
    mesh.at({ x: Math.cos(a) * size * 0.95, y: Math.sin(a) * size * 0.8 }, () =>
      boulder(mesh, [s, s * 0.9, s * 0.8], coat, 10),
    );
  }
}

export const caveRock = (mesh: Mesh, variant: number) => rock(mesh, variant, bare);

/** A tall standing stack of blocks, for the feet and rims of cliffs. */
export function crag(mesh: Mesh, variant: number, coat: Paint = grey) {
  // Variants 0, 1 and 2 give 7, 9 and 11 blocks, so a higher stack also gets more of them.
  const high = [150, 230, 300][variant % 3];
  const blocks = 7 + (variant % 3) * 2;
  for (let i = 0; i < blocks; i++) {
    // The share of the way up stays below 1. With 7 blocks of a 150 high crag the last sits at 6/7
    // * 150 * 0.8, or about 103, and its own upper half of 45 or more makes up the rest of the
    // height.
    const t = i / blocks;
    const a = mesh.random() * 6.28;
    // Both the ring and the blocks shrink upwards, which tapers the stack while the blocks still
    // overlap.
    const spread = 62 * (1 - t * 0.7);
    const r = 62 * (1.05 - t * 0.45);
    mesh.at(
      { x: Math.cos(a) * spread, y: Math.sin(a) * spread * 0.6, z: t * high * 0.8, yaw: mesh.random() * 90 },
      () => boulder(mesh, [r, r * 0.85, r * (1.1 + mesh.random() * 0.7)], coat, 13),
    );
  }
}
export const caveCrag = (mesh: Mesh, variant: number) => crag(mesh, variant, bare);

const bushes = [
  { dark: 0x2f4a22, light: 0x7d963e, leaf: 10, dense: 0.028 },
  { dark: 0x3a5026, light: 0x9aa552, leaf: 9, dense: 0.03 },
  { dark: 0x2c4630, light: 0x64875a, leaf: 11, dense: 0.026 },
];

/**
 * Variants 0 to 2 are plain, and 3 to 5 repeat the same three leaf colours with blossom added.
 * Variant 4, for example, has the crown and the clump count of variant 1.
 */
export function bush(mesh: Mesh, variant: number) {
  const crown = bushes[variant % 3];
  const count = 3 + (variant % 3);
  for (let i = 0; i < count; i++) {
    const a = i * 2.4;
    const r = 32 + mesh.random() * 18;
    // The first clump stands in the middle and the others 30 units out, so the bush has no hole at
    // its centre.
    const far = i ? 30 : 0;
    clump(mesh, [Math.cos(a) * far, Math.sin(a) * far, r * 0.62], [r, r, r * 0.8], crown, [0, 0, 10]);
  }
  if (variant >= 3) {
    const petals = [0xe8e0ea, 0xd8628a, 0xe8b83c][variant % 3];
    for (let i = 0; i < 90; i++) {
      const a = mesh.random() * 6.28;
      // The angle from the vertical stays under 1.3 of the 1.57 radians to the horizon, so blossom
      // covers only the upper dome: from about 32 to 70 units high, and at most 65 from the
      // middle.
      const b = mesh.random() * 1.3;
      const r = 52;
      const at: Point = [
        Math.cos(a) * Math.sin(b) * r * 1.3,
        Math.sin(a) * Math.sin(b) * r * 1.3,
        18 + Math.cos(b) * r,
      ];
      for (let k = 0; k < 3; k++)
        leaf(mesh, at, [0, -0.3, 1], 7, shade(rgb(petals), 0.8 + mesh.random() * 0.4));
    }
  }
}

/** Blades or fronds that rise from one root. */
function sheaf(
  mesh: Mesh,
  count: number,
  high: number,
  wide: number,
  dark: Rgb,
  light: Rgb,
  droop: number,
  spread: number,
) {
  // The angle that places the root is also the direction in which the blade leans, so a sheaf
  // opens outwards from its middle.
  for (let i = 0; i < count; i++) {
    const a = mesh.random() * 6.28;
    // Without a square root the roots crowd towards the centre, which makes the sheaf thick in the
    // middle and loose at its edge.
    const r = mesh.random() * spread;
    const base: Point = [Math.cos(a) * r, Math.sin(a) * r, -1];
    const tall = high * (0.6 + mesh.random() * 0.5);
    const lean = droop * tall * (0.4 + mesh.random() * 0.8);
    const [dx, dy] = [Math.cos(a), Math.sin(a)];
    const color = blend(dark, light, clamp(mesh.random()));
    const n: Point = [dx * 0.5, dy * 0.5, 0.8];
    const steps = 5;
    // These are placeholders. The first pass has no earlier pair to join, so it only stores its
    // two vertices, and triangles start at the second.
    let [p0, p1] = [-1, -1];
    for (let s = 0; s <= steps; s++) {
      const t = s / steps;
      // The lean grows with the square of the height share, so a blade leaves the ground upright
      // and bends near its tip. With a droop of 0.55 the tip ends at 1 - 0.55 * 0.35, or 81% of
      // its length.
      const x = base[0] + dx * lean * t * t;
      const y = base[1] + dy * lean * t * t;
      const z = tall * (t - droop * 0.35 * t * t);
      const w = wide * (1 - t * t * 0.95) * 0.5;
      const tint = shade(color, 0.55 + t * 0.65);
      // The extra w * 0.4 widens the blade along x, so one whose width would otherwise run along y
      // does not vanish to a line when seen from the front.
      const b0 = mesh.vertex([x - dy * w - w * 0.4, y + dx * w, z], n, 0, t * 9, tint);
      const b1 = mesh.vertex([x + dy * w + w * 0.4, y - dx * w, z], n, 1, t * 9, tint);
      if (s) {
        mesh.triangle(p0, p1, b1, Material.leaf);
        mesh.triangle(p0, b1, b0, Material.leaf);
      }
      [p0, p1] = [b0, b1];
    }
  }
}

/**
 * Variant 3 takes the colours of variant 0 and adds nine paler stalks. Their tips reach about 51
 * units, against about 36 for the grass.
 */
export function tallGrass(mesh: Mesh, variant: number) {
  const looks = [
    [0x4a6428, 0x9aa652],
    [0x6b7038, 0xc2b572],
    [0x3f5c30, 0x7d9a4a],
  ];
  const [dark, light] = looks[variant % 3].map(rgb);
  sheaf(mesh, 70, 40, 3, dark, light, 0.55, 20);
  if (variant === 3) for (let i = 0; i < 9; i++) sheaf(mesh, 1, 54, 2, rgb(0x8a7a44), rgb(0xcdb97a), 0.4, 16);
}

export function fern(mesh: Mesh) {
  for (let i = 0; i < 13; i++) {
    const a = (i / 13) * 6.28 + mesh.random() * 0.4;
    const long = 46 + mesh.random() * 22;
    const [dx, dy] = [Math.cos(a), Math.sin(a)];
    const color = blend(rgb(0x3a5a26), rgb(0x7f9e46), mesh.random());
    const leaflets = 30;
    // Leaflets start a tenth of the way out, which keeps the crowded root free of them. There are
    // 27 pairs to a frond.
    for (let s = 3; s < leaflets; s++) {
      const t = s / leaflets;
      // The frond arches: it is highest, about 31 units, at 63% of its length, and has sunk to
      // about 20 at the tip.
      const at: Point = [dx * long * t, dy * long * t, 34 * Math.sin(t * 2.5) * 0.9];
      // Leaflets are longest just short of the middle, 17 units, and shrink to about 4 at the tip.
      // The clamp keeps the sine from turning negative there.
      const size = 15 * Math.sin(Math.min(1, t * 1.15) * 3.0) + 2;
      for (const side of [-1, 1]) {
        // They lean towards the frond's tip, and hang.
        const tip: Point = [
          at[0] + (-dy * side + dx * 0.9) * size,
          at[1] + (dx * side + dy * 0.9) * size,
          at[2] - 6,
        ];
        const n: Point = [dx * 0.3, dy * 0.3, 1];
        // The triangle counts on three consecutive vertex indices, so nothing else may add a
        // vertex between these calls.
        const first = mesh.vertex(at, n, 0, 0, shade(color, 0.7));
        mesh.vertex([at[0] + dx * 3, at[1] + dy * 3, at[2]], n, 0, 0, shade(color, 0.9));
        mesh.vertex(tip, n, 0, 0, shade(color, 1.15));
        mesh.triangle(first, first + 1, first + 2, Material.leaf);
      }
    }
  }
}

export function flowerPatch(mesh: Mesh, variant: number) {
  const colors = [
    [0xe8e2f0, 0xc9b0e0],
    [0xf0c83c, 0xf4e08a],
    [0xd84a3c, 0xe88a6a],
    [0x6a7ad0, 0x9ab0e8],
  ][variant % 4].map(rgb);
  sheaf(mesh, 60, 24, 2.6, rgb(0x44622a), rgb(0x87a048), 0.5, 40);
  for (let i = 0; i < 34; i++) {
    const a = mesh.random() * 6.28;
    // The square root spreads the flowers evenly over the disc; a plain random radius would heap
    // them in the middle.
    const r = Math.sqrt(mesh.random()) * 46;
    const high = 18 + mesh.random() * 16;
    const [x, y] = [Math.cos(a) * r, Math.sin(a) * r];
    const color = blend(colors[0], colors[1], mesh.random());
    // Six petals at 1.047 radians, a sixth of a turn, close the flower. They share one normal
    // whatever way they point, so their light does not vary around the ring.
    for (let p = 0; p < 6; p++) {
      const b = p * 1.047;
      const [dx, dy] = [Math.cos(b) * 5, Math.sin(b) * 5];
      const first = mesh.vertex([x, y, high], [0, -0.2, 1], 0, 0, shade(color, 0.75));
      mesh.vertex([x + dx - dy * 0.5, y + dy + dx * 0.5, high + 2], [0, -0.2, 1], 0, 0, color);
      mesh.vertex([x + dx + dy * 0.5, y + dy - dx * 0.5, high + 2], [0, -0.2, 1], 0, 0, color);
      mesh.triangle(first, first + 1, first + 2, Material.leaf);
    }
    mesh.at({ x, y, z: high + 1 }, () => mesh.box(2.6, 2.6, 2, paint(Material.plain, 0xd8a830)));
  }
}

export function reeds(mesh: Mesh) {
  sheaf(mesh, 60, 92, 4, rgb(0x4f6a34), rgb(0x9aa85a), 0.3, 28);
  for (let i = 0; i < 8; i++) {
    const [x, y] = [(mesh.random() - 0.5) * 44, (mesh.random() - 0.5) * 40];
    const high = 74 + mesh.random() * 30;
    mesh.tube(
      [
        [x, y, 0],
        [x * 1.1, y, high],
      ],
      [1.2, 1],
      4,
      paint(Material.plain, 0x7d8a48),
    );
    // The head starts exactly where the stem ends, at x * 1.1 and the same height. Both ends have
    // to move together or the head floats.
    mesh.tube(
      [
        [x * 1.1, y, high],
        [x * 1.12, y, high + 20],
      ],
      [3.4, 3],
      6,
      paint(Material.bark, 0x5f4028),
      true,
    );
  }
}

export function lotus(mesh: Mesh, variant: number) {
  for (let i = 0; i < 10; i++) {
    const a = i * 2.4;
    // The square root with the 2.4 turn gives each pad about the same water: the first lies at the
    // centre and the tenth at 78 units.
    const r = Math.sqrt(i) * 26;
    const size = 17 + mesh.random() * 12;
    const color = shade(rgb(0x5f8a4a), 0.75 + mesh.random() * 0.5);
    mesh.at(
      { x: Math.cos(a) * r, y: Math.sin(a) * r, z: 1 + mesh.random(), yaw: mesh.random() * 360 },
      () => {
        const first = mesh.vertex([0, 0, 0], [0, 0, 1], 0, 0, shade(color, 0.7));
        // The rim runs from 0.25 to 6.05 radians and not all the way round, which leaves the notch
        // of the pad. The rim vertex of step s has index first + 1 + s, so each triangle joins the
        // hub to the last rim point and this one.
        for (let s = 0; s <= 14; s++) {
          const b = 0.25 + (s / 14) * 5.8;
          mesh.vertex([Math.cos(b) * size, Math.sin(b) * size, 1.4], [0, 0, 1], 0, 0, color);
          if (s) mesh.triangle(first, first + s, first + s + 1, Material.leaf);
        }
      },
    );
    // Every fourth pad bears a flower: variant 0 puts them on pads 0, 4 and 8, and variant 3 on
    // pads 3 and 7.
    if (i % 4 === variant % 4) {
      mesh.at({ x: Math.cos(a) * r + 8, y: Math.sin(a) * r, z: 10 }, () => {
        for (let p = 0; p < 14; p++) {
          const b = p * 2.4;
          // Petals lengthen from 9 to about 16 units as they spiral, and the later ones are
          // lighter.
          const out = 4 + (p / 14) * 8;
          leaf(
            mesh,
            [Math.cos(b) * 2, Math.sin(b) * 2, 2],
            unit([Math.cos(b), Math.sin(b), 0.9]),
            out + 5,
            shade(rgb(0xe89ab0), 0.8 + p * 0.03),
          );
        }
      });
    }
  }
}

export function log(mesh: Mesh) {
  const bark = paint(Material.bark, 0x6b543e, 0.1);
  mesh.tube(
    [
      [-110, 0, 14],
      [-30, 4, 17],
      [60, -3, 16],
      [118, 2, 13],
    ],
    [19, 20, 18, 15],
    12,
    bark,
    true,
  );
  mesh.tube(
    [
      [20, 0, 24],
      [46, -18, 50],
    ],
    [7, 3],
    7,
    bark,
    true,
  );
  // This disc of bare wood closes the end of the trunk. It is one unit smaller than the trunk's
  // radius of 19, which leaves a rim of bark.
  mesh.at({ x: -110, y: 0, z: 14, roll: -90 }, () =>
    mesh.lathe(
      [
        [18, 0.6],
        [0, 0.6],
      ],
      12,
      paint(Material.wood, 0xb08d5e),
    ),
  );
  for (let i = 0; i < 9; i++)
    mesh.at({ x: -90 + i * 23, y: -16, z: 16 + mesh.random() * 12 }, () =>
      mesh.lathe(
        [
          [0.5, 0],
          [8, 3],
          [7, 5],
          [0, 6],
        ],
        8,
        paint(Material.stone, 0xc9a878, 0.2),
      ),
    );
}

export function stump(mesh: Mesh) {
  const bark = paint(Material.bark, 0x6b543e, 0.1);
  mesh.lathe(
    [
      [40, -2],
      [28, 10],
      [23, 34],
    ],
    14,
    bark,
  );
  // The cut surface starts from the same radius and height as the top of the bark, 23 and 34, so
  // no gap opens between them.
  mesh.lathe(
    [
      [23, 34],
      [0, 36],
    ],
    14,
    paint(Material.wood, 0xb59468),
  );
  // Roots begin inside the trunk and end 3 units under the ground, which hides both of their ends.
  for (let i = 0; i < 5; i++) {
    const a = i * 1.3;
    mesh.tube(
      [
        [Math.cos(a) * 20, Math.sin(a) * 20, 12],
        [Math.cos(a) * 52, Math.sin(a) * 52, -3],
      ],
      [9, 3],
      6,
      bark,
    );
  }
}

export function bamboo(mesh: Mesh, variant: number) {
  const count = 11 + variant * 4;
  for (let i = 0; i < count; i++) {
    const [x, y] = [(mesh.random() - 0.5) * 110, (mesh.random() - 0.5) * 90];
    const high = 330 + mesh.random() * 170;
    const lean = (mesh.random() - 0.5) * 80;
    const points: Point[] = [];
    const radii: number[] = [];
    for (let s = 0; s <= 10; s++) {
      const t = s / 10;
      // The joints and leaves below repeat this bend, lean * t * t. A change here has to be made
      // there too, or they come away from the stem.
      points.push([x + lean * t * t, y + lean * 0.3 * t * t, high * t]);
      radii.push(5.4 - t * 3);
    }
    mesh.tube(points, radii, 7, paint(Material.plain, [0x7d9448, 0x8fa050, 0x6b8444][i % 3], 0.15));
    // Joints skip both ends of the stem. Their radius is 1.2 more than the stem's at the same
    // height, so they stand out as rings.
    for (let n = 1; n < 12; n++) {
      const t = n / 12;
      mesh.at({ x: x + lean * t * t, y: y + lean * 0.3 * t * t, z: high * t }, () =>
        mesh.lathe(
          [
            [6.6 - t * 3, -1.5],
            [6.6 - t * 3, 1.5],
          ],
          7,
          paint(Material.plain, 0xb5bd7a),
        ),
      );
    }
    for (let n = 0; n < 240; n++) {
      // Leaves begin at 34% of the height and leave the lower stem bare. The tuft narrows from at
      // most 56 units to about 38 at the top.
      const t = 0.34 + mesh.random() * 0.66;
      const a = mesh.random() * 6.28;
      const r = 10 + mesh.random() * 46 * (1.2 - t * 0.6);
      const at: Point = [
        x + lean * t * t + Math.cos(a) * r,
        y + lean * 0.3 * t * t + Math.sin(a) * r,
        high * t - r * 0.3,
      ];
      leaf(
        mesh,
        at,
        unit([Math.cos(a) * 0.5, Math.sin(a) * 0.5, 0.8]),
        15,
        blend(rgb(0x4a6a2c), rgb(0xa5b558), mesh.random()),
      );
    }
  }
}

/** Long hanging twigs around a bent trunk. */
export function willow(mesh: Mesh, variant: number) {
  const bark = paint(Material.bark, 0x6f5d48, 0.08);
  const high = 360 + variant * 40;
  mesh.tube(
    [
      [0, 0, -5],
      [-14, 4, 90],
      [12, 0, 190],
      [4, 0, high * 0.72],
    ],
    [24, 19, 15, 9],
    10,
    bark,
  );
  const [dark, light] = [rgb(0x55702e), rgb(0xb0b85c)];
  const crown = { dark: 0x526a2e, light: 0xa3ab58, leaf: 9.5, dense: 0.034 };
  for (let i = 0; i < 9; i++) {
    const a = i * 2.4;
    const r = Math.sqrt(i / 9) * 104;
    clump(
      mesh,
      [4 + Math.cos(a) * r, Math.sin(a) * r, high * (0.95 - (r / 166) ** 2 * 0.3)],
      [56, 56, 26],
      crown,
      [0, 0, high * 0.6],
    );
  }
  // These are the hanging twigs. Their tops follow a dome, lower towards the rim, and the square
  // root spreads them evenly under the crown.
  for (let i = 0; i < 150; i++) {
    const a = i * 2.4;
    const r = 10 + Math.sqrt(i / 150) * 150;
    const top: Point = [
      4 + Math.cos(a) * r,
      Math.sin(a) * r,
      high * (0.98 - (r / 166) ** 2 * 0.26) + mesh.random() * 18,
    ];
    // Thirteen of the 150 twigs get a branch that ties them to the trunk. It starts at 0.68 of the
    // height, below the trunk's end at 0.72, so the joint is hidden.
    if (i % 12 === 5)
      mesh.tube([[4, 0, high * 0.68], add(scale(top, 0.55), [2, 0, high * 0.42]), top], [7, 5, 2], 6, bark);
    // Outer twigs hang longer: the last factor grows from about 0.45 in the middle to 1.24 at the
    // rim. On a 360 high tree the longest is about 268, which just reaches the ground.
    const long = high * (0.2 + mesh.random() * 0.4) * (0.4 + r / 190);
    const count = Math.round(long / 3.4);
    const tone = mesh.random() * 0.5;
    for (let n = 0; n < count; n++) {
      const t = n / count;
      const sway = Math.sin(t * 3 + i) * 7;
      const at: Point = [
        top[0] + Math.cos(a) * 20 * Math.sin(t * 1.6) + sway + (mesh.random() - 0.5) * 10,
        top[1] + Math.sin(a) * 20 * Math.sin(t * 1.6) + (mesh.random() - 0.5) * 10,
        top[2] - t * long,
      ];
      const n3 = unit([Math.cos(a), Math.sin(a), 0.7]);
      const color = shade(blend(dark, light, clamp(tone + mesh.random() * 0.6)), 1.1 - t * 0.3);
      const side = (mesh.random() - 0.5) * 9;
      // Four consecutive vertices make one narrow leaf of two triangles. It is 14 units long and
      // the next follows after about 3.4, so the leaves overlap into a strand.
      const first = mesh.vertex(at, n3, 0, 0, color);
      mesh.vertex([at[0] + side + 2, at[1], at[2] - 6], n3, 0, 0, color);
      mesh.vertex([at[0] + side, at[1], at[2] - 14], n3, 0, 0, color);
      mesh.vertex([at[0] - 1.6, at[1], at[2] - 7], n3, 0, 0, color);
      mesh.triangle(first, first + 1, first + 2, Material.leaf);
      mesh.triangle(first, first + 2, first + 3, Material.leaf);
    }
  }
}

/** Water that falls from a lip `high` units up, 240 wide, into its own foam. */
export function waterfall(mesh: Mesh, high: number) {
  const wide = 236;
  const white = rgb(0xf2f8fa);
  const blue = rgb(0x8fc0cc);
  for (let i = 0; i < 1500; i++) {
    const u = mesh.random() * 2 - 1;
    const x = u * wide * 0.5;
    // Water in the middle is thrown up to 16 units further forward than at the sides, so the sheet
    // bulges.
    const out = 10 + mesh.random() * 26 + (1 - u * u) * 16;
    // Just over half of the strands start at the lip. The others start somewhere on the way down,
    // which breaks the fall into streaks.
    const from = mesh.random() < 0.55 ? 0 : mesh.random() * 0.7;
    const to = Math.min(1, from + 0.25 + mesh.random() * 0.9);
    const thick = 0.7 + mesh.random() * 1.3;
    const points: Point[] = [];
    const radii: number[] = [];
    for (let s = 0; s <= 8; s++) {
      const t = from + (to - from) * (s / 8);
      const sway = Math.sin(t * 5 + i) * 2;
      // The way forward grows with the root of t while the height falls evenly with t, which gives
      // the parabola of thrown water. The 3 units near the start lift it over the lip.
      points.push([
        x * (1 + t * 0.06) + sway,
        26 - Math.pow(t, 0.5) * (out + 26),
        high * (1 - t) + (t < 0.06 ? 3 : 0),
      ]);
      radii.push(thick * (0.5 + Math.sin(((s + 0.5) / 9) * Math.PI) * 0.7));
    }
    const color = blend(blue, white, clamp(0.25 + mesh.random() * 0.85 - Math.abs(u) * 0.2));
    mesh.tube(points, radii, 4, { material: Material.leaf, color });
  }
  // Foam and spray at the foot.
  for (let i = 0; i < 1800; i++) {
    const a = mesh.random() * 6.28;
    const r = Math.sqrt(mesh.random());
    // The product of two random numbers keeps most foam low, and the last factor lowers the spray
    // further towards the edge of the pool.
    const at: Point = [
      Math.cos(a) * r * wide * 0.72,
      -50 + Math.sin(a) * r * 84,
      mesh.random() * mesh.random() * 46 * (1 - r * 0.7),
    ];
    const size = 1.6 + mesh.random() * 3.6 * (1 - r * 0.5);
    mesh.at({ x: at[0], y: at[1], z: at[2] }, () =>
      mesh.lathe(
        [
          [0.1, 0],
          [size, size * 0.4],
          [0.1, size * 0.9],
        ],
        7,
        { material: Material.leaf, color: blend(blue, white, 0.55 + mesh.random() * 0.45) },
      ),
    );
  }
  for (const side of [-1, 1]) {
    // The first stone on each side flanks the lip; the other four lie at the foot and step forward
    // past the fall.
    for (let i = 0; i < 5; i++) {
      const r = 30 + mesh.random() * 26;
      mesh.at(
        {
          x: side * (wide * 0.56 + mesh.random() * 24),
          y: 10 - i * 16,
          z: i === 0 ? high - 6 : mesh.random() * 30,
        },
        () => boulder(mesh, [r, r * 0.8, r], grey, 16),
      );
    }
  }
}
