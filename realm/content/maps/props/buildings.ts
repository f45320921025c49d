/*
 * Puts whole buildings together from the parts in architecture, each drawn around the origin of
 * the current frame with its front towards -y. Most go through house, which stacks plinth, steps,
 * four fronts and a roof; tavern, hall and pagoda set further houses on top of the first at fixed
 * heights. Those heights are plain numbers worked out from the floor, wall and rise below them, so
 * a change to a lower storey must be carried upwards by hand. Pavilion and hut draw roofs of their
 * own instead.
 */
import { Material, type Mesh, paint, type Point, rgb, shade } from '../mesh/Mesh';
import { type Bay, front, lantern, plaque, roof, type Style, steps, styles } from './architecture';
import { coals } from './parts';

/**
 * Width and depth are those of the walls. Plinth and eaves reach beyond: a house of 430 by 250
 * stands on 474 by 290 and has eaves of 506 by 326.
 */
interface House {
  width: number;
  depth: number;
  wall: number;
  bays: Bay[];
  style: Style;
  /** Height of the floor above the ground. */
  floor?: number;
  /**
   * Height of the gable above the walls, 0.42 of the depth if left out. The roof itself rises 14
   * more.
   */
  rise?: number;
  hipped?: boolean;
  lift?: number;
  /**
   * How far the eaves stand out past the walls on every side.
   */
  over?: number;
}

/** A house with four walls on a plinth, its door to the front. */
export function house(
  mesh: Mesh,
  { width, depth, wall, bays, style, floor = 16, rise, hipped, lift, over = 38 }: House,
) {
  mesh.box(width + 44, depth + 40, floor, style.base, { y: 0 });
  // The steps go before the first door. A width of 320 with a window and a door puts them at x =
  // 80; without a door they go to the middle.
  const door = bays.indexOf('door');
  const bay = width / bays.length;
  mesh.at({ x: door < 0 ? 0 : -width / 2 + (door + 0.5) * bay }, () =>
    steps(mesh, Math.min(150, bay * 1.05), floor, style.base, -depth / 2 - 20),
  );
  mesh.at({ z: floor }, () => {
    mesh.at({ y: -depth / 2 }, () => front(mesh, width, wall, bays, style));
    // The turn makes the front of this wall look outwards, to +x. Sides and back have fixed bays;
    // the bays passed in fill the front alone.
    mesh.at({ x: width / 2, yaw: 90 }, () => front(mesh, depth, wall, ['wall', 'window', 'wall'], style));
    mesh.at({ x: -width / 2, yaw: -90 }, () => front(mesh, depth, wall, ['wall', 'window', 'wall'], style));
    mesh.at({ y: depth / 2, yaw: 180 }, () => front(mesh, width, wall, ['wall', 'wall'], style));
    const halfWidth = width / 2 + over;
    const top = rise ?? depth * 0.42;
    if (!hipped) gables(mesh, width, depth, wall, top, style);
    // The eaves hang 12 below the wall top and the rise is 14 more than the gable's, so the ridge
    // lies at wall + top + 2. The gable ends at wall + top - 8 and so stays 10 beneath it. A
    // hipped ridge is shortened by 0.85 of the half depth, but keeps a half length of at least 20.
    roof(mesh, {
      halfWidth,
      halfDepth: depth / 2 + over,
      eaves: wall - 12,
      rise: top + 14,
      ridge: hipped ? Math.max(20, halfWidth - (depth / 2 + over) * 0.85) : halfWidth,
      lift: lift ?? (hipped ? 26 : 12),
      color: style.tile,
    });
  });
}

/**
 * Closes the triangles that a roof of two slopes leaves open. They begin 6 below the wall top, so
 * no slit shows between wall and gable.
 */
function gables(mesh: Mesh, width: number, depth: number, wall: number, rise: number, style: Style) {
  for (const side of [-1, 1]) {
    mesh.at({ x: (side * width) / 2, yaw: side * 90 }, () => {
      mesh.face(
        [
          [-depth / 2, 2, wall - 6],
          [depth / 2, 2, wall - 6],
          [0, 2, wall + rise - 8],
        ],
        style.wall,
      );
      mesh.box(8, 8, rise - 14, style.timber, { z: wall });
    });
  }
}

