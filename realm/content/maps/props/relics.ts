/*
 * Builds ruins, shrines, cave growth, gates and old trees out of simple solids, around a local
 * origin on the ground unless a frame lifts or tilts them. Surfaces made with mesh.sheet come from
 * a function that turns u, around or across, and v, along, into a point; mesh.lathe spins pairs of
 * radius and height. Nested mesh.at calls add up, so heights inside one count from that frame.
 * Draws from mesh.random() must keep their order for a thing to keep its shape. The front is
 * towards negative y.
 */
import { clamp, mix } from '../random';
import { blend, Material, type Mesh, paint, type Paint, type Point, rgb, shade, unit } from '../mesh/Mesh';
import { lattice, roof, styles } from './architecture';
import { ball, flame } from './goods';
import { boulder } from './nature';
import { broadleaf, clump, leaf } from './trees';

/**
 * These two coats are shared by many of the builders here, so changing one changes the look of
 * several things at once.
 */
const old = paint(Material.mossrock, 0xa09a88, 0.1);
const carved = paint(Material.stone, 0xa39c8b, 0.08);

/** A fluted column, whole or broken off. */
export function column(mesh: Mesh, variant: number) {
  // A remainder of 0 is the whole column with its capital; 1 and 2 are broken stumps with a fallen
  // piece beside them.
  const high = [300, 170, 96][variant % 3];
  mesh.box(84, 84, 16, carved);
  mesh.at({ z: 16 }, () => {
    mesh.lathe(
      [
        [38, 0],
        [38, 8],
        [30, 14],
      ],
      16,
      old,
    );
    const sides = 16;
    // There are 64 steps around for 16 flutes, so each gets four samples: 0, 0.71, 1 and 0.71 of
    // its depth. Fewer steps would lose the flutes.
    mesh.sheet(
      sides * 4,
      10,
      (u, v) => {
        const a = u * Math.PI * 2;
        const r = 27 - v * 3 - Math.abs(Math.sin(u * sides * Math.PI)) * 2.4;
        // The 16 is taken off because this frame already stands on the plinth. A whole shaft ends
        // level; a broken one waves by up to 20 units up or down.
        const top = high - 16 + (variant % 3 ? Math.sin(a * 2 + variant) * 13 + Math.sin(a * 5) * 7 : 0);
        return [Math.cos(a) * r, Math.sin(a) * r, 12 + v * (top - 12)];
      },
      old,
    );
    // The capital begins at radius 24, the radius of the shaft at its top, so the two meet.
    if (variant % 3 === 0) {
      mesh.at({ z: high - 16 }, () => {
        mesh.lathe(
          [
            [24, 0],
            [38, 12],
            [38, 18],
            [0, 18],
          ],
          16,
          old,
        );
        mesh.box(86, 86, 16, old, { z: 18 });
      });
    } else {
      // The shaft is a hollow sheet, so a broken one needs this shallow cone to close it inside.
      mesh.lathe(
        [
          [23, high - 24],
          [0, high - 20],
        ],
        12,
        old,
      );
      const a = mesh.random() * 360;
      mesh.at({ yaw: a, x: 70, y: -40, z: 24 }, () => {
        mesh.at({ roll: 90 }, () =>
          mesh.lathe(
            [
              [25, -50],
              [25, 44],
              [0, 46],
            ],
            16,
            old,
          ),
        );
      });
    }
  });
  for (let i = 0; i < 5; i++)
    mesh.at({ x: (mesh.random() - 0.5) * 180, y: (mesh.random() - 0.5) * 120 }, () =>
      boulder(mesh, [12, 10, 9], old, 8),
    );
}

/** A length of fallen masonry, 260 units long. */
export function ruinWall(mesh: Mesh, variant: number) {
  const rows = 8;
  const high = 24;
  for (let row = 0; row < rows; row++) {
    // Odd rows start 18 units further in, so the upright joints do not run through from row to
    // row.
    let x = -130 + (row % 2) * 18;
    while (x < 130) {
      const wide = 38 + mesh.random() * 24;
      const t = (x + 130) / 260;
      // This is the height of the ruin here, counted in rows. Odd variants rise to about 7 in the
      // middle and drop to both sides; even ones slope from 7 on the left to 1.6 on the right.
      const top = (variant % 2 ? 2 + 5 * Math.sin(t * 3.1) : 7 - t * 5.4) + mesh.random() * 1.2;
      // With variant 0 halfway along, the height is 4.3 plus up to 1.2: rows 0 to 4 stand, and row
      // 5 only if the draw is high enough.
      if (row < top) {
        mesh.at(
          { x: x + wide / 2, y: (mesh.random() - 0.5) * 5, z: row * high, yaw: (mesh.random() - 0.5) * 4 },
          () => mesh.box(wide - 1.6, 44, high - 1.4, old),
        );
      }
      // The position moves on even where no block is set. Otherwise the loop would never reach the
      // end of a row above the ruin's edge.
      x += wide;
    }
  }
  for (let i = 0; i < 8; i++) {
    mesh.at(
      {
        x: (mesh.random() - 0.5) * 300,
        y: -40 - mesh.random() * 60,
        yaw: mesh.random() * 90,
        roll: mesh.random() * 16,
      },
      () => mesh.box(36, 26, 20, old),
    );
  }
}

