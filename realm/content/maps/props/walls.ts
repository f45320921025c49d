/*
 * Builds walls, gateways, bridges and fences, each function adding one piece around its own
 * origin. Walls and gates run along x with their adorned side towards negative y; bridges run
 * along y. Straight pieces are stacked from boxes, beams and tubes, while the round gate and the
 * arched bridge follow a curve in short strips, computing shared edges from the same formula so
 * that they meet. The wooden bridge, the fence and the palisade also draw from mesh.random(), so
 * the order of their calls is part of their shape.
 */
import { Material, type Mesh, paint, type Point } from '../mesh/Mesh';
import { lantern, plaque, roof, styles } from './architecture';
import { balustrade } from './buildings';

const stone = paint(Material.masonry, 0x8a8273, 0.08);
const pale = paint(Material.stone, 0xb4ad9c, 0.08);

/** A piece of town wall, 512 units long, with a walk behind its battlements. */
export function cityWall(mesh: Mesh) {
  // 4 longer than the piece's 512, so pieces set at that distance overlap instead of showing a
  // seam.
  const [long, thick, high] = [516, 130, 260];
  mesh.box(long, thick + 26, 20, stone);
  mesh.box(long, thick, high, stone);
  // At 56 from the middle and 18 thick, the parapets end flush with the wall's faces at 65.
  for (const y of [-thick / 2 + 9, thick / 2 - 9]) {
    mesh.box(long, 18, 16, stone, { y, z: high });
    // Eight slots of 64.5 with a block of 38 in each leave gaps of 26.5, and half a gap at either
    // end, so the rhythm carries on into the next piece.
    for (let i = 0; i < 8; i++)
      mesh.box(38, 18, 34, stone, { x: -long / 2 + (i + 0.5) * (long / 8), y, z: high + 16 });
  }
  mesh.box(long, 8, 8, pale, { y: -thick / 2 - 2, z: high - 16 });
}

/** A square tower in the town wall with a roofed watch room. */
export function bastion(mesh: Mesh) {
  const size = 230;
  const high = 300;
  mesh.box(size + 30, size + 30, 26, stone);
  mesh.box(size, size, high, stone);
  mesh.box(size + 14, size + 14, 12, pale, { z: high - 6 });
  // From here heights count from the top of the tower: the pillars rise 150, and the roof's eaves
  // at 140 hide their heads.
  mesh.at({ z: high }, () => {
    balustrade(mesh, size, size, 6, 0);
    const style = styles.bright;
    for (const x of [-70, 70])
      for (const y of [-70, 70])
        mesh.tube(
          [
            [x, y, 0],
            [x, y, 150],
          ],
          [8, 8],
          8,
          style.timber,
        );
    mesh.box(150, 150, 12, style.timber, { z: 138 });
    roof(mesh, {
      halfWidth: 130,
      halfDepth: 130,
      eaves: 140,
      rise: 110,
      ridge: 24,
      lift: 34,
      color: style.tile,
    });
  });
  const cloth = paint(Material.cloth, 0x9c2c1e, 0.03);
  // The cloth sways between y -117 and -121, which keeps it in front of the wall's face at -115.
  // It hangs from 270 to 120.
  mesh.sheet(
    6,
    12,
    (u, v) => [(u - 0.5) * 52, -size / 2 - 4 - Math.sin(v * 5 + u * 2) * 2, high - 30 - v * 150],
    cloth,
  );
  // At y -124, in front of the furthest sway of the cloth.
  mesh.at({ y: -size / 2 - 9, z: high - 96 }, () => plaque(mesh, 40, 40, 0x6a1c12));
}