export function shopHouse(mesh: Mesh, variant: number) {
  const awnings = [0x94503c, 0x4f6670, 0x8f7a44];
  house(mesh, {
    width: 430,
    depth: 250,
    wall: 236,
    bays: ['shop', 'door', 'window'],
    style: styles.bright,
    hipped: false,
  });
  const y = -250 / 2;
  // The shop is the first of three bays, with its middle at -215 + 143 / 2, about -143. Another
  // order of bays needs another x here.
  mesh.at({ x: -143, y: y - 4, z: 190 }, () => awning(mesh, 150, 74, awnings[variant % 3]));
  mesh.at({ x: 0, y: y - 12, z: 236 }, () => plaque(mesh, 104, 28));
  for (const x of [-66, 66]) lantern(mesh, x, y - 30, 236);
}

/** Cloth stretched over a slanting frame. */
export function awning(mesh: Mesh, wide: number, deep: number, color: number) {
  const stripe = paint(Material.cloth, color, 0.06);
  const pale = paint(Material.cloth, 0xbfae88, 0.05);
  const stripes = Math.round(wide / 26);
  for (let i = 0; i < stripes; i++) {
    const [u0, u1] = [i / stripes, (i + 1) / stripes];
    const coat = i % 2 ? pale : stripe;
    mesh.sheet(
      4,
      6,
      (u, v) => {
        // Measured over the whole cloth, not the stripe, so the ripple runs on across the seams
        // and neighbouring stripes meet.
        const x = (u0 + (u1 - u0) * u - 0.5) * wide;
        return [
          x,
          -deep * v,
          -v * deep * 0.5 - Math.sin(v * Math.PI) * 6 - Math.sin((x / wide) * 9.4) * 1.5 * v,
        ];
      },
      coat,
    );
    const x = ((u0 + u1) / 2 - 0.5) * wide;
    // The hanging flap of the stripe, 10 long at its sides and 14 in the middle, which gives the
    // edge its scallops.
    mesh.sheet(
      2,
      2,
      (u, v) => [
        x + (u - 0.5) * (wide / stripes),
        -deep - v,
        -deep * 0.5 - v * (10 + 4 * Math.sin(u * 3.14)),
      ],
      coat,
    );
  }
  // The poles end 190 below the origin, which is the height at which shopHouse hangs the awning.
  // Hung higher, they would not reach the ground.
  for (const x of [-wide / 2 + 3, wide / 2 - 3]) {
    mesh.tube(
      [
        [x, -deep + 2, -deep * 0.5],
        [x, -deep + 2, -190],
      ],
      [3, 3],
      6,
      paint(Material.wood, 0x6b4a30, 0.1),
    );
  }
}

/** A narrow house with a second floor under the same roof. */
export function townHouse(mesh: Mesh) {
  // A copy, so that the browner timber stays out of the shared plain style.
  const style = { ...styles.plain, timber: paint(Material.wood, 0x7a4a2c, 0.1) };
  const [width, depth] = [350, 230];
  mesh.box(width + 40, depth + 36, 16, style.base);
  steps(mesh, 110, 16, style.base, -depth / 2 - 18);
  // The strip of roof at the front is a complete gabled one. Its ridge lies at y -89, behind the
  // upper front wall at -98, so the rear slope is hidden inside the house.
  mesh.at({ z: 16 }, () => {
    mesh.at({ y: -depth / 2 }, () => front(mesh, width, 214, ['panel', 'door', 'window'], style));
    mesh.at({ x: width / 2, yaw: 90 }, () => front(mesh, depth, 214, ['wall', 'window'], style));
    mesh.at({ x: -width / 2, yaw: -90 }, () => front(mesh, depth, 214, ['window', 'wall'], style));
    // A strip of roof runs along the front between the floors.
    mesh.at({ y: -depth / 2 + 26 }, () =>
      roof(mesh, {
        halfWidth: width / 2 + 24,
        halfDepth: 66,
        eaves: 208,
        rise: 38,
        ridge: width / 2 + 24,
        lift: 8,
        color: style.tile,
      }),
    );
  });
  mesh.at({ z: 246 }, () =>
    house(mesh, {
      width: width - 6,
      depth: depth - 34,
      wall: 168,
      bays: ['window', 'panel', 'window'],
      style,
      floor: 2,
      rise: 96,
    }),
  );
}