/** A great stone head, half sunk into the ground. */
export function stoneHead(mesh: Mesh) {
  const coat = old;
  // The head is tipped and lowered by 26 units, which buries its lower edge in the ground.
  mesh.at({ roll: -9, pitch: -27, z: -26 }, () => {
    mesh.sheet(
      90,
      70,
      (u, v) => {
        // The middle of u looks towards negative y, so the face is at the front and the seam of
        // the sheet runs down the back.
        const a = (u - 0.5) * Math.PI * 2 - Math.PI / 2;
        const z = v * 300;
        // This is above zero on the front half only. It is needed because x below takes the same
        // values at the back, where the features would show a second time.
        const face = Math.max(0, Math.cos((u - 0.5) * Math.PI * 2));
        // The bare skull is widest at height 140, with radius 112. It narrows to about 72 at the
        // bottom and 46 at the top.
        let r = 112 * Math.sqrt(Math.max(0.01, 1 - Math.pow(Math.abs(z - 140) / 172, 2.6)));
        const x = Math.sin((u - 0.5) * Math.PI * 2);
        // A smooth bump that is 1 at its centre and falls to 0.37 one width away. Added to the
        // radius it raises stone, and subtracted it carves.
        const near = (cx: number, cz: number, sx: number, sz: number) =>
          Math.exp(-(((x - cx) / sx) ** 2) - ((z - cz) / sz) ** 2);
        if (face > 0) {
          r += near(0, 138, 0.11, 34) * 30 + near(0, 116, 0.17, 12) * 14;
          for (const side of [-1, 1]) {
            // A hollow 17 deep is cut first and a smaller bump of 11 set within it, with a ridge
            // above.
            r -= near(side * 0.36, 168, 0.17, 15) * 17;
            r += near(side * 0.36, 166, 0.13, 8) * 11;
            r += near(side * 0.34, 192, 0.24, 9) * 9;
            r += near(side * 0.5, 118, 0.2, 34) * 6;
          }
          // Two ridges at heights 90 and 74 with a narrow groove at 82 between them.
          r += near(0, 90, 0.26, 7) * 12 + near(0, 74, 0.22, 7) * 11 - near(0, 82, 0.3, 3.5) * 12;
          r += near(0, 44, 0.26, 20) * 10;
        }
        // These bumps sit at the very sides, where the front test is about to fail, so they stay
        // outside it and run on to the back.
        for (const side of [-1, 1]) r += near(side * 0.99, 140, 0.05, 44) * 13;
        return [Math.cos(a) * r, Math.sin(a) * r * 0.92, z];
      },
      coat,
    );
    // Ninety balls spiral out from the crown of the head, sinking from 304 at the centre to 227 at
    // the rim.
    for (let i = 0; i < 90; i++) {
      const b = i * 2.4;
      const t = i / 90;
      const r = 108 * Math.sqrt(t);
      const z = 226 + 78 * (1 - t);
      // The outer balls at the front are left out so that they do not cover the forehead. A ball
      // draws no random numbers, so skipping changes nothing else.
      if (Math.sin(b) < -0.5 && t > 0.72) continue;
      mesh.at({ x: Math.cos(b) * r, y: Math.sin(b) * r * 0.92 + 6, z: z - 12 }, () => ball(mesh, 13, coat));
    }
  });
  for (let i = 0; i < 9; i++) {
    // The angles run from -2.9 to -0.18, which keeps these stones in an arc along the front.
    const a = -2.9 + i * 0.34;
    mesh.at({ x: Math.cos(a) * 140, y: Math.sin(a) * 120 }, () =>
      boulder(mesh, [24 + mesh.random() * 16, 20, 17], coat, 10),
    );
  }
}

export function standingStone(mesh: Mesh, variant: number) {
  const high = 130 + (variant % 3) * 44;
  // The centre is at 0.42 of the height and the half height is 0.62, so about a fifth of the stone
  // is under the ground and its top comes near the full height.
  mesh.at({ roll: (mesh.random() - 0.5) * 14, z: high * 0.42 }, () =>
    boulder(mesh, [36, 24, high * 0.62], old, 12),
  );
  const glow = paint(Material.glow, 0x5ab0a0);
  // Four glowing strokes climb from 0.32 to 0.71 of the height. They sit at y -23, close to the
  // front of a stone whose half depth is 24.
  for (let i = 0; i < 4; i++) {
    mesh.at(
      { x: (mesh.random() - 0.5) * 12, y: -23, z: high * (0.32 + i * 0.13), roll: mesh.random() * 90 },
      () => mesh.box(13, 2, 2.2, glow),
    );
  }
}

