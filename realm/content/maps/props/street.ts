/*
 * Builds the small things that stand along a street, each function adding its boxes, turned
 * profiles, tubes and sheets to the mesh it is given. Everything is set out around the prop's own
 * origin, with z as height from the ground; a lathe profile lists pairs of radius and height.
 * mesh.at moves the origin for what its callback draws, so heights inside a callback count from
 * there. The paints below are made once, when the module loads, and shared between props.
 */
import { Material, paint, rgb, type Mesh, type Point } from '../mesh/Mesh';
import { lantern, styles } from './architecture';

const timber = paint(Material.wood, 0x7d6040, 0.18);
const darkWood = paint(Material.wood, 0x5a4230, 0.12);
const stone = paint(Material.stone, 0x9d9686, 0.1);
const sacking = paint(Material.cloth, 0xb39a6c, 0.12);

export function lampPost(mesh: Mesh) {
  mesh.box(34, 34, 12, stone);
  mesh.tube(
    [
      [0, 0, 8],
      [0, 0, 212],
    ],
    [6.5, 5.5],
    9,
    styles.bright.timber,
  );
  mesh.beam([-3, 0, 206], [44, 0, 214], 6, 6, styles.bright.timber);
  lantern(mesh, 38, 0, 210, 1.25);
}

export function stoneLamp(mesh: Mesh) {
  mesh.lathe(
    [
      [26, 0],
      [26, 10],
      [16, 14],
      [10, 24],
      [9, 70],
      [20, 80],
      [24, 88],
    ],
    6,
    stone,
    true,
  );
  mesh.lathe(
    [
      [15, 88],
      [15, 112],
    ],
    6,
    paint(Material.glow, 0xe8a04a),
    true,
  );
  // Six posts, a sixth of a turn apart, stand just outside the glowing core. They run from 88 to
  // 114, so the cap, whose lower edge is at 110, hides their tops.
  for (let i = 0; i < 6; i++) {
    const a = (i / 6) * Math.PI * 2;
    mesh.box(5, 5, 26, stone, { x: Math.cos(a) * 17, y: Math.sin(a) * 17, z: 88 });
  }
  mesh.lathe(
    [
      [34, 110],
      [30, 118],
      [12, 132],
      [5, 138],
      [7, 146],
      [0, 154],
    ],
    6,
    stone,
    true,
  );
}

export function well(mesh: Mesh) {
  const wall = paint(Material.masonry, 0x8f887a, 0.08);
  mesh.lathe(
    [
      [62, 0],
      [62, 6],
      [48, 6],
      [46, 52],
      [34, 54],
      [33, 20],
    ],
    18,
    wall,
  );
  mesh.lathe(
    [
      [34, 26],
      [0, 26],
    ],
    12,
    paint(Material.plain, 0x0d1716),
  );
  for (const x of [-46, 46]) mesh.box(9, 9, 150, timber, { x });
  mesh.tube(
    [
      [-50, 0, 130],
      [50, 0, 130],
    ],
    [5, 5],
    8,
    darkWood,
    true,
  );
  mesh.tube(
    [
      [0, 0, 126],
      [0, 0, 62],
    ],
    [1.6, 1.6],
    5,
    sacking,
  );
  // The rope above ends at 62, where the bucket has its rim: 40 for this origin plus 22 in the
  // profile. Move one and the other must follow.
  mesh.at({ z: 40 }, () =>
    mesh.lathe(
      [
        [9, 0],
        [12, 22],
        [10, 21],
      ],
      10,
      timber,
    ),
  );
  for (const side of [0, 180]) {
    mesh.at({ yaw: side }, () =>
      mesh.sheet(
        24,
        12,
        (u, v) => [(u * 2 - 1) * 72, -52 * v, 186 - 40 * v + Math.abs(Math.sin(u * 28)) * 3],
        { material: Material.thatch, color: rgb(0x9a8454) },
      ),
    );
  }
}

export function lion(mesh: Mesh) {
  mesh.box(74, 92, 40, stone);
  mesh.box(62, 80, 8, stone, { z: 40 });
  const coat = paint(Material.stone, 0xb5ae9e, 0.05);
  // A rounded lump that stands on z rather than being centred there, 2 * r * tall high. The first
  // call, with r 25 and tall 1.1, fills 46 to 101, its foot sunk 2 into the plinth that ends at
  // 48.
  const part = (x: number, y: number, z: number, r: number, tall = 1) =>
    mesh.at({ x, y, z }, () =>
      mesh.lathe(
        [
          [0.1, 0],
          [r * 0.8, r * 0.25 * tall],
          [r, r * 0.9 * tall],
          [r * 0.75, r * 1.6 * tall],
          [0.1, r * 2 * tall],
        ],
        11,
        coat,
      ),
    );
  part(0, 14, 46, 25, 1.1);
  part(0, -4, 62, 21, 1.2);
  part(0, -16, 94, 24, 0.95);
  part(0, -34, 96, 12, 0.9);
  for (const x of [-15, 15]) {
    part(x, -24, 46, 9, 2);
    part(x, 20, 46, 13, 1);
    part(x * 1.1, -10, 130, 5, 1);
  }
  for (let i = 0; i < 16; i++) {
    const a = (i / 16) * Math.PI * 2;
    part(Math.cos(a) * 24, -6, 108 + Math.sin(a) * 20, 7, 0.9);
  }
}