/** Two floors with a gallery. */
export function tavern(mesh: Mesh) {
  const style = styles.bright;
  const [width, depth] = [560, 300];
  house(mesh, {
    width,
    depth,
    wall: 228,
    bays: ['panel', 'window', 'door', 'window', 'panel'],
    style,
    rise: 66,
    over: 62,
    floor: 22,
  });
  // The gallery floor is 20 thick, so the railing and the upper house both start at z 20. The
  // house is set back by 14 to leave more room to walk at the front.
  mesh.at({ z: 270 }, () => {
    mesh.box(width - 40, depth - 40, 20, style.timber);
    railing(mesh, width - 30, depth - 30, 20, style);
    mesh.at({ y: 14, z: 20 }, () =>
      house(mesh, {
        width: width - 120,
        depth: depth - 110,
        wall: 176,
        bays: ['panel', 'panel', 'panel', 'panel'],
        style,
        floor: 2,
        rise: 110,
        hipped: true,
        over: 62,
        lift: 34,
      }),
    );
  });
  mesh.at({ y: -depth / 2 - 20, z: 224 }, () => plaque(mesh, 150, 38, 0x5a1c12));
  for (const x of [-200, -90, 90, 200]) lantern(mesh, x, -depth / 2 - 46, 226, 1.15);
  // These hang under the upper eaves, which lie at 270 + 20 + 2 + 176 - 12 = 456.
  for (const x of [-170, 170]) lantern(mesh, x, -depth / 2 + 30, 440, 1);
}

/** A low fence of turned posts around a floor. */
export function railing(mesh: Mesh, width: number, depth: number, z: number, style: Style) {
  // Draws one run along x, centred on the origin. A length of 530 makes 9 gaps and 10 posts. Below
  // 28 the number of gaps would round to zero and the post's place become 0 / 0.
  const side = (length: number) => {
    const posts = Math.round(length / 56);
    for (let i = 0; i <= posts; i++)
      mesh.box(7, 7, 46, style.timber, { x: -length / 2 + (i * length) / posts, z });
    for (const up of [10, 26, 40]) mesh.box(length, 4, 4, style.timber, { z: z + up });
    // Four thin bars to a gap, each in the middle of its quarter, so none falls on a post.
    for (let i = 0; i < posts * 4; i++)
      mesh.box(2.6, 3, 16, style.trim, { x: -length / 2 + ((i + 0.5) * length) / posts / 4, z: z + 11 });
  };
  mesh.at({ y: -depth / 2 }, () => side(width));
  mesh.at({ x: width / 2, yaw: 90 }, () => side(depth));
  mesh.at({ x: -width / 2, yaw: 90 }, () => side(depth));
}

/** A great hall on a stone platform. */
export function hall(mesh: Mesh) {
  const style = styles.temple;
  const [width, depth] = [820, 400];
  mesh.box(width + 190, depth + 170, 46, style.base);
  // Drawn 20 smaller than the platform, which keeps the posts on the stone. The opening of 190
  // lets the steps of 180 through.
  balustrade(mesh, width + 170, depth + 150, 46, 190);
  steps(mesh, 180, 46, style.base, -(depth + 170) / 2);
  mesh.at({ z: 46 }, () => {
    house(mesh, {
      width,
      depth,
      wall: 300,
      bays: ['panel', 'panel', 'panel', 'door', 'panel', 'panel', 'panel'],
      style,
      floor: 10,
      rise: 84,
      over: 86,
    });
    // Starts below the ridge of the lower roof, which lies at 10 + 300 + 84 + 2 = 396 in this
    // frame, so the upper walls swallow its middle part.
    mesh.at({ z: 364 }, () =>
      house(mesh, {
        width: width - 150,
        depth: depth - 130,
        wall: 92,
        bays: ['panel', 'panel', 'panel', 'panel', 'panel'],
        style,
        floor: 2,
        rise: 190,
        hipped: true,
        over: 84,
        lift: 46,
      }),
    );
    mesh.at({ y: -depth / 2 - 16, z: 216 }, () => plaque(mesh, 150, 40, 0x1f2a4a));
    for (const x of [-300, -150, 150, 300]) lantern(mesh, x, -depth / 2 - 60, 300, 1.4);
  });
}