/** A small roofed shrine with a lit niche. */
export function shrine(mesh: Mesh) {
  const style = styles.bright;
  mesh.box(150, 120, 14, style.base);
  mesh.box(116, 86, 26, style.base, { z: 14 });
  // The two steps are 14 and 26 high, so the floor of the shrine is at 40.
  mesh.at({ z: 40 }, () => {
    mesh.box(92, 60, 92, style.wall, { y: 8 });
    // The dark niche is a flat face one unit before the front of the wall, which lies at 8 - 30 =
    // -22. In the same plane the two would flicker.
    mesh.face(
      [
        [-30, -23, 6],
        [30, -23, 6],
        [30, -23, 72],
        [-30, -23, 72],
      ],
      paint(Material.plain, 0x2a1710),
    );
    mesh.at({ y: -25, z: 8 }, () => {
      mesh.lathe(
        [
          [9, 0],
          [15, 8],
          [12, 24],
          [6, 32],
          [9, 40],
          [8, 50],
          [0, 56],
        ],
        12,
        paint(Material.metal, 0xd0a040),
      );
      // Each flame starts at 16, the height where its stick ends.
      for (const x of [-22, 22]) {
        mesh.tube(
          [
            [x, -6, 0],
            [x, -6, 16],
          ],
          [2.6, 2.6],
          6,
          paint(Material.plain, 0xc4332a),
        );
        mesh.at({ x, y: -6, z: 16 }, () =>
          mesh.lathe(
            [
              [1, 0],
              [2.4, 3],
              [0.2, 9],
            ],
            6,
            paint(Material.glow, 0xffb04a),
          ),
        );
      }
    });
    // The posts are 100 high and the eaves 96, so their tops disappear into the roof.
    for (const x of [-48, 48])
      mesh.tube(
        [
          [x, -30, 0],
          [x, -30, 100],
        ],
        [5, 5],
        8,
        style.timber,
      );
    roof(mesh, { halfWidth: 84, halfDepth: 66, eaves: 96, rise: 52, ridge: 40, lift: 22, color: style.tile });
  });
  for (const x of [-56, 56])
    mesh.at({ x, y: -80 }, () =>
      mesh.lathe(
        [
          [9, 0],
          [12, 14],
          [8, 22],
          [0, 22],
        ],
        9,
        paint(Material.metal, 0x7d6a3c),
      ),
    );
}

/** The oldest tree of the land, hung with red ribbons. */
export function ancientTree(mesh: Mesh) {
  const bark = paint(Material.bark, 0x75614a, 0.06);
  const crown = { dark: 0x2b451f, light: 0x8a9f46, leaf: 11, dense: 0.03 };
  // A trunk of twisted strands that part into mighty limbs, each carrying its own green islands.
  for (let i = 0; i < 9; i++) {
    // Nine strands stand in a ring and together make the trunk.
    const a = (i / 9) * Math.PI * 2;
    const at = (r: number, turn: number, z: number): Point => [
      Math.cos(a + turn) * r,
      Math.sin(a + turn) * r * 0.9,
      z,
    ];
    // The turn grows from 0 to 1.3 radians on the way up, so the strands wind about 75 degrees
    // round the trunk. They start wide at 118 to form roots and close in to 26 at the top.
    mesh.tube(
      [at(118, 0, -6), at(62, 0.25, 40), at(40, 0.6, 130), at(34, 1, 240), at(26, 1.3, 330)],
      [13, 27, 31, 29, 24],
      10,
      bark,
    );
  }
  const heart: Point = [0, 0, 380];
  for (let i = 0; i < 11; i++) {
    const a = i * 2.4;
    const t = i / 10;
    // The lowest limb reaches out 320 units and the highest only 20, while the heights rise from
    // about 400 to 700. This gives the crown its dome.
    const reach = 300 * Math.pow(1 - t, 0.5) + 20;
    const z = 400 + t * 290 + mesh.random() * 30;
    const end: Point = [Math.cos(a) * reach, Math.sin(a) * reach, z];
    const middle: Point = [end[0] * 0.45, end[1] * 0.45, 330 + (z - 330) * 0.5];
    // Limbs start at 270, inside the strands, which end at 330, so no open joint can be seen.
    mesh.tube([[0, 0, 270], middle, end], [30, 19, 7], 9, bark);
    // Each limb carries three clumps: one just beyond its end, and two that are nearer in, 34
    // units higher and half a radian to either side.
    for (let k = 0; k < 3; k++) {
      const b = a + (k - 1) * 0.5;
      const out = reach * (k === 1 ? 1.08 : 0.8);
      const size = 84 + mesh.random() * 30;
      const centre: Point = [
        Math.cos(b) * out,
        Math.sin(b) * out,
        z + 14 + (k === 1 ? 0 : 34) + mesh.random() * 20,
      ];
      clump(mesh, centre, [size, size, size * 0.5], crown, heart);
    }
  }
  const red = paint(Material.cloth, 0xc0301f, 0.12);
  for (let i = 0; i < 60; i++) {
    const a = i * 2.4;
    const r = 120 + mesh.random() * 200;
    const [x, y] = [Math.cos(a) * r, Math.sin(a) * r - 20];
    const z = 370 + mesh.random() * 50;
    const long = 46 + mesh.random() * 50;
    // A ribbon needs one step across, as it is flat, and seven along its length to show the curl.
    // It hangs down from z as v grows.
    mesh.sheet(
      1,
      7,
      (u, v) => [x + (u - 0.5) * 6 + Math.sin(v * 4 + i) * 4, y + Math.cos(v * 3 + i) * 3, z - v * long],
      red,
    );
  }
  // Point 20 falls on point 0 again and closes the ring. The wave has three whole turns, so the
  // heights meet there as well.
  const band: Point[] = Array.from({ length: 21 }, (_, i) => {
    const a = (i / 20) * Math.PI * 2;
    return [Math.cos(a) * 76, Math.sin(a) * 70, 118 + Math.sin(a * 3) * 4];
  });
  mesh.tube(
    band,
    band.map(() => 7),
    7,
    paint(Material.cloth, 0xcdb98a),
  );
}