/** A gateway of painted pillars and roofs across a street, 330 units wide. */
export function paifang(mesh: Mesh) {
  const style = styles.bright;
  for (const x of [-175, -105, 105, 175]) {
    // The outer pillars are lower, as they carry the side roofs with eaves at 246; the inner ones
    // reach into the main roof with eaves at 328.
    const high = Math.abs(x) > 150 ? 250 : 330;
    mesh.box(34, 46, 36, pale, { x });
    mesh.tube(
      [
        [x, 0, 30],
        [x, 0, high],
      ],
      [11, 10.5],
      12,
      style.timber,
    );
  }
  for (const side of [-1, 1]) {
    // From 190 to 95 the beam runs past both pillars, at 175 and 105, so its ends show beyond
    // them.
    mesh.beam([side * 190, 0, 240], [side * 95, 0, 240], 15, 18, style.timber);
    mesh.beam([side * 190, 0, 205], [side * 95, 0, 205], 12, 14, style.trim);
    mesh.at({ x: side * 148 }, () =>
      roof(mesh, {
        halfWidth: 66,
        halfDepth: 42,
        eaves: 246,
        rise: 36,
        ridge: 34,
        lift: 16,
        color: style.tile,
      }),
    );
  }
  mesh.beam([-118, 0, 322], [118, 0, 322], 17, 22, style.timber);
  mesh.beam([-118, 0, 268], [118, 0, 268], 14, 16, style.trim);
  mesh.at({ y: -9, z: 294 }, () => plaque(mesh, 130, 32, 0x1f3a5a));
  roof(mesh, {
    halfWidth: 152,
    halfDepth: 56,
    eaves: 328,
    rise: 54,
    ridge: 104,
    lift: 24,
    color: style.tile,
  });
  for (const x of [-70, 70]) lantern(mesh, x, -6, 258, 1.1);
}

/** White garden wall under a small tiled roof, 300 units long. */
export function gardenWall(mesh: Mesh, variant: number) {
  const long = 304;
  mesh.box(long, 30, 16, stone);
  mesh.box(long, 20, 132, styles.plain.wall, { z: 10 });
  // Any variant but 0 gets three latticed windows, 92 apart.
  if (variant) {
    mesh.at({ y: -11, z: 62 }, () => {
      for (let i = 0; i < 3; i++) {
        mesh.at({ x: (i - 1) * 92 }, () => {
          mesh.box(46, 3, 46, paint(Material.plain, 0x2a261f));
          for (let k = 0; k < 4; k++) {
            // The bars are 6 deep against the panel's 3, so they stand out in front of the dark
            // ground.
            mesh.box(3, 6, 46, pale, { x: -17 + k * 11.4, y: -1 });
            mesh.box(46, 6, 3, pale, { y: -1, z: 5 + k * 11.4 });
          }
        });
      }
    });
  }
  // A ridge as long as the roof and no lift give straight ends, so that the roofs of neighbouring
  // pieces join.
  roof(mesh, {
    halfWidth: long / 2,
    halfDepth: 27,
    eaves: 140,
    rise: 20,
    ridge: long / 2,
    lift: 0,
    color: styles.plain.tile,
  });
}

/** A round opening in a garden wall. */
export function moonGate(mesh: Mesh) {
  const wall = styles.plain.wall;
  const radius = 84;
  const centre = 88;
  const high = 210;
  // The wall around the hole, as strips from the rim outward.
  const ring = 40;
  for (let i = 0; i < ring; i++) {
    const [a, b] = [(i / ring) * Math.PI * 2, ((i + 1) / ring) * Math.PI * 2];
    const at = (angle: number, far: boolean): Point => {
      const [c, s] = [Math.cos(angle), Math.sin(angle)];
      // The far end is where the ray from the centre meets the wall's outline: 130 to either side,
      // 122 up or 88 down, whichever comes first. At 45 degrees that is 183.8 against 172.5, so
      // the strip ends at the top edge.
      const reach = far
        ? Math.min(130 / Math.abs(c), (s > 0 ? high - centre : centre) / Math.abs(s))
        : radius;
      // The outline's lowest points come out at 0, and the limit stops rounding from pushing them
      // below ground.
      return [c * reach, -13, Math.max(0, centre + s * reach)];
    };
    mesh.face([at(a, false), at(a, true), at(b, true), at(b, false)], wall);
    const [p, q] = [at(a, false), at(b, false)];
    // The inside of the opening, from the front at -13 to the back at 13.
    mesh.face([p, q, [q[0], 13, q[2]], [p[0], 13, p[2]]], pale);
    mesh.beam(p, q, 7, 8, pale);
  }
  roof(mesh, {
    halfWidth: 140,
    halfDepth: 34,
    eaves: high - 4,
    rise: 30,
    ridge: 140,
    lift: 14,
    color: styles.plain.tile,
  });
}

