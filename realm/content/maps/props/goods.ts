/*
 * Builds trade goods and the things that hold or carry them, from single crates and jars up to a
 * stall, a cart and a boat. The small pieces are drawn from z 0 upwards around their own origin,
 * and the larger scenes place them with mesh.at. Their heights are therefore built into the
 * stacking offsets of those scenes, and resizing a crate, barrel or jar means checking each place
 * that puts something on top of it. Colours come from shared paints or from short tables indexed
 * with a modulus.
 */
import { Material, paint, rgb, type Mesh, type Point } from '../mesh/Mesh';
import { awning } from './buildings';
import { ball } from './parts';

const timber = paint(Material.wood, 0x7d6040, 0.18);
const darkWood = paint(Material.wood, 0x5a4230, 0.12);
const iron = paint(Material.metal, 0x565a60, 0.06);
const clay = paint(Material.stone, 0xa5714c, 0.16);
const sacking = paint(Material.cloth, 0xb39a6c, 0.12);

export function crate(mesh: Mesh, size: number) {
  // The height is only 0.86 of the size. A crate of 58 is 49.88 high, which is why the pile sets
  // its top crate at z 50.
  mesh.box(size, size, size * 0.86, timber);
  const s = size / 2;
  for (const z of [0, size * 0.86 - 6]) {
    for (const y of [-s - 1, s + 1]) mesh.box(size + 4, 4, 7, darkWood, { y, z });
    for (const x of [-s - 1, s + 1]) mesh.box(4, size + 4, 7, darkWood, { x, z });
  }
  // These corner boards and the diagonal below are on the negative y side only, so that side is
  // the front.
  for (const x of [-s, s]) mesh.box(6, 5, size * 0.86, darkWood, { x: x * 0.94, y: -s - 1 });
  mesh.beam([-s + 5, -s - 2, 8], [s - 5, -s - 2, size * 0.8], 4, 6, darkWood);
}

export function barrel(mesh: Mesh, size = 1) {
  mesh.at({ scale: size }, () => {
    const coat = paint(Material.wood, 0x8a6540, 0.14);
    for (let i = 0; i < 14; i++) {
      const a = ((i + 0.5) / 14) * Math.PI * 2;
      // The middle line of a stave is 19 from the axis at both ends and 24 at half height, which
      // gives the barrel its belly.
      const points: Point[] = [0, 0.25, 0.5, 0.75, 1].map((t) => {
        const r = 19 + Math.sin(t * Math.PI) * 5;
        return [Math.cos(a) * r, Math.sin(a) * r, t * 56];
      });
      mesh.tube(
        points,
        points.map(() => 5.2),
        6,
        coat,
      );
    }
    // The lid is a flat disc at 52, four units below the stave ends, so a rim stands up around it.
    mesh.lathe(
      [
        [21, 52],
        [0, 52],
      ],
      14,
      darkWood,
    );
    // The hoops have to clear the staves. At z 10 a stave's middle line is about 22 out and its
    // own radius adds 5.2, which stays just inside 27.6.
    for (const z of [10, 42])
      mesh.lathe(
        [
          [27.6, z],
          [28.4, z + 2.5],
          [27.6, z + 5],
        ],
        16,
        iron,
      );
  });
}

/** A clay jar with its mouth tied shut. */
export function jar(mesh: Mesh) {
  const lean = (mesh.random() - 0.5) * 5;
  mesh.at({ roll: lean }, () => {
    mesh.lathe(
      [
        [14, 0],
        [20, 9],
        [21, 22],
        [16, 36],
        [9, 44],
      ],
      15,
      clay,
    );
    // The cloth starts at z 43 with radius 10 and so overlaps the neck, which ends at 44 with
    // radius 9. Without the overlap a gap could show.
    mesh.lathe(
      [
        [10, 43],
        [11, 50],
        [0, 53],
      ],
      12,
      sacking,
    );
  });
}

/** A flat basket with something heaped in it. */
export function basket(mesh: Mesh, ware: number, size = 1) {
  mesh.at({ scale: size }, () => {
    // The last two points turn inward and down, which gives the basket a lip with a hollow behind
    // it.
    mesh.lathe(
      [
        [17, 0],
        [24, 17],
        [26, 18],
        [22, 14],
      ],
      14,
      paint(Material.thatch, 0xb08a4e, 0.1),
    );
    const coat = paint(Material.stone, ware, 0.25);
    for (let i = 0; i < 20; i++) {
      const a = i * 2.4;
      const r = Math.sqrt(i / 20) * 19;
      // The heap is highest in the middle: z is 21 at the centre and falls to about 15 for the
      // outermost ball.
      mesh.at({ x: Math.cos(a) * r, y: Math.sin(a) * r, z: 14 + (1 - r / 22) * 7 }, () =>
        ball(mesh, 5.4, coat),
      );
    }
  });
}