/**
 * The same four colours, in the same order, are the light of shroom and greatShroom in kinds.ts.
 */
const glows = [0x3fe0c8, 0x6a8cff, 0xb46aff, 0x8af07a];

/** Mushrooms that shine under their caps. */
export function shroom(mesh: Mesh, variant: number) {
  const light = rgb(glows[variant % 4]);
  // Variants 0 to 3 are small clusters and 4 to 7 tall ones in the same four colours. Variant 5
  // gives four mushrooms in the second colour, the first of them 170 high with a cap of radius 88.
  const tall = variant >= 4;
  const count = tall ? 4 : 9;
  for (let i = 0; i < count; i++) {
    const a = i * 2.4;
    const r = Math.sqrt(i) * (tall ? 46 : 17);
    // The first mushroom stands in the middle at full height; the others have between 35% and 85%
    // of it.
    const high = (tall ? 170 : 34) * (i ? 0.35 + mesh.random() * 0.5 : 1);
    const cap = high * (tall ? 0.52 : 0.62);
    const lean = (mesh.random() - 0.5) * high * 0.25;
    mesh.at({ x: Math.cos(a) * r, y: Math.sin(a) * r * 0.8 }, () => {
      const stem: Paint = { material: Material.crystal, color: shade(blend(rgb(0x9cb0a8), light, 0.4), 0.5) };
      mesh.tube(
        [
          [0, 0, -2],
          [lean * 0.4, 0, high * 0.5],
          [lean, 0, high],
        ],
        [cap * 0.17, cap * 0.12, cap * 0.13],
        10,
        stem,
      );
      // This frame sits on the leaning tip of the stem, so the cap follows the lean.
      mesh.at({ x: lean, z: high }, () => {
        const skin: Paint = { material: Material.crystal, color: shade(light, 0.4) };
        mesh.lathe(
          [
            [cap, -cap * 0.1],
            [cap * 0.96, cap * 0.1],
            [cap * 0.72, cap * 0.4],
            [cap * 0.36, cap * 0.58],
            [0.1, cap * 0.64],
          ],
          22,
          skin,
        );
        // The glowing underside ends just inside the rim of the cap, at the same height, and rises
        // a little towards the stem.
        mesh.lathe(
          [
            [cap * 0.14, -cap * 0.02],
            [cap * 0.98, -cap * 0.1],
          ],
          22,
          { material: Material.glow, color: light },
        );
        for (let k = 0; k < 9; k++) {
          const b = k * 2.4;
          const q = Math.sqrt(k / 9) * cap * 0.8;
          // The height of the domed cap at distance q, which puts the spots on its skin. As q
          // stays below 0.76 of the cap, the root never gets a negative number.
          const up = cap * 0.64 * Math.sqrt(1 - (q / cap) ** 2);
          mesh.at({ x: Math.cos(b) * q, y: Math.sin(b) * q, z: up - cap * 0.05 }, () =>
            ball(mesh, cap * 0.07, { material: Material.glow, color: blend(light, [1, 1, 1], 0.25) }),
          );
        }
      });
    });
  }
}

/** Crystals that grow from one root. */
export function crystal(mesh: Mesh, variant: number) {
  const base = rgb([0x8a5cf0, 0x4a9cf0, 0xf07ab8, 0x48d8c0][variant % 4]);
  // The size is chosen by the variant as well: 4 and above give 15 large crystals, the rest 9
  // small ones, with the colour wrapping after four.
  const big = variant >= 4;
  const count = big ? 15 : 9;
  for (let i = 0; i < count; i++) {
    const a = i * 2.4 + mesh.random();
    // The square root packs the crystals evenly. The value is 0 for the first and stays below 1,
    // and it drives both height and tilt.
    const out = Math.sqrt(i / count);
    // Crystals in the middle are the tallest; the factor falls from 1.05 to about 0.37 at the
    // edge.
    const high = (big ? 250 : 92) * (1.05 - out * 0.7) * (0.7 + mesh.random() * 0.5);
    const wide = high * (0.11 + mesh.random() * 0.05);
    // The first crystal stands upright and the outermost lean by about 50 degrees.
    const tilt = out * 52;
    const coat: Paint = {
      material: Material.crystal,
      color: shade(blend(base, [1, 1, 1], mesh.random() * 0.25), 0.6 + mesh.random() * 0.5),
    };
    // The yaw turns the local y axis outwards, and the pitch inside it then leans the crystal away
    // from the middle. In one frame with the order changed they would not all lean outwards.
    mesh.at(
      {
        x: Math.cos(a) * out * (big ? 46 : 20),
        y: Math.sin(a) * out * (big ? 40 : 18),
        yaw: (a * 180) / Math.PI - 90,
      },
      () =>
        mesh.at({ pitch: -tilt }, () =>
          mesh.lathe(
            [
              [wide * 0.7, -8],
              [wide, high * 0.16],
              [wide * 0.9, high * 0.74],
              [0.1, high],
            ],
            6,
            coat,
            true,
          ),
        ),
    );
  }
  // Five stones at 1.26 radians, a fifth of a turn, hide the place where the crystals leave the
  // ground.
  for (let i = 0; i < 5; i++) {
    const a = i * 1.26;
    const r = big ? 80 : 36;
    mesh.at({ x: Math.cos(a) * r, y: Math.sin(a) * r * 0.8 }, () =>
      boulder(mesh, [r * 0.4, r * 0.34, r * 0.26], paint(Material.rock, 0x565a68, 0.1), 10),
    );
  }
}