/** Stone posts with panels between them, open in the middle of the front. */
export function balustrade(mesh: Mesh, width: number, depth: number, z: number, gap: number) {
  const coat = paint(Material.stone, 0xb9b3a4, 0.08);
  const run = (from: number, to: number) => {
    // At least one gap, so that even a short run has a post at either end and nothing is divided
    // by zero.
    const posts = Math.max(1, Math.round((to - from) / 74));
    for (let i = 0; i <= posts; i++) {
      mesh.at({ x: from + ((to - from) * i) / posts, z }, () => {
        mesh.box(15, 15, 52, coat);
        mesh.at({ z: 52 }, () =>
          mesh.lathe(
            [
              [6, 0],
              [9, 5],
              [8, 13],
              [3, 18],
              [0, 19],
            ],
            8,
            coat,
          ),
        );
      });
    }
    mesh.box(to - from, 8, 9, coat, { x: (from + to) / 2, z: z + 36 });
    mesh.box(to - from, 6, 22, coat, { x: (from + to) / 2, z: z + 4 });
  };
  mesh.at({ y: -depth / 2 }, () => {
    // A gap of 0 gives an unbroken front. Otherwise two runs end at the opening, each with its own
    // post there.
    if (gap) {
      run(-width / 2, -gap / 2);
      run(gap / 2, width / 2);
    } else run(-width / 2, width / 2);
  });
  mesh.at({ x: width / 2, yaw: 90 }, () => run(-depth / 2, depth / 2));
  mesh.at({ x: -width / 2, yaw: 90 }, () => run(-depth / 2, depth / 2));
}

/** A slender tower of five floors, each a little smaller. */
export function pagoda(mesh: Mesh) {
  const style = styles.temple;
  mesh.box(420, 420, 40, style.base);
  balustrade(mesh, 404, 404, 40, 120);
  steps(mesh, 116, 40, style.base, -210);
  let z = 40;
  for (let floor = 0; floor < 5; floor++) {
    const width = 270 - floor * 30;
    const last = floor === 4;
    mesh.at({ z }, () => {
      house(mesh, {
        width,
        depth: width,
        wall: floor ? 128 : 190,
        bays: floor ? ['panel', 'window', 'panel'] : ['panel', 'door', 'panel'],
        style,
        floor: 4,
        rise: last ? 150 : 62,
        hipped: true,
        over: 58,
        lift: 34,
      });
      if (floor) railing(mesh, width + 34, width + 34, 2, style);
    });
    // The next floor begins 42 above the height of this wall, while this roof's ridge lies 68
    // above it, so the ridge disappears inside the next floor. The floors start at 40, 272, 442,
    // 612 and 782.
    z += (floor ? 128 : 190) + 42;
  }
  // After the loop z is 952. The top ridge lies at 782 + 4 + 128 + 150 + 2 = 1066, so the spire at
  // 1064 sits on it without a gap.
  mesh.at({ z: z + 112 }, () => {
    const gold = paint(Material.metal, 0xd0a040, 0.05);
    mesh.lathe(
      [
        [16, 0],
        [22, 8],
        [12, 20],
        [18, 30],
        [10, 42],
        [14, 50],
        [7, 60],
        [10, 68],
        [3, 80],
        [0, 110],
      ],
      12,
      gold,
    );
  });
}

