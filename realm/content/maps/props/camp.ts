/*
 * Builds camp props from simple shapes: a fire, a tent, a lookout tower and a rack of spears. Each
 * function adds its geometry to the given mesh around the local origin with z pointing up, and
 * returns nothing, so placement is left to the caller. Sizes vary through mesh.random, while the
 * paints at the top are shared between the props.
 */
import { Material, paint, rgb, type Mesh } from '../mesh/Mesh';
import { ball, coals, flame } from './parts';

const timber = paint(Material.wood, 0x7d6040, 0.18);
const darkWood = paint(Material.wood, 0x5a4230, 0.12);
const sacking = paint(Material.cloth, 0xb39a6c, 0.12);

export function campfire(mesh: Mesh) {
  for (let i = 0; i < 11; i++) {
    const a = (i / 11) * Math.PI * 2;
    mesh.at({ x: Math.cos(a) * 34, y: Math.sin(a) * 34 }, () =>
      ball(mesh, 8 + mesh.random() * 3, paint(Material.stone, 0x6e675c, 0.2)),
    );
  }
  coals(mesh, 22);
  for (let i = 0; i < 5; i++) {
    // A step of 1.257 is close to a fifth of a turn, so the five logs spread evenly and lean in to
    // meet at height 34.
    const a = i * 1.257;
    mesh.tube(
      [
        [Math.cos(a) * 30, Math.sin(a) * 30, 4],
        [0, 0, 34],
      ],
      [5, 4],
      6,
      paint(Material.bark, 0x3a2a20),
    );
  }
  flame(mesh, 20, 74);
}

export function tent(mesh: Mesh, variant: number) {
  const coat = paint(Material.cloth, [0x9c8a64, 0x7d5a44, 0x8a8f7a][variant % 3], 0.05);
  // u runs along the ridge and v from the ridge down to the hem. The sines make the cloth sag, so
  // the middle of the ridge lies at 166 instead of 172.
  for (const flip of [-1, 1]) {
    mesh.sheet(
      14,
      14,
      (u, v) => [
        flip * v * 118,
        (u - 0.5) * 230,
        172 * (1 - v) - Math.sin(v * 3.1) * 12 - Math.sin(u * 3.14) * 6,
      ],
      coat,
    );
  }
  // Stands just inside the cloth, which ends at y -115. The two flaps in front leave a gap at the
  // ground from x -40 to 66, where this dark face shows as the interior.
  mesh.face(
    [
      [-114, -112, 0],
      [114, -112, 0],
      [0, -112, 168],
    ],
    paint(Material.plain, 0x1c1712),
  );
  mesh.face(
    [
      [-114, -116, 0],
      [-40, -118, 0],
      [-4, -116, 164],
    ],
    coat,
  );
  mesh.face(
    [
      [66, -118, 0],
      [114, -116, 0],
      [4, -116, 164],
    ],
    coat,
  );
  for (const y of [-118, 118])
    mesh.tube(
      [
        [0, y, 0],
        [0, y, 186],
      ],
      [4, 4],
      6,
      darkWood,
      true,
    );
  for (const x of [-1, 1])
    for (const y of [-90, 90])
      mesh.tube(
        [
          [x * 100, y, 24],
          [x * 160, y * 1.15, 0],
        ],
        [1.6, 1.6],
        4,
        sacking,
      );
}

export function watchtower(mesh: Mesh) {
  const post = paint(Material.bark, 0x75593f, 0.12);
  for (const x of [-1, 1])
    for (const y of [-1, 1])
      mesh.tube(
        [
          [x * 92, y * 92, 0],
          [x * 66, y * 66, 330],
        ],
        [9, 7],
        8,
        post,
      );
  for (const z of [90, 190]) {
    // Follows the posts, which lean in from 92 to 66 over a height of 330. At z 190 the half width
    // is about 77, so the beams end on the posts.
    const s = 92 - (26 * z) / 330;
    for (const y of [-s, s]) mesh.beam([-s, y, z], [s, y, z], 7, 8, post);
    mesh.beam([-s, -s - 4, z - 80], [s - 6, -s + 5, z], 5, 6, post);
    for (const x of [-s, s]) mesh.beam([x, -s, z], [x, s, z], 7, 8, post);
  }
  for (let i = 0; i < 10; i++) mesh.box(176, 17, 7, timber, { y: -80 + i * 17.8, z: 326 });
  for (const x of [-82, 82])
    for (const y of [-82, 82])
      mesh.tube(
        [
          [x, y, 330],
          [x, y, 460],
        ],
        [5, 5],
        7,
        post,
      );
  for (const up of [350, 376]) {
    mesh.beam([-84, -84, up], [84, -84, up], 5, 8, timber);
    for (const x of [-84, 84]) mesh.beam([x, -84, up], [x, 84, up], 5, 8, timber);
  }
  for (let side = 0; side < 4; side++) {
    mesh.at({ yaw: side * 90 }, () =>
      mesh.sheet(
        26,
        14,
        (u, v) => [(u * 2 - 1) * 118 * Math.max(0.02, v), -118 * v, 540 - 92 * v + (mesh.random() - 0.5) * 4],
        { material: Material.thatch, color: rgb(0x8d7750) },
        undefined,
        [240, 150],
      ),
    );
  }
  // The rungs move 1.8 in y for every 26 in z, which matches the lean of the side beams below.
  for (let i = 0; i < 12; i++) mesh.box(44, 5, 5, timber, { x: 0, y: -92 + i * 1.8, z: 20 + i * 26 });
  for (const x of [-22, 22]) mesh.beam([x, -95, 0], [x, -72, 330], 5, 6, timber);
}

export function weaponRack(mesh: Mesh) {
  for (const x of [-70, 70]) mesh.beam([x, 0, 0], [x, 0, 96], 8, 8, darkWood);
  for (const z of [36, 88]) mesh.beam([-76, 0, z], [76, 0, z], 7, 7, darkWood);
  for (let i = 0; i < 6; i++) {
    const x = -54 + i * 21;
    const high = 130 + mesh.random() * 40;
    mesh.tube(
      [
        [x, -12, 0],
        [x + 3, 4, high],
      ],
      [2.4, 2.2],
      5,
      timber,
    );
    mesh.at({ x: x + 3, y: 4, z: high }, () =>
      mesh.lathe(
        [
          [2, 0],
          [6, 8],
          [0.3, 30],
        ],
        4,
        paint(Material.metal, 0xb5bcc2, 0.1),
        true,
      ),
    );
  }
}