export function stalagmite(mesh: Mesh, variant: number) {
  const coat = paint(Material.rock, 0x6a6b74, 0.1);
  const high = [90, 170, 280][variant % 3];
  // Four cones of falling height: for variant 1 they are 170, 133, 95 and 58 high, the tallest in
  // the middle.
  for (let i = 0; i < 4; i++) {
    const a = i * 2.4;
    const r = i * high * 0.09;
    const tall = high * (1 - i * 0.22);
    const wide = tall * 0.2 + 7;
    const wobble = mesh.random() * 9;
    mesh.at({ x: Math.cos(a) * r, y: Math.sin(a) * r * 0.8 }, () =>
      mesh.sheet(
        22,
        26,
        (u, v) => {
          const b = u * Math.PI * 2;
          // The width shrinks towards the tip with rings and ribs laid over it. The added 0.6
          // keeps the tip from closing to a single point.
          const w =
            wide *
              Math.pow(1 - v, 0.8) *
              (1 + Math.sin(v * 24 + wobble) * 0.07 + Math.sin(b * 4 + v * 6) * 0.09) +
            0.6;
          // The foot starts 4 units below the ground, which hides its edge on uneven soil.
          return [Math.cos(b) * w, Math.sin(b) * w, -4 + v * tall];
        },
        coat,
      ),
    );
  }
}

export function brazier(mesh: Mesh) {
  const iron = paint(Material.metal, 0x4f4a46, 0.06);
  // After the rim at 92 the profile turns back inwards and down to 84, which forms the bowl that
  // the fire stands in.
  mesh.lathe(
    [
      [30, 0],
      [30, 8],
      [14, 16],
      [10, 60],
      [16, 66],
      [32, 78],
      [37, 92],
      [33, 90],
      [0, 84],
    ],
    12,
    iron,
  );
  mesh.at({ z: 84 }, () => flame(mesh, 20, 70));
}

/** A carved guardian on a block. */
export function guardian(mesh: Mesh) {
  mesh.box(130, 110, 70, carved);
  mesh.box(112, 94, 10, carved, { z: 70 });
  // The two blocks are 70 and 10 high, so the figure stands at 80.
  mesh.at({ z: 80 }, () => {
    mesh.lathe(
      [
        [44, 0],
        [48, 30],
        [38, 96],
        [46, 150],
        [40, 176],
        [16, 186],
      ],
      12,
      old,
    );
    // The head starts at 184 and the body ends at 186, so they overlap and leave no slit at the
    // neck.
    mesh.at({ z: 184 }, () =>
      mesh.lathe(
        [
          [14, 0],
          [23, 12],
          [24, 32],
          [18, 46],
          [24, 50],
          [12, 64],
          [0, 76],
        ],
        12,
        old,
      ),
    );
    for (const side of [-1, 1]) {
      // Both arms come forward and end near the middle at height 104, just behind the upright
      // beam.
      mesh.tube(
        [
          [side * 44, 0, 162],
          [side * 58, -18, 116],
          [side * 16, -46, 104],
        ],
        [15, 13, 11],
        9,
        old,
      );
      mesh.at({ x: side * 46, z: 160 }, () => ball(mesh, 17, old));
      mesh.at({ x: side * 8, y: -23, z: 208 }, () => ball(mesh, 2.6, paint(Material.glow, 0x6af0d8)));
    }
    mesh.beam([0, -52, 0], [0, -50, 200], 11, 8, carved);
    mesh.at({ y: -50, z: 110 }, () => mesh.box(44, 10, 9, carved));
  });
}