const wares = [0xc24a2c, 0xd99a2c, 0x7d9a3c, 0xa8552c, 0xe0cf9a, 0x8a3a5a];

/** A market stall: a table of goods under striped cloth. */
export function stall(mesh: Mesh, variant: number) {
  const colors = [0x9a4e3a, 0x466a6e, 0xa88a4a, 0x667550];
  mesh.box(190, 74, 6, timber, { z: 56 });
  for (const x of [-86, 86]) for (const y of [-30, 30]) mesh.box(8, 8, 56, darkWood, { x, y });
  mesh.box(190, 4, 34, paint(Material.cloth, colors[variant % 4], 0.04), { y: -38, z: 24 });
  for (const [x, y] of [
    [-92, 40],
    [92, 40],
  ])
    mesh.tube(
      [
        [x, y, 0],
        [x, y, 210],
      ],
      [4, 4],
      7,
      darkWood,
    );
  mesh.at({ y: 44, z: 212 }, () => awning(mesh, 214, 116, colors[variant % 4]));
  for (let i = 0; i < 6; i++) {
    // The table board starts at 56 and is 6 thick, so goods stand at 62. Odd places are set 22
    // further back, which staggers the row.
    mesh.at({ x: -75 + i * 30, y: -14 + (i % 2) * 22, z: 62 }, () => {
      if (variant % 4 === 1) {
        // Rolls of cloth.
        for (let k = 0; k < 3; k++) {
          const coat = paint(Material.cloth, wares[(i + k * 2) % 6], 0.1);
          mesh.tube(
            [
              [k * 9 - 9, -18, 6 + (k === 1 ? 9 : 0)],
              [k * 9 - 9, 18, 6 + (k === 1 ? 9 : 0)],
            ],
            [6, 6],
            9,
            coat,
            true,
          );
        }
      } else if (variant % 4 === 3) {
        // Stepping by 5 through a table of six gives each pot its own colour, in the order 0, 5,
        // 4, 3, 2, 1.
        const coat = paint(Material.stone, wares[(i * 5) % 6], 0.2);
        mesh.lathe(
          [
            [6, 0],
            [12, 9],
            [10, 20],
            [5, 25],
            [7, 30],
          ],
          10,
          coat,
        );
      } else basket(mesh, wares[(i + variant) % 6], 0.72);
    });
  }
  mesh.at({ x: 122, y: -10 }, () => crate(mesh, 44));
  // The crate of 44 is 37.84 high and its upper trim ends one unit above that, so a basket at 39
  // just clears it.
  mesh.at({ x: 120, y: -12, z: 39 }, () => basket(mesh, wares[(variant + 3) % 6], 0.8));
  mesh.at({ x: -124, y: 6 }, () => jar(mesh));
}

/**
 * Stands upright in the x-z plane with the hub at the origin, so the caller has to lift it by
 * about its radius. The cart sets wheels of radius 42 at z 44.
 */
function wheel(mesh: Mesh, radius: number) {
  const rim: Point[] = [];
  // The last step repeats the first point, which closes the rim.
  for (let i = 0; i <= 18; i++) {
    const a = (i / 18) * Math.PI * 2;
    rim.push([Math.cos(a) * radius, 0, Math.sin(a) * radius]);
  }
  mesh.tube(
    rim,
    rim.map(() => 4.4),
    6,
    darkWood,
  );
  for (let i = 0; i < 8; i++) {
    const a = (i / 8) * Math.PI * 2;
    mesh.tube(
      [
        [0, 0, 0],
        [Math.cos(a) * radius, 0, Math.sin(a) * radius],
      ],
      [2.6, 2.6],
      5,
      timber,
    );
  }
  // Turns the hub's axis from z to y, so that it passes through the wheel.
  mesh.at({ pitch: 90 }, () =>
    mesh.lathe(
      [
        [0.1, -9],
        [8, -8],
        [8, 8],
        [0.1, 9],
      ],
      9,
      darkWood,
    ),
  );
}

