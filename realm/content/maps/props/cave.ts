/*
 * Builds what stands in and around a cave: glowing mushrooms, crystals, rock columns, the
 * entrance, a fire bowl, a sealed gate, an ore cart and a skeleton. Round solids come from
 * profiles turned about the z axis, and irregular ones from sheets whose callback maps u and v to
 * a point. Nested mesh.at calls carry the position along, so an inner part is given relative to
 * the part it sits on. Many loops scatter pieces by a fixed angle step and add mesh.random for
 * size or position.
 */
import { blend, Material, paint, rgb, shade, type Mesh, type Paint, type Point } from '../mesh/Mesh';
import { ball, boulder, flame } from './parts';

const old = paint(Material.mossrock, 0xa09a88, 0.1);
const carved = paint(Material.stone, 0xa39c8b, 0.08);

const glows = [0x3fe0c8, 0x6a8cff, 0xb46aff, 0x8af07a];

/** Mushrooms that shine under their caps. */
export function shroom(mesh: Mesh, variant: number, tall: boolean) {
  // The modulus lets variant run past the table: 5 picks the same light as 1.
  const light = rgb(glows[variant % 4]);
  const count = tall ? 4 : 9;
  for (let i = 0; i < count; i++) {
    // Turning by about the golden angle while the distance grows with the square root of i spreads
    // the group evenly, without rows. The first mushroom has r 0 and stands in the centre.
    const a = i * 2.4;
    const r = Math.sqrt(i) * (tall ? 46 : 17);
    // The centre one keeps the full height and the others get 35 to 85 percent of it. In a tall
    // group that is 170 against 59.5 to 144.5.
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
      // Moves the origin to the tip of the stem, lean included, so cap and spots stay attached
      // however the stem bends.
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
          // Height of a dome of radius cap and height 0.64 * cap at distance q, which keeps the
          // spots on the skin. q stays below about 0.76 * cap, so the root is real; the outermost
          // spot gets 0.42 * cap before it is sunk by 0.05 * cap.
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
export function crystal(mesh: Mesh, variant: number, big: boolean) {
  const base = rgb([0x8a5cf0, 0x4a9cf0, 0xf07ab8, 0x48d8c0][variant % 4]);
  const count = big ? 15 : 9;
  for (let i = 0; i < count; i++) {
    const a = i * 2.4 + mesh.random();
    // Runs from 0 at the centre to just under 1 at the edge and drives both height and tilt. In a
    // big cluster the first crystal is upright and 184 to 315 high, the last leans about 50
    // degrees and is 65 to 112 high.
    const out = Math.sqrt(i / count);
    const high = (big ? 250 : 92) * (1.05 - out * 0.7) * (0.7 + mesh.random() * 0.5);
    const wide = high * (0.11 + mesh.random() * 0.05);
    const tilt = out * 52;
    const coat: Paint = {
      material: Material.crystal,
      color: shade(blend(base, [1, 1, 1], mesh.random() * 0.25), 0.6 + mesh.random() * 0.5),
    };
    // The yaw points local y away from the root, and the inner pitch tips the crystal within that
    // turned frame. With the two calls nested this way, the lean follows the direction in which
    // the crystal stands.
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
  // Each further spire is lower and farther out. With high at 280 the heights are about 280, 218,
  // 157 and 95, at distances of 0, 25, 50 and 76.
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
          // The power term narrows the spire towards the top, and the added 0.6 keeps the last
          // ring from shrinking to a point. The factor on b must stay a whole number, or the
          // surface would not meet itself where u reaches 1.
          const w =
            wide *
              Math.pow(1 - v, 0.8) *
              (1 + Math.sin(v * 24 + wobble) * 0.07 + Math.sin(b * 4 + v * 6) * 0.09) +
            0.6;
          return [Math.cos(b) * w, Math.sin(b) * w, -4 + v * tall];
        },
        coat,
      ),
    );
  }
}