/** The sealed gate at the end of the cave. */
export function sealedGate(mesh: Mesh) {
  // This is the distance between the middles of the posts. The posts are 82 wide, so the opening
  // is 338.
  const wide = 420;
  for (const side of [-1, 1]) {
    mesh.at({ x: (side * wide) / 2 }, () => {
      mesh.box(104, 100, 40, carved);
      mesh.box(82, 80, 380, paint(Material.masonry, 0x7d7c7a, 0.06), { z: 40 });
      mesh.box(108, 104, 26, carved, { z: 420 });
      for (let i = 0; i < 6; i++) mesh.box(40, 6, 22, carved, { y: -43, z: 70 + i * 56 });
    });
  }
  // The bottom of the lintel is the sum of the post's parts, 40 + 380 + 26 = 446, which is also
  // the height of the door leaves.
  mesh.box(wide + 190, 90, 62, carved, { z: 446 });
  mesh.box(wide + 130, 70, 40, carved, { z: 508 });
  for (const side of [-1, 1]) {
    // The middle of a leaf is a quarter of the opening from the centre, 84.5. At 166 wide it
    // leaves a gap of 3 between the leaves and 1.5 at the post.
    const x = (side * (wide - 82)) / 4;
    mesh.box((wide - 82) / 2 - 3, 24, 446, paint(Material.stone, 0x5c636a, 0.05), { x, y: 20 });
    for (let i = 0; i < 4; i++)
      mesh.box((wide - 82) / 2 - 44, 8, 72, paint(Material.stone, 0x727a80, 0.05), {
        x,
        y: 6,
        z: 26 + i * 106,
      });
  }
  const light = paint(Material.glow, 0x42d8c8);
  // The bars lie along the circle: the roll follows the angle, turned into degrees. At radius 118
  // they are about 17 units apart and 15 long, so the ring looks dashed. The z of -7 centres a bar
  // on its point.
  for (let i = 0; i < 44; i++) {
    const a = (i / 44) * Math.PI * 2;
    mesh.at({ x: Math.cos(a) * 118, y: 2, z: 232 + Math.sin(a) * 118, roll: (-a * 180) / Math.PI }, () =>
      mesh.box(5, 4, 15, light, { z: -7 }),
    );
    // Every fourth step also sets a mark on an inner circle, eleven in all.
    if (i % 4 === 0)
      mesh.at({ x: Math.cos(a) * 84, y: 2, z: 232 + Math.sin(a) * 84, roll: a * 60 }, () =>
        mesh.box(26, 4, 4, light),
      );
  }
  mesh.at({ x: 0, y: 2, z: 232 }, () =>
    mesh.lathe(
      [
        [0.1, -20],
        [17, 0],
        [0.1, 20],
      ],
      4,
      light,
      true,
    ),
  );
}

export function mineCart(mesh: Mesh) {
  const iron = paint(Material.metal, 0x5c5750, 0.1);
  const sleeper = paint(Material.wood, 0x5f4c38, 0.2);
  // Thirteen sleepers at steps of 35 run from -210 to 210, and the rails go 12 units further at
  // both ends.
  for (let i = 0; i < 13; i++) mesh.box(14, 104, 5, sleeper, { x: -210 + i * 35 });
  for (const y of [-34, 34]) mesh.beam([-222, y, 12], [222, y, 12], 5, 7, iron);
  for (const x of [-30, 30])
    for (const y of [-37, 37])
      mesh.at({ x, y, z: 22, pitch: 90 }, () =>
        mesh.lathe(
          [
            [0.1, -4],
            [14, -4],
            [14, 4],
            [0.1, 4],
          ],
          12,
          iron,
        ),
      );
  mesh.box(128, 76, 12, iron, { z: 26 });
  for (const y of [-40, 40]) mesh.box(136, 6, 46, sleeper, { y, z: 36 });
  for (const x of [-66, 66]) mesh.box(6, 82, 46, sleeper, { x, z: 36 });
  // Only the top of the load is built; the walls of the cart, which reach to 82, hide the space
  // below. Lumps 0, 4, 8 and 12 are crystal and the other eleven rock.
  for (let i = 0; i < 15; i++) {
    const ore = paint(i % 4 ? Material.rock : Material.crystal, i % 4 ? 0x6a6560 : 0x4ab0e0, 0.2);
    mesh.at({ x: (mesh.random() - 0.5) * 100, y: (mesh.random() - 0.5) * 54, z: 76 }, () =>
      boulder(mesh, [15, 13, 13], ore, 8),
    );
  }
}

/** What is left of a large beast, half sunk into the ground. */
export function bones(mesh: Mesh) {
  const bone = paint(Material.stone, 0xb9ad90, 0.1);
  const spine: Point[] = [];
  for (let i = 0; i < 10; i++) {
    const x = -96 + i * 23;
    // The ribs are largest near the middle, about 34 units, and roughly half of that at both ends.
    // The height of the spine follows them.
    const r = 34 * Math.sin(0.5 + (i / 10) * 2.3);
    const up = r * 0.85 + 4;
    spine.push([x, Math.sin(i * 0.5) * 6, up]);
    for (const side of [-1, 1]) {
      // One rib is missing on one side, which breaks the symmetry and leaves 19.
      if (i === 6 && side < 0) continue;
      const y = Math.sin(i * 0.5) * 6;
      // A rib starts on the spine point just stored and ends 5 units under the ground, so the
      // carcass looks sunk in.
      const rib: Point[] = [
        [x, y, up],
        [x + 6, y + side * r * 0.8, up * 0.92],
        [x + 13, y + side * r * 1.2, up * 0.4],
        [x + 16, y + side * r * 1.05, -5],
      ];
      mesh.tube(rib, [3.4, 3.1, 2.7, 2], 7, bone);
    }
  }
  mesh.tube(
    spine,
    spine.map(() => 5),
    8,
    bone,
    true,
  );
  // The skull has its own frame in front of the first spine point, which is at -96, and is turned
  // a little to the side.
  mesh.at({ x: -138, y: -12, yaw: 12 }, () => {
    mesh.lathe(
      [
        [13, -3],
        [24, 8],
        [25, 20],
        [16, 31],
        [0.1, 34],
      ],
      14,
      bone,
    );
    mesh.tube(
      [
        [-14, 0, 12],
        [-34, 0, 8],
        [-50, 0, 4],
      ],
      [17, 13, 8],
      10,
      bone,
      true,
    );
    for (const side of [-1, 1]) {
      mesh.at({ x: -15, y: side * 14 - 3, z: 13 }, () => ball(mesh, 6, paint(Material.plain, 0x14100c)));
      mesh.tube(
        [
          [4, side * 16, 26],
          [16, side * 34, 40],
          [34, side * 40, 58],
        ],
        [6, 4.4, 0.8],
        8,
        bone,
      );
    }
  });
}