/** A three-legged bronze burner with smouldering sticks. */
export function burner(mesh: Mesh) {
  const bronze = paint(Material.metal, 0x7d6a3c, 0.06);
  mesh.box(130, 90, 18, stone);
  mesh.at({ z: 18 }, () => {
    for (const [x, y] of [
      [-32, -16],
      [32, -16],
      [0, 26],
    ])
      mesh.tube(
        [
          [x, y, 0],
          [x * 0.8, y * 0.8, 40],
        ],
        [7, 9],
        8,
        bronze,
      );
    mesh.lathe(
      [
        [20, 34],
        [44, 46],
        [50, 66],
        [46, 84],
        [52, 90],
        [44, 90],
        [40, 80],
        [0, 78],
      ],
      16,
      bronze,
    );
    for (const x of [-50, 50])
      mesh.tube(
        [
          [x, 0, 80],
          [x * 1.16, 0, 104],
          [x * 0.94, 0, 116],
        ],
        [5, 5, 5],
        7,
        bronze,
      );
    // Turning 2.4 radians a stick while the radius grows lays the sticks in a spiral without rows.
    // The last stands about 28 out, inside the bowl's inner radius of 40.
    for (let i = 0; i < 14; i++) {
      const a = i * 2.4;
      const r = (i / 14) * 30;
      const at: Point = [Math.cos(a) * r, Math.sin(a) * r, 78];
      mesh.tube([at, [at[0], at[1], 118]], [1.4, 1.2], 4, paint(Material.plain, 0x8a2c1e));
      mesh.at({ x: at[0], y: at[1], z: 117 }, () => mesh.box(3, 3, 3, paint(Material.glow, 0xff6a22)));
    }
  });
}

export function banner(mesh: Mesh, variant: number) {
  // Variants repeat the three colours, 3 giving the first again. A variant must be a whole number
  // from 0, or no colour is found.
  const color = [0xa83224, 0x2f5f74, 0xc4953a][variant % 3];
  mesh.box(22, 22, 14, stone);
  mesh.tube(
    [
      [0, 0, 0],
      [0, 0, 300],
    ],
    [4.4, 3.4],
    7,
    darkWood,
    true,
  );
  mesh.beam([-4, 0, 286], [54, 0, 286], 4, 4, darkWood);
  // The billow grows with v, so the top edge hangs straight below the arm. The lower edge ends at
  // 132 in the middle and 139 at its corners.
  mesh.sheet(
    8,
    16,
    (u, v) => [
      5 + u * 46,
      -3 - Math.sin(v * 5 + u * 3) * 5 * v,
      282 - v * 150 - (u === 0.5 ? 0 : Math.abs(u - 0.5) * -14 * v),
    ],
    paint(Material.cloth, color, 0.03),
  );
  // The mark stands at y -12 because the cloth swings as far forward as -8.
  mesh.at({ x: 28, y: -12, z: 214 }, () => {
    const pale = paint(Material.cloth, 0xe8d9b0);
    for (let i = 0; i < 3; i++) mesh.box(20 - i * 3, 1.5, 3.4, pale, { z: i * 11 });
    mesh.box(3.4, 1.5, 34, pale, { z: -4 });
  });
}

export function signpost(mesh: Mesh) {
  mesh.tube(
    [
      [0, 0, -4],
      [3, 0, 150],
    ],
    [6.5, 5.5],
    7,
    darkWood,
    true,
  );
  for (const [z, yaw, long] of [
    [122, 12, 86],
    [92, -158, 74],
  ]) {
    mesh.at({ x: 2, y: -6, z, yaw }, () => {
      // Shifted by 0.36 of its length, the longer board reaches from about -12 to 74, so a short
      // end shows behind the post.
      mesh.box(long, 5, 22, timber, { x: long * 0.36 });
      for (let i = 0; i < 3; i++)
        mesh.box(9, 2, 2.6, darkWood, { x: 12 + i * 16, y: -3.5, z: 6 + (i % 2) * 6 });
    });
  }
}