export function cart(mesh: Mesh, wrecked: boolean) {
  // Only the body is tilted. The scattered parts are drawn after this callback has ended, so they
  // lie on level ground.
  mesh.at(wrecked ? { roll: 17, pitch: -5, z: 6 } : {}, () => {
    for (let i = 0; i < 7; i++) {
      // A wreck lacks the middle plank, the side board at negative y and the wheel on that same
      // side, which lies on the ground instead.
      if (wrecked && i === 3) continue;
      mesh.box(170, 14, 6, timber, { y: -48 + i * 16, z: 44 });
    }
    for (const y of [-54, 54]) {
      if (!(wrecked && y < 0)) mesh.box(172, 5, 26, timber, { y, z: 50 });
      for (let i = 0; i < 5; i++) mesh.box(6, 7, 34, darkWood, { x: -78 + i * 39, y, z: 44 });
    }
    mesh.beam([-84, -40, 42], [-230, -34, wrecked ? 8 : 30], 8, 8, darkWood);
    mesh.beam([-84, 40, 42], [-230, 34, wrecked ? 16 : 30], 8, 8, darkWood);
    mesh.at({ x: 14, y: 64, z: 44 }, () => wheel(mesh, 42));
    if (!wrecked) mesh.at({ x: 14, y: -64, z: 44 }, () => wheel(mesh, 42));
  });
  if (wrecked) {
    // The wheel is built upright, so a pitch of 84 leaves it 6 degrees short of lying flat.
    mesh.at({ x: 70, y: -120, z: 5, pitch: 84, yaw: 24 }, () => wheel(mesh, 42));
    mesh.at({ x: 170, y: -40, yaw: 32 }, () => crate(mesh, 46));
    mesh.at({ x: 205, y: -118, yaw: 70, roll: 90, z: 22 }, () => barrel(mesh));
    mesh.at({ x: 120, y: -84 }, () => jar(mesh));
    for (let i = 0; i < 5; i++) {
      mesh.at({ x: -40 + i * 47, y: -150 + mesh.random() * 60, yaw: mesh.random() * 180 }, () =>
        mesh.box(62, 9, 4, timber),
      );
    }
  } else {
    // The planks start at 44 and are 6 thick, so the jars stand on them at 50, alternating between
    // two rows.
    for (let i = 0; i < 5; i++) mesh.at({ x: -54 + i * 30, y: (i % 2) * 34 - 17, z: 50 }, () => jar(mesh));
  }
}

/**
 * Variants 0 and 1 have their own layout; any other value falls through to the jars and basket.
 */
export function pile(mesh: Mesh, variant: number) {
  if (variant === 0) {
    mesh.at({ yaw: 8 }, () => crate(mesh, 58));
    mesh.at({ x: 62, y: 8, yaw: -14 }, () => crate(mesh, 50));
    mesh.at({ x: 24, y: 4, z: 50, yaw: 24 }, () => crate(mesh, 44));
    mesh.at({ x: 20, y: -56 }, () => barrel(mesh, 0.9));
  } else if (variant === 1) {
    for (const [x, y] of [
      [0, 0],
      [54, 6],
      [26, 46],
      [80, 50],
    ])
      mesh.at({ x, y }, () => barrel(mesh));
    mesh.at({ x: 40, y: 22, z: 54 }, () => barrel(mesh));
    mesh.at({ x: -38, y: -22 }, () => jar(mesh));
  } else {
    for (let i = 0; i < 7; i++)
      mesh.at({ x: (i % 4) * 36, y: Math.floor(i / 4) * 34, z: 0 }, () => jar(mesh));
    // A jar is 53 high, but these two start at 36. They stand between the two rows below and
    // settle among the necks rather than on top.
    for (let i = 0; i < 2; i++) mesh.at({ x: 24 + i * 38, y: 16, z: 36 }, () => jar(mesh));
    mesh.at({ x: -40, y: 10 }, () => basket(mesh, 0xd99a2c));
  }
}

export function table(mesh: Mesh) {
  mesh.lathe(
    [
      [8, 0],
      [8, 44],
      [46, 46],
      [46, 52],
      [0, 52],
    ],
    14,
    timber,
  );
  for (const a of [0.5, 2.1, 3.6, 5.2]) {
    mesh.at({ x: Math.cos(a) * 74, y: Math.sin(a) * 74 }, () =>
      mesh.lathe(
        [
          [13, 0],
          [11, 28],
          [16, 30],
          [16, 34],
          [0, 34],
        ],
        10,
        darkWood,
      ),
    );
  }
  const china = paint(Material.stone, 0xc9b79a, 0.1);
  mesh.at({ z: 52 }, () =>
    mesh.lathe(
      [
        [7, 0],
        [11, 8],
        [9, 15],
        [3, 19],
        [0, 20],
      ],
      10,
      china,
    ),
  );
  // The cup profile ends at radius 4 and leaves the mouth open, while the pot's runs to 0 and is
  // closed.
  for (const a of [0.7, 2.4, 4.5]) {
    mesh.at({ x: Math.cos(a) * 26, y: Math.sin(a) * 26, z: 52 }, () =>
      mesh.lathe(
        [
          [3, 0],
          [5, 6],
          [4, 6],
        ],
        8,
        china,
      ),
    );
  }
}