/** A mighty column that has grown from the floor, its upper part long fallen. */
export function rockPillar(mesh: Mesh, variant: number) {
  const coat = paint(Material.rock, 0x7d7c80, 0.08);
  // The variant is not wrapped here but scales the column: 0 gives a radius of 70 and a height of
  // 300, 2 gives 110 and 440.
  const wide = 70 + variant * 20;
  // Drawn once, outside the callback, so that all points share one phase. A fresh draw for each
  // point would turn the smooth flutes into noise.
  const seed = mesh.random() * 50;
  const high = 300 + variant * 70;
  mesh.sheet(
    72,
    60,
    (u, v) => {
      const a = u * Math.PI * 2;
      // The foot spreads to 1.8 times the radius and the shaft thins towards 0.64 at the top,
      // before the closing factor applies.
      const flare = 1 + Math.pow(1 - v, 5) * 0.8 - v * 0.36;
      const flute =
        1 +
        Math.sin(a * 7 + seed + v * 2) * 0.07 +
        Math.sin(a * 3 + v * 5 + seed) * 0.1 +
        Math.sin(v * 34 + a * 2) * 0.04;
      // The top closes in broken steps.
      const close = v > 0.86 ? Math.sqrt(Math.max(0, 1 - ((v - 0.86) / 0.14) ** 2)) : 1;
      const r = wide * flare * flute * close;
      // Above v 0.86 the height climbs at only 0.4 of its rate while the radius closes in, which
      // gives a blunt top: v 1 lands at 0.916 of the height, before the uneven sine is added.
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
    // These offsets trace the spread foot, which reaches 1.8 * wide in x and about 1.5 * wide in
    // y, so the rocks lie along its edge.
    mesh.at({ x: Math.cos(a) * wide * 1.8, y: Math.sin(a) * wide * 1.5 }, () =>
      boulder(mesh, [r, r * 0.8, r * 0.7], coat, 14),
    );
  }
}

/** A black opening between piled rocks. */
export function caveMouth(mesh: Mesh) {
  const night = paint(Material.plain, 0x05070a);
  const ring: Point[] = [];
  // Counting up to and including 16 gives 17 points, so the arch comes down to the ground at both
  // x 118 and x -118.
  for (let i = 0; i <= 16; i++) {
    const a = (i / 16) * Math.PI;
    ring.push([Math.cos(a) * 118, 30, Math.sin(a) * 232]);
  }
  mesh.face(ring, night);
  // Lies one unit up, so it does not share a plane with ground at z 0.
  mesh.face(
    [
      [-118, -40, 1],
      [118, -40, 1],
      [118, 30, 1],
      [-118, 30, 1],
    ],
    paint(Material.plain, 0x1c1c1c),
  );
  // The stones follow a wider arch than the dark face, 152 by 262 against 118 by 232, and their
  // bulk hides its edge.
  for (let i = 0; i < 17; i++) {
    const a = (i / 16) * Math.PI;
    const r = 44 + mesh.random() * 26;
    mesh.at(
      { x: Math.cos(a) * 152, y: mesh.random() * 26, z: Math.sin(a) * 262 + 8, yaw: mesh.random() * 90 },
      () => boulder(mesh, [r, r * 0.9, r * 1.15], old, 15),
    );
  }
  for (let i = 0; i < 12; i++) {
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
      mesh.at({ z: 126 }, () => flame(mesh, 9, 36));
    });
  }
}

export function brazier(mesh: Mesh) {
  const iron = paint(Material.metal, 0x4f4a46, 0.06);
  // The profile climbs the outside to the rim at 92, then turns back down to 84 in the middle and
  // so forms a shallow bowl. The flame starts at that same 84.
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

/** The sealed gate at the end of the cave. */
export function sealedGate(mesh: Mesh) {
  const wide = 420;
  for (const side of [-1, 1]) {
    mesh.at({ x: (side * wide) / 2 }, () => {
      // The parts stack without gaps: the base ends at 40, the shaft at 420 and the cap at 446,
      // where the lintel begins. Changing one height means moving everything above it.
      mesh.box(104, 100, 40, carved);
      mesh.box(82, 80, 380, paint(Material.masonry, 0x7d7c7a, 0.06), { z: 40 });
      mesh.box(108, 104, 26, carved, { z: 420 });
      for (let i = 0; i < 6; i++) mesh.box(40, 6, 22, carved, { y: -43, z: 70 + i * 56 });
    });
  }
  mesh.box(wide + 190, 90, 62, carved, { z: 446 });
  mesh.box(wide + 130, 70, 40, carved, { z: 508 });
  for (const side of [-1, 1]) {
    // The shafts are 82 wide, which leaves 338 between them. Each leaf is centred 84.5 from the
    // middle and is 166 wide, so a slit of 3 remains where they meet.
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
  // The marks reach forward to y 0, ahead of the door panels, whose front is at y 2. Set deeper,
  // they would sink into the stone.
  for (let i = 0; i < 44; i++) {
    const a = (i / 44) * Math.PI * 2;
    // The bars are 15 long at a spacing of about 17, so they form a broken ring. The inner z of -7
    // centres each bar on its point.
    mesh.at({ x: Math.cos(a) * 118, y: 2, z: 232 + Math.sin(a) * 118, roll: (-a * 180) / Math.PI }, () =>
      mesh.box(5, 4, 15, light, { z: -7 }),
    );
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
  for (let i = 0; i < 13; i++) mesh.box(14, 104, 5, sleeper, { x: -210 + i * 35 });
  for (const y of [-34, 34]) mesh.beam([-222, y, 12], [222, y, 12], 5, 7, iron);
  // The pitch of 90 lays the turned profile on its side, so the axles run across the track.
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
  // Lumps 0, 4, 8 and 12 are crystal, the rest rock. They all sit at z 76, just below the wall
  // tops at 82, and the space under them stays empty.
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
    // The sine makes the ribs swell and shrink along the body: about 16 at the first, 34 in the
    // middle and 18 at the last. The spine height depends on r, so the back arches with them.
    const r = 34 * Math.sin(0.5 + (i / 10) * 2.3);
    const up = r * 0.85 + 4;
    spine.push([x, Math.sin(i * 0.5) * 6, up]);
    for (const side of [-1, 1]) {
      // Leaves out a single rib. The spine point is already stored and only the inner loop moves
      // on, so the backbone stays whole.
      if (i === 6 && side < 0) continue;
      const y = Math.sin(i * 0.5) * 6;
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
  // The skull lies beyond the first spine point at x -96. Its parts share this turned frame, in
  // which the snout points to negative x.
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