/** A dead tree with bare arms. */
export function deadTree(mesh: Mesh, variant: number) {
  const bark = paint(Material.bark, variant ? 0x7d7468 : 0x65584a, 0.08);
  // Grows one branch in two halves, the second bent by a random amount, and then calls itself for
  // the arms at its end. Arms are finished one after the other with all their twigs, so the order
  // of the draws follows the recursion.
  const grow = (from: Point, dir: Point, long: number, thick: number, depth: number) => {
    const bend: Point = [(mesh.random() - 0.5) * 0.5, (mesh.random() - 0.5) * 0.5, 0.12];
    const mid: Point = [
      from[0] + dir[0] * long * 0.5,
      from[1] + dir[1] * long * 0.5,
      from[2] + dir[2] * long * 0.5,
    ];
    const turned = unit([dir[0] + bend[0], dir[1] + bend[1], dir[2] + bend[2]]);
    const end: Point = [
      mid[0] + turned[0] * long * 0.5,
      mid[1] + turned[1] * long * 0.5,
      mid[2] + turned[2] * long * 0.5,
    ];
    mesh.tube([from, mid, end], [thick, thick * 0.8, thick * 0.6], 8, bark);
    // The depth falls by one with each call, and this line ends the recursion; the twigs of depth
    // 0 are still drawn.
    if (depth === 0) return;
    // Three arms at depths 4 and 3 and two at 2 and 1 give 1 + 3 + 9 + 18 + 36 = 67 branches. One
    // level more would add many times the twigs.
    const arms = depth > 2 ? 3 : 2;
    for (let i = 0; i < arms; i++) {
      const a = mesh.random() * 6.28;
      const out = unit([turned[0] + Math.cos(a) * 0.85, turned[1] + Math.sin(a) * 0.85, turned[2] + 0.15]);
      // An arm starts at 0.56 of the thickness, a little less than the 0.6 at which its parent
      // ends, so it does not jut out at the fork.
      grow(end, out, long * (0.6 + mesh.random() * 0.22), thick * 0.56, depth - 1);
    }
  };
  // The trunk starts 6 units under the ground and leans slightly along x.
  grow([0, 0, -6], [0.06, 0, 1], 150 + variant * 30, 20, 4);
}

/** Flat stones across shallow water, 300 units from end to end. */
export function steppingStones(mesh: Mesh) {
  for (let i = 0; i < 6; i++) {
    const y = (i / 5 - 0.5) * 280;
    const r = 34 + mesh.random() * 12;
    // The stones are sunk by 6 with a half height of 13, so about 7 units stand above the ground.
    // The sine sets them alternately off the straight line.
    mesh.at({ x: Math.sin(i * 2) * 16, y, z: -6 }, () =>
      boulder(mesh, [r, r * 0.8, 13], paint(Material.mossrock, 0x98907f, 0.08), 12),
    );
  }
}

/** A mighty column that has grown from the floor, its upper part long fallen. */
export function rockPillar(mesh: Mesh, variant: number) {
  const coat = paint(Material.rock, 0x7d7c80, 0.08);
  const wide = 70 + variant * 20;
  const seed = mesh.random() * 50;
  const high = 300 + variant * 70;
  mesh.sheet(
    72,
    60,
    (u, v) => {
      const a = u * Math.PI * 2;
      // The foot flares to 1.8 times the width, mostly in the lowest fifth, and the top narrows to
      // 0.64.
      const flare = 1 + Math.pow(1 - v, 5) * 0.8 - v * 0.36;
      // The angle is multiplied only by whole numbers, 7, 3 and 2, so the surface meets itself
      // where u goes from 1 back to 0. A fraction would open a crack there.
      const flute =
        1 +
        Math.sin(a * 7 + seed + v * 2) * 0.07 +
        Math.sin(a * 3 + v * 5 + seed) * 0.1 +
        Math.sin(v * 34 + a * 2) * 0.04;
      // The top closes in broken steps.
      const close = v > 0.86 ? Math.sqrt(Math.max(0, 1 - ((v - 0.86) / 0.14) ** 2)) : 1;
      const r = wide * flare * flute * close;
      // The closing part is squeezed to 40% of its height, which makes the end blunt. The tilt of
      // the top is weighted with v, so the foot stays level.
      const z = Math.min(v, 0.86 + (v - 0.86) * 0.4) * high + Math.sin(a * 2 + seed) * 26 * v;
      return [Math.cos(a) * r, Math.sin(a) * r * 0.85, z - 8];
    },
    coat,
    undefined,
    [wide * 6, high],
  );
  for (let i = 0; i < 9; i++) {
    const a = i * 0.7 - 2.9;
    const r = 16 + mesh.random() * 24;
    // The stones lie about where the flared foot meets the ground, 1.8 widths out, and cover that
    // line.
    mesh.at({ x: Math.cos(a) * wide * 1.8, y: Math.sin(a) * wide * 1.5 }, () =>
      boulder(mesh, [r, r * 0.8, r * 0.7], coat, 14),
    );
  }
}