/** Long cloths drying on bamboo. */
export function dyeRack(mesh: Mesh) {
  const cane = paint(Material.wood, 0xa08c58, 0.1);
  const colors = [0x3f5f84, 0xa0503c, 0xb8944c, 0x567560, 0x70506e];
  for (let row = 0; row < 2; row++) {
    const y = row * 90;
    for (const x of [-170, 0, 170])
      mesh.tube(
        [
          [x, y, 0],
          [x, y, 218],
        ],
        [4.4, 4],
        7,
        cane,
      );
    mesh.tube(
      [
        [-180, y, 214],
        [180, y, 214],
      ],
      [3.6, 3.6],
      7,
      cane,
    );
    for (let i = 0; i < 6; i++) {
      const x = -142 + i * 57;
      const long = 130 + mesh.random() * 56;
      const sway = mesh.random() * 6;
      // Shifting by two for the second row gives cloths that hang behind one another different
      // colours.
      const coat = paint(Material.cloth, colors[(i + row * 2) % 5], 0.05);
      // The folds are multiplied by v, so the upper edge stays straight on the bar and the ripple
      // grows to 4 at the hem. Lengths of 130 to 186 leave the hem 86 to 30 above the ground.
      mesh.sheet(
        6,
        14,
        (u, v) => [x + (u - 0.5) * 46, y - 4 - Math.sin(u * 9 + sway) * 4 * v - v * 4, 216 - v * long],
        coat,
      );
    }
  }
}

/** A flat river boat with a mat roof. */
export function boat(mesh: Mesh, variant: number) {
  const long = 300;
  // Gives a point on the hull: u runs from end to end, v from the lower edge to the rim, and flip
  // picks the side. At the middle the half width grows from about 25 to 46 and z from -14 to 22,
  // while at the ends the keel term lifts both edges by 34. The minimum of 0.02 keeps the rim's
  // half width at about 6.5 there instead of letting it shrink to nothing.
  const side = (u: number, v: number, flip: number): Point => {
    const t = u * 2 - 1;
    const wide = 46 * Math.sqrt(Math.max(0.02, 1 - Math.pow(Math.abs(t), 3)));
    const keel = Math.pow(Math.abs(t), 3) * 34;
    return [t * (long / 2) * (1 + v * 0.05), flip * wide * (0.55 + v * 0.45), -14 + v * 36 + keel];
  };
  for (const flip of [-1, 1]) mesh.sheet(24, 4, (u, v) => side(u, v, flip), timber, undefined, [300, 40]);
  mesh.sheet(
    24,
    4,
    (u, v) => {
      // Takes the hull outline at v 0.3 and scales y from -1 to 1 across it, so the floor meets
      // both walls. At the middle it lies about 3 below z 0.
      const [x, y, z] = side(u, 0.3, 1);
      return [x, y * (v * 2 - 1), z];
    },
    darkWood,
    undefined,
    [300, 60],
  );
  for (const flip of [-1, 1]) {
    // Samples the hull's own curve at v 1, so the rail follows the rim when the shape changes.
    const rail = Array.from({ length: 15 }, (_, i) => side(i / 14, 1, flip));
    mesh.tube(
      rail,
      rail.map(() => 3.4),
      6,
      darkWood,
    );
  }
  if (variant === 0) {
    mesh.sheet(
      20,
      16,
      (u, v) => {
        // Half a turn gives an arch that rises from z 12 to 74. It is 88 wide and so fits inside
        // the rim, which is 92 wide at the middle.
        const a = v * Math.PI;
        return [-62 + u * 124, Math.cos(a) * 44, 12 + Math.sin(a) * 62];
      },
      paint(Material.thatch, 0xa58a54),
      undefined,
      [124, 140],
    );
  } else {
    for (let i = 0; i < 4; i++)
      mesh.at({ x: -50 + i * 34, y: 0, z: 0 }, () => (i % 2 ? jar(mesh) : crate(mesh, 36)));
  }
  mesh.tube(
    [
      [100, 30, 26],
      [190, -60, -10],
    ],
    [2.4, 2.4],
    5,
    timber,
  );
}

export function haystack(mesh: Mesh) {
  mesh.sheet(
    60,
    30,
    (u, v) => {
      const a = u * Math.PI * 2;
      // 1.57 is about a quarter turn, which makes a dome. The factor 1.06, limited to 1, reaches
      // the full radius at v 0.94, so apart from the random roughness the lowest part drops
      // straight down.
      const r = 78 * Math.sin(Math.min(1, v * 1.06) * 1.57) + (mesh.random() - 0.5) * 4;
      return [Math.cos(a) * r, Math.sin(a) * r, 112 * Math.cos(v * 1.57) + (mesh.random() - 0.5) * 4];
    },
    { material: Material.thatch, color: rgb(0xc2a55a) },
    undefined,
    [480, 150],
  );
  mesh.tube(
    [
      [70, -60, 0],
      [46, -38, 120],
    ],
    [2.6, 2.6],
    6,
    timber,
  );
}
