/*
 * Builds weathered stone props by adding shapes straight to the caller's mesh; the functions
 * return nothing. Nested mesh.at calls give each piece its own frame, so coordinates inside a
 * callback are relative to that piece, with z up and the front toward negative y. Where a variant
 * is taken, its remainder picks the shape, while mesh.random scatters and tilts the loose parts.
 * Two paints made once at load are shared across the props.
 */
import { Material, paint, type Mesh } from '../mesh/Mesh';
import { roof, styles } from './architecture';
import { ball, boulder } from './parts';

const old = paint(Material.mossrock, 0xa09a88, 0.1);
const carved = paint(Material.stone, 0xa39c8b, 0.08);

/** A fluted column, whole or broken off. */
export function column(mesh: Mesh, variant: number) {
  // Needs a whole, non-negative variant: 4 gives index 1 and height 170, but -1 would give an
  // undefined height and spoil every position derived from it.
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
    // Four steps per flute let the grid land on both the ridges and the groove bottoms; with far
    // fewer, the fluting would alias away.
    mesh.sheet(
      sides * 4,
      10,
      (u, v) => {
        const a = u * Math.PI * 2;
        // The shaft narrows from 27 to 24, and each groove cuts up to 2.4 deeper.
        const r = 27 - v * 3 - Math.abs(Math.sin(u * sides * Math.PI)) * 2.4;
        // A broken rim wavers by up to 20 units. The angle is multiplied by whole numbers (2 and
        // 5) so that the edge meets itself where u wraps from 1 to 0.
        const top = high - 16 + (variant % 3 ? Math.sin(a * 2 + variant) * 13 + Math.sin(a * 5) * 7 : 0);
        return [Math.cos(a) * r, Math.sin(a) * r, 12 + v * (top - 12)];
      },
      old,
    );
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
        // Seen from above, a square slab would be a box on the ground.
        mesh.lathe(
          [
            [40, 18],
            [44, 22],
            [44, 30],
            [34, 35],
            [20, 35],
            [16, 30],
            [0, 30],
          ],
          16,
          carved,
        );
      });
    } else {
      // Closes the hollow shaft, which is only a sheet, with a shallow cone a little below the
      // average rim.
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
    // Shifting odd rows by 18 staggers the vertical joints between courses.
    let x = -130 + (row % 2) * 18;
    while (x < 130) {
      const wide = 38 + mesh.random() * 24;
      const t = (x + 130) / 260;
      // Gives the number of rows standing at this spot. Even variants slope down from left to
      // right, odd ones peak in the middle. Halfway along an even wall it is 4.3 plus up to 1.2,
      // so rows 0 to 4 stand and row 5 appears only if the jitter passes 0.7.
      const top = (variant % 2 ? 2 + 5 * Math.sin(t * 3.1) : 7 - t * 5.4) + mesh.random() * 1.2;
      if (row < top) {
        mesh.at(
          { x: x + wide / 2, y: (mesh.random() - 0.5) * 5, z: row * high, yaw: (mesh.random() - 0.5) * 4 },
          () => mesh.box(wide - 1.6, 44, high - 1.4, old),
        );
      }
      // Advances even when the block was left out, which keeps the gap open and lets the loop end.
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
  mesh.at({ roll: -9, pitch: -27, z: -26 }, () => {
    mesh.sheet(
      90,
      70,
      (u, v) => {
        // Puts u = 0.5 at the front, so the seam of the sheet runs down the back of the head.
        const a = (u - 0.5) * Math.PI * 2 - Math.PI / 2;
        const z = v * 300;
        const face = Math.max(0, Math.cos((u - 0.5) * Math.PI * 2));
        // Widest at z = 140. The 0.01 floor is not reached for z from 0 to 300, but keeps the root
        // real if that range is stretched.
        let r = 112 * Math.sqrt(Math.max(0.01, 1 - Math.pow(Math.abs(z - 140) / 172, 2.6)));
        const x = Math.sin((u - 0.5) * Math.PI * 2);
        // A smooth bump worth 1 at its centre and about 0.37 one spread away. Here cx and sx are
        // shares of the half width, from -1 to 1, while cz and sz are in height units.
        const near = (cx: number, cz: number, sx: number, sz: number) =>
          Math.exp(-(((x - cx) / sx) ** 2) - ((z - cz) / sz) ** 2);
        // The back of the head repeats the same x values, so without this test the features would
        // appear there too. They have faded to almost nothing at x = ±1, so the cut leaves no
        // visible step.
        if (face > 0) {
          r += near(0, 138, 0.11, 34) * 30 + near(0, 116, 0.17, 12) * 14;
          for (const side of [-1, 1]) {
            // Sinks a hollow by 17, then the next line raises a smaller bulge of 11 inside it,
            // leaving the middle about 7 deep.
            r -= near(side * 0.36, 168, 0.17, 15) * 17;
            r += near(side * 0.36, 166, 0.13, 8) * 11;
            r += near(side * 0.34, 192, 0.24, 9) * 9;
            r += near(side * 0.5, 118, 0.2, 34) * 6;
          }
          r += near(0, 90, 0.26, 7) * 12 + near(0, 74, 0.22, 7) * 11 - near(0, 82, 0.3, 3.5) * 12;
          r += near(0, 44, 0.26, 20) * 10;
        }
        // Kept outside the front test because these ridges straddle x = ±1 and would otherwise be
        // sliced in half.
        for (const side of [-1, 1]) r += near(side * 0.99, 140, 0.05, 44) * 13;
        return [Math.cos(a) * r, Math.sin(a) * r * 0.92, z];
      },
      coat,
    );
    for (let i = 0; i < 90; i++) {
      const b = i * 2.4;
      const t = i / 90;
      // The square root spreads the balls evenly over the area, and the turn of 2.4 radians, close
      // to the golden angle, stops them lining up in spokes. They also cover the open top of the
      // sheet.
      const r = 108 * Math.sqrt(t);
      const z = 226 + 78 * (1 - t);
      // Leaves the brow bare by dropping balls at the front of the outer rings, from i = 65 on.
      if (Math.sin(b) < -0.5 && t > 0.72) continue;
      mesh.at({ x: Math.cos(b) * r, y: Math.sin(b) * r * 0.92 + 6, z: z - 12 }, () => ball(mesh, 13, coat));
    }
  });
  for (let i = 0; i < 9; i++) {
    // Nine steps from -2.9 to -0.18 radians keep the boulders in an arc across the front. They are
    // outside the tilted frame, so they stay level with the ground.
    const a = -2.9 + i * 0.34;
    mesh.at({ x: Math.cos(a) * 140, y: Math.sin(a) * 120 }, () =>
      boulder(mesh, [24 + mesh.random() * 16, 20, 17], coat, 10),
    );
  }
}

/**
 * An upright boulder, 130, 174 or 218 units by variant, with four short glowing strokes up its
 * front. Their heights are shares of the total, about 42 to 92 on the smallest stone, so they
 * spread with its size.
 */
export function standingStone(mesh: Mesh, variant: number) {
  const high = 130 + (variant % 3) * 44;
  mesh.at({ roll: (mesh.random() - 0.5) * 14, z: high * 0.42 }, () =>
    boulder(mesh, [36, 24, high * 0.62], old, 12),
  );
  const glow = paint(Material.glow, 0x5ab0a0);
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
  // The two steps are 14 and 26 high, so the body starts at 40.
  mesh.at({ z: 40 }, () => {
    mesh.box(92, 60, 92, style.wall, { y: 8 });
    // The niche is a flat dark quad rather than a recess. It stands one unit in front of the wall
    // face at y = -22, since sharing that plane would make the two flicker.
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
    // The posts rise to 100, past the eaves value of 96, so that no gap shows under the roof.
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

/** A carved guardian on a block. */
export function guardian(mesh: Mesh) {
  mesh.box(130, 110, 70, carved);
  mesh.box(112, 94, 10, carved, { z: 70 });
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
    // Starts 2 units below the top of the body so the two shapes overlap at the neck.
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
      // The head is about 23.6 in radius at this height, so the glowing balls sit half buried in
      // its surface.
      mesh.at({ x: side * 8, y: -23, z: 208 }, () => ball(mesh, 2.6, paint(Material.glow, 0x6af0d8)));
    }
    // The upright stands between the two hands, which end at x = ±16, and the crossbar lies just
    // above them.
    mesh.beam([0, -52, 0], [0, -50, 200], 11, 8, carved);
    mesh.at({ y: -50, z: 110 }, () => mesh.box(44, 10, 9, carved));
  });
}