/** An open pavilion with six pillars. */
export function pavilion(mesh: Mesh, variant: number) {
  const style = variant ? styles.plain : styles.bright;
  const size = 210;
  mesh.lathe(
    [
      [size * 0.78, 0],
      [size * 0.78, 22],
      [0, 22],
    ],
    6,
    style.base,
    true,
  );
  for (let i = 0; i < 6; i++) {
    // The half turns the pillars to 30, 90, 150 degrees and so on, which puts one of them straight
    // at the front.
    const angle = ((i + 0.5) / 6) * Math.PI * 2;
    const [x, y] = [Math.cos(angle) * size * 0.6, Math.sin(angle) * size * 0.6];
    mesh.tube(
      [
        [x, y, 22],
        [x, y, 236],
      ],
      [8, 7.5],
      9,
      style.timber,
    );
    const next = ((i + 1.5) / 6) * Math.PI * 2;
    const [nx, ny] = [Math.cos(next) * size * 0.6, Math.sin(next) * size * 0.6];
    mesh.beam([x, y, 228], [nx, ny, 228], 9, 13, style.timber);
    // Side 3 lies between the pillars at 210 and 270 degrees, at the front left. It stays free of
    // bench and board as the way in.
    if (i !== 3) {
      mesh.beam([x, y, 62], [nx, ny, 62], 18, 6, style.timber);
      mesh.beam([x, y, 50], [nx, ny, 50], 4, 18, style.trim);
    }
  }
  // Turning by 30 puts the seams between the leaves over the pillars.
  for (let i = 0; i < 6; i++) roofLeaf(mesh, i * 60 + 30, size * 0.95, 222, 140, style.tile);
  mesh.at({ z: 362 }, () =>
    mesh.lathe(
      [
        [13, -6],
        [15, 4],
        [9, 14],
        [13, 24],
        [5, 36],
        [0, 48],
      ],
      10,
      paint(Material.metal, 0xb58c3c),
    ),
  );
  mesh.at({ z: 22 }, () => {
    mesh.lathe(
      [
        [20, 0],
        [14, 8],
        [14, 42],
        [46, 48],
        [46, 55],
        [0, 55],
      ],
      14,
      paint(Material.stone, 0xa09a8c),
    );
    for (const a of [0.6, 2.2, 3.9, 5.4]) {
      mesh.at({ x: Math.cos(a) * 78, y: Math.sin(a) * 78 }, () =>
        mesh.lathe(
          [
            [14, 0],
            [18, 14],
            [14, 34],
            [0, 34],
          ],
          10,
          paint(Material.stone, 0x968f80),
        ),
      );
    }
  });
}

/** One of the six sides of a pointed roof. */
function roofLeaf(mesh: Mesh, yaw: number, radius: number, eaves: number, rise: number, tile: number) {
  // 0.577 is the tangent of 30 degrees, which gives half a side of a hexagon from the distance to
  // that side. With any other factor the six leaves would overlap or gape.
  const half = radius * 0.577;
  const ridges = 13;
  const color = rgb(tile);
  mesh.at({ yaw }, () => {
    mesh.sheet(
      ridges * 5,
      18,
      (u, v) => {
        // The lower bound keeps the top row from shrinking to a single point.
        const x = (u * 2 - 1) * half * Math.max(0.02, v);
        const curl = 30 * Math.pow(Math.abs(u * 2 - 1), 4) * v * v;
        const wave = Math.abs(Math.sin(u * ridges * Math.PI)) * 5 * v;
        return [x, -radius * v, eaves + rise * Math.pow(1 - v, 1.5) + curl + wave];
      },
      { material: Material.rooftile, color },
      undefined,
      [ridges, 8],
    );
    const edge: Point[] = [];
    for (let i = 0; i <= 8; i++) {
      const v = i / 8;
      // Repeats the height formula of the sheet for u = 1, where the wave is zero and the curl is
      // 30 * v * v, then adds 6 for the cap. Change both together. Each leaf caps one edge only,
      // which covers all six seams once.
      edge.push([half * v, -radius * v, eaves + rise * Math.pow(1 - v, 1.5) + 30 * v * v + 6]);
    }
    mesh.tube(
      edge,
      edge.map(() => 6),
      6,
      { material: Material.stone, color: shade(color, 0.65) },
      true,
    );
  });
}