/** An arched stone bridge that leads away from the eye, `long` units from end to end. */
export function archBridge(mesh: Mesh, long: number, wide: number, rise: number) {
  // Height of the walk at t, from 0 at one end to 1 at the other: a parabola with 2 at both ends
  // and 2 + rise in the middle. A rise of 40 gives 32 at a quarter of the way.
  const deck = (t: number) => 2 + rise * (1 - (t * 2 - 1) ** 2);
  const count = Math.round(long / 30);
  for (let i = 0; i < count; i++) {
    const [t0, t1] = [i / count, (i + 1) / count];
    const [y0, y1] = [(t0 - 0.5) * long, (t1 - 0.5) * long];
    const blocks = 4;
    for (let k = 0; k < blocks; k++) {
      // The blocks share the width less 26, which leaves 13 on either side for the parapets.
      const x = ((k + 0.5) / blocks - 0.5) * (wide - 26);
      const w = (wide - 26) / blocks / 2 - 0.8;
      const [z0, z1] = [deck(t0), deck(t1)];
      mesh.face(
        [
          [x - w, y0 + 0.8, z0],
          [x + w, y0 + 0.8, z0],
          [x + w, y1 - 0.8, z1],
          [x - w, y1 - 0.8, z1],
        ],
        pale,
      );
    }
  }
  // Lies 2 below the paving and shows as dark joints through the gaps of 1.6 between the blocks.
  mesh.sheet(
    1,
    20,
    (u, v) => [(u - 0.5) * wide, (v - 0.5) * long, deck(v) - 2],
    paint(Material.plain, 0x4a4438),
  );
  for (const side of [-1, 1]) {
    const x = (side * wide) / 2;
    // The flank with its arch.
    for (let i = 0; i < 28; i++) {
      const [t0, t1] = [i / 28, (i + 1) / 28];
      // The lower edge of the flank: half an ellipse between t 0.16 and 0.84, and -96 outside it.
      // Its top is at rise - 34, which leaves 36 of stone below the deck's middle.
      const low = (t: number) => {
        const a = (t - 0.5) / 0.34;
        return Math.abs(a) < 1 ? -96 + Math.sqrt(1 - a * a) * (rise + 62) : -96;
      };
      const [y0, y1] = [(t0 - 0.5) * long, (t1 - 0.5) * long];
      mesh.face(
        [
          [x, y0, low(t0)],
          [x, y1, low(t1)],
          [x, y1, deck(t1)],
          [x, y0, deck(t0)],
        ],
        stone,
        undefined,
        [y0, 0],
      );
      // The underside, from this flank to the middle at x 0, where it meets the half drawn for the
      // other side.
      mesh.face(
        [
          [x, y0, low(t0)],
          [x, y1, low(t1)],
          [0, y1, low(t1)],
          [0, y0, low(t0)],
        ],
        stone,
      );
    }
    // The bridge must be at least 32 long, or there are no spans and t becomes 0 divided by 0.
    const posts = Math.round(long / 64);
    for (let i = 0; i <= posts; i++) {
      const t = i / posts;
      mesh.at({ x: x - side * 7, y: (t - 0.5) * long, z: deck(t) - 2 }, () => {
        mesh.box(15, 15, 56, pale);
        mesh.at({ z: 56 }, () =>
          mesh.lathe(
            [
              [5, 0],
              [9, 6],
              [8, 14],
              [3, 19],
              [0, 20],
            ],
            8,
            pale,
          ),
        );
      });
      // The last post has no next one to carry a rail to.
      if (i === posts) continue;
      const t1 = (i + 1) / posts;
      const a: Point = [x - side * 7, (t - 0.5) * long, deck(t) + 44];
      const b: Point = [x - side * 7, (t1 - 0.5) * long, deck(t1) + 44];
      mesh.beam(a, b, 9, 9, pale);
      mesh.beam([a[0], a[1], a[2] - 12], [b[0], b[1], b[2] - 12], 6, 28, pale);
    }
  }
}