/** Roots that hang or creep over rock. */
export function vines(mesh: Mesh) {
  for (let i = 0; i < 9; i++) {
    const x = (mesh.random() - 0.5) * 150;
    const long = 90 + mesh.random() * 130;
    // One leaf for each 4 units of length keeps long and short roots equally dense.
    const count = Math.round(long / 4);
    for (let n = 0; n < count; n++) {
      const t = n / count;
      // Growth goes downwards from z 0, so the origin has to be placed at the upper edge of the
      // rock.
      const at: Point = [x + Math.sin(t * 5 + i) * 8, -6 - mesh.random() * 6, -t * long];
      leaf(
        mesh,
        at,
        [0, -0.7, 0.7],
        12,
        blend(rgb(0x35552a), rgb(0x86a04a), clamp(mesh.random() * 1.1 - t * 0.2)),
      );
    }
  }
}

/** A lit window in a wall of rock, for those who live there. */
export function caveDoor(mesh: Mesh) {
  mesh.box(150, 16, 210, paint(Material.wood, 0x5c452f, 0.1));
  mesh.box(96, 8, 180, styles.poor.timber, { y: -8 });
  // The lattice is at -14, in front of the timber, whose face is at -12.
  mesh.at({ x: 0, y: -14, z: 96 }, () => lattice(mesh, 54, 60, styles.poor.trim, 3, 3));
}

/** Maple in autumn and blossoming peach: crowns of one strong colour. */
export function colored(mesh: Mesh, dark: number, light: number, high: number) {
  // The spread follows the height, so a tree of 400 gets 160 and keeps its proportions at other
  // sizes.
  broadleaf(mesh, {
    height: high,
    spread: high * 0.4,
    trunk: 14,
    clumps: 13,
    bark: 0x5f4a3c,
    crown: { dark, light, leaf: 9.5, dense: 0.038 },
  });
}

export function snag(mesh: Mesh) {
  clump(mesh, [0, 0, 20], [30, 30, 20], { dark: 0x2f4a22, light: 0x7d963e, leaf: 9, dense: 0.03 }, [0, 0, 0]);
  mesh.tube(
    [
      [0, 0, 0],
      [10, 0, mix(40, 70, mesh.random())],
    ],
    [6, 2],
    6,
    paint(Material.bark, 0x5f4a3c),
  );
}

/** A black opening between piled rocks. */
export function caveMouth(mesh: Mesh) {
  const night = paint(Material.plain, 0x05070a);
  const ring: Point[] = [];
  // Half an ellipse, 118 to each side and 232 high. The straight line from the last point back to
  // the first closes it along the ground.
  for (let i = 0; i <= 16; i++) {
    const a = (i / 16) * Math.PI;
    ring.push([Math.cos(a) * 118, 30, Math.sin(a) * 232]);
  }
  mesh.face(ring, night);
  // The dark floor lies one unit above the ground so that the two do not share a plane.
  mesh.face(
    [
      [-118, -40, 1],
      [118, -40, 1],
      [118, 30, 1],
      [-118, 30, 1],
    ],
    paint(Material.plain, 0x1c1c1c),
  );
  // These 17 rocks follow an arc more than 30 units outside the opening. With a radius of 44 to 70
  // they overlap its edge and hide the flat face.
  for (let i = 0; i < 17; i++) {
    const a = (i / 16) * Math.PI;
    const r = 44 + mesh.random() * 26;
    mesh.at(
      { x: Math.cos(a) * 152, y: mesh.random() * 26, z: Math.sin(a) * 262 + 8, yaw: mesh.random() * 90 },
      () => boulder(mesh, [r, r * 0.9, r * 1.15], old, 15),
    );
  }
  for (let i = 0; i < 12; i++) {
    // Odd rocks go to the right and even ones to the left, rising together from the ground to
    // about 192.
    const side = i % 2 ? 1 : -1;
    const r = 46 + mesh.random() * 36;
    mesh.at({ x: side * (190 + mesh.random() * 90), y: 20 + mesh.random() * 30, z: (i / 12) * 210 }, () =>
      boulder(mesh, [r, r * 0.9, r], old, 15),
    );
  }
  for (const x of [-150, 150]) {
    mesh.at({ x, y: -70 }, () => {
      mesh.tube(
        [
          [0, 0, 0],
          [0, 0, 130],
        ],
        [5, 4],
        7,
        paint(Material.wood, 0x5a4230),
      );
      // The fire starts 4 units below the top of its pole, so no gap shows between them.
      mesh.at({ z: 126 }, () => flame(mesh, 9, 36));
    });
  }
}