/** A forge under a lean-to roof, with its fire. */
export function smithy(mesh: Mesh) {
  house(mesh, { width: 320, depth: 230, wall: 215, bays: ['window', 'door'], style: styles.poor });
  mesh.at({ x: 270 }, () => {
    const post = styles.poor.timber;
    // The straw falls from 236 at the back to 178 at the front. Over the posts it is at about 230
    // and 184, so they end 5 or 6 beneath it.
    for (const x of [-105, 105])
      for (const y of [-95, 95])
        mesh.tube(
          [
            [x, y, 0],
            [x, y, y < 0 ? 178 : 225],
          ],
          [7, 7],
          8,
          post,
        );
    mesh.sheet(
      30,
      26,
      (u, v) => [(u * 2 - 1) * 130, 120 - v * 240, 236 - v * 58 + Math.abs(Math.sin(u * 50)) * 3],
      { material: Material.thatch, color: rgb(0x8d7750) },
    );
    mesh.box(96, 70, 62, paint(Material.masonry, 0x5d554c, 0.1), { x: 30, y: 40 });
    mesh.at({ x: 30, y: 30, z: 62 }, () => coals(mesh, 30));
    mesh.box(46, 46, 150, paint(Material.masonry, 0x5d554c, 0.1), { x: 30, y: 74, z: 62 });
    // The anvil: its foot rests on the stump, which is 34 high, and the beam forms the horn.
    mesh.at({ x: -40, y: -20 }, () => {
      mesh.lathe(
        [
          [17, 0],
          [19, 34],
          [0, 34],
        ],
        9,
        paint(Material.bark, 0x5b4633),
      );
      const iron = paint(Material.metal, 0x4a4d52, 0.05);
      mesh.box(44, 16, 8, iron, { z: 42 });
      mesh.box(20, 12, 9, iron, { z: 34 });
      mesh.beam([20, 0, 48], [42, 0, 46], 9, 6, iron);
    });
    for (let i = 0; i < 4; i++)
      mesh.beam([70 + i * 9, -70, 0], [78 + i * 9, -52, 96], 4, 3, paint(Material.metal, 0x8a9096, 0.1));
  });
}

/** A round-cornered hut with a straw roof. */
export function hut(mesh: Mesh) {
  const style = styles.poor;
  mesh.box(330, 240, 10, style.base);
  mesh.at({ z: 10 }, () => {
    mesh.at({ y: -100 }, () => front(mesh, 290, 190, ['window', 'door', 'wall'], style));
    mesh.at({ x: 145, yaw: 90 }, () => front(mesh, 200, 190, ['wall', 'wall'], style));
    mesh.at({ x: -145, yaw: -90 }, () => front(mesh, 200, 190, ['wall', 'window'], style));
    // The straw roof is drawn here and not by house, so the gables have to be asked for as well.
    // Their tips at 312 stay below the straw.
    gables(mesh, 290, 200, 190, 130, style);
    for (const side of [0, 180]) {
      mesh.at({ yaw: side }, () =>
        mesh.sheet(
          110,
          60,
          (u, v) => {
            // Four layers of bundles, each hanging over the one below.
            const layer = (v * 4) % 1;
            // Every point is ruffled by up to 2.5 either way, and the last 15 percent of a layer
            // may hang up to 7 lower, which frays the edges of the bundles.
            const shag = (mesh.random() - 0.5) * 5 + (layer > 0.85 ? mesh.random() * -7 : 0);
            return [
              (u * 2 - 1) * (188 + v * 4),
              -150 * v,
              178 + 150 * Math.pow(1 - v, 1.1) + shag + (1 - layer) * -9,
            ];
          },
          { material: Material.thatch, color: rgb(0x94815a) },
          undefined,
          [380, 210],
        ),
      );
    }
    // The two slopes are ruffled separately and do not meet cleanly at the top; this thick roll of
    // straw covers the seam.
    const line: Point[] = [
      [-192, 0, 332],
      [0, 0, 336],
      [192, 0, 332],
    ];
    mesh.tube(line, [13, 13, 13], 9, { material: Material.thatch, color: rgb(0x7d6a48) }, true);
  });
}