/** Planks on posts, leading away from the eye. */
export function woodBridge(mesh: Mesh, long: number, wide: number) {
  const timber = paint(Material.wood, 0x7d6347, 0.22);
  const count = Math.round(long / 17);
  for (let i = 0; i < count; i++) {
    const y = ((i + 0.5) / count - 0.5) * long;
    // Yaw is in degrees, so a plank turns by 1.2 at most. Planks 15 deep lie about 17 apart, which
    // leaves narrow gaps.
    mesh.at({ y, z: -2 + mesh.random() * 2, yaw: (mesh.random() - 0.5) * 2.4 }, () =>
      mesh.box(wide + mesh.random() * 10, 15, 6, timber, { x: (mesh.random() - 0.5) * 5 }),
    );
  }
  for (const side of [-1, 1]) {
    const x = (side * wide) / 2 - side * 6;
    // Needs a length of at least 42, for the same division by the number of spans.
    const posts = Math.round(long / 84);
    for (let i = 0; i <= posts; i++) {
      const y = (i / posts - 0.5) * long;
      mesh.tube(
        [
          [x, y, -110],
          [x + (mesh.random() - 0.5) * 5, y, 62],
        ],
        [6, 5],
        7,
        timber,
        true,
      );
      if (i === posts) continue;
      const next = ((i + 1) / posts - 0.5) * long;
      const rope = paint(Material.cloth, 0xa58d5c, 0.1);
      // Ropes are tied at x, not at the shifted top of the post. The shift is at most 2.5 and the
      // post at least 5 thick in radius, so their ends stay hidden in it. The middle sags by 9.
      for (const up of [52, 28])
        mesh.tube(
          [
            [x, y, up],
            [x, (y + next) / 2, up - 9],
            [x, next, up],
          ],
          [2.4, 2.4, 2.4],
          5,
          rope,
        );
    }
    mesh.beam([x, -long / 2, -4], [x, long / 2, -4], 9, 12, timber);
  }
}

/** Split bamboo tied between stakes, 200 units long. */
export function fence(mesh: Mesh) {
  const cane = paint(Material.wood, 0xa08c58, 0.2);
  for (let i = 0; i < 18; i++) {
    const x = (i / 18 - 0.5) * 204 + 5;
    mesh.tube(
      [
        [x, 0, 0],
        [x + (mesh.random() - 0.5) * 4, 0, 62 + mesh.random() * 12],
      ],
      [3, 2.6],
      6,
      cane,
      true,
    );
  }
  // The rails reach 102 to either side, 2 past the piece's 200 at both ends, so that neighbours
  // overlap.
  for (const z of [20, 48])
    mesh.tube(
      [
        [-102, -3, z],
        [102, -3, z + 2],
      ],
      [2.6, 2.6],
      5,
      cane,
    );
}

/** Sharpened logs, 220 units long. */
export function palisade(mesh: Mesh) {
  const log = paint(Material.bark, 0x7a6248, 0.18);
  const tip = paint(Material.wood, 0xb59a6c, 0.1);
  for (let i = 0; i < 11; i++) {
    // Logs stand about 20.2 apart and are 21 thick at the foot, so they touch there.
    const x = (i / 11 - 0.5) * 222 + 10;
    const high = 150 + mesh.random() * 34;
    const lean = (mesh.random() - 0.5) * 8;
    mesh.tube(
      [
        [x, 0, -4],
        [x + lean, 0, high],
      ],
      [10.5, 9.5],
      8,
      log,
    );
    // The point starts at the log's leaning top with the same radius, 9.5, and carries on without
    // a step.
    mesh.at({ x: x + lean, z: high }, () =>
      mesh.lathe(
        [
          [9.5, 0],
          [0.5, 24],
        ],
        7,
        tip,
        true,
      ),
    );
  }
  mesh.beam([-110, -11, 96], [110, -11, 100], 7, 10, log);
}
