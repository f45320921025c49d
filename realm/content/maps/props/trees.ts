/*
 * Grows trees into a given mesh from tubes of bark, leaves of two triangles and needles of one. A
 * broadleaf tree sends branches from one fork to separate masses, which are then filled with
 * leaves; the ancient tree fills its masses the same way, while the pine and the dead tree have
 * growth of their own. Chance comes from mesh.random(), drawn in the order of the calls, so a draw
 * added, dropped or moved shifts the later ones and changes the shape. Leaves and needles carry a
 * normal chosen for soft light, not the one of their own flat face.
 */
import {
  add,
  blend,
  cross,
  Material,
  type Mesh,
  paint,
  type Paint,
  type Point,
  type Rgb,
  rgb,
  scale,
  shade,
  sub,
  unit,
} from '../mesh/Mesh';
import { fractal3 } from '../noise';
import { clamp, mix } from '../random';

/**
 * The look of the foliage in a clump. Colours are numbers such as 0x2b451f, split by rgb before
 * they are blended.
 */
interface Crown {
  /** Colour in the shade and in the light. */
  dark: number;
  light: number;
  /** Length of one leaf in units. */
  leaf: number;
  /** Leaves per square unit of a clump's skin. */
  dense: number;
}

/** A ball of leaves whose normals follow the ball and the whole crown, so that it shades softly. */
export function clump(mesh: Mesh, centre: Point, radius: Point, crown: Crown, heart: Point) {
  const dark = rgb(crown.dark);
  const light = rgb(crown.light);
  // For a ball this is exactly its surface, 4 * pi * r * r; for a flattened one, an estimate from
  // the mean of the three products.
  const skin =
    4 * Math.PI * Math.pow((radius[0] * radius[1] + radius[0] * radius[2] + radius[1] * radius[2]) / 3, 1);
  // The number of tries, not of leaves, as the tests below drop some. Radii of 84, 84 and 42 at a
  // density of 0.03 give 1773.
  const count = Math.round(skin * crown.dense);
  // Drawn once for the whole clump, from -0.24 to 0.2, so that neighbouring masses differ in
  // brightness.
  const tone = mesh.random() * 0.44 - 0.24;
  for (let i = 0; i < count; i++) {
    // An even z and an even angle spread points evenly over a sphere. Two even angles would crowd
    // them at the poles.
    const z = mesh.random() * 2 - 1;
    const angle = mesh.random() * Math.PI * 2;
    const ring = Math.sqrt(1 - z * z);
    const n: Point = [Math.cos(angle) * ring, Math.sin(angle) * ring, z];
    // Hidden undersides need few leaves.
    if (n[1] - n[2] > 0.75) continue;
    // So does what faces the middle of the crown.
    const inward =
      (heart[0] - centre[0]) * n[0] + (heart[1] - centre[1]) * n[1] + (heart[2] - centre[2]) * n[2];
    // Drops directions within roughly 60 degrees of the heart. The added 1 matters when the clump
    // lies on the heart: both sides would be 0 there, and nothing is dropped up to a distance of
    // 2.
    if (inward > Math.hypot(heart[0] - centre[0], heart[1] - centre[1], heart[2] - centre[2]) * 0.5 + 1)
      continue;
    // The centre's x and y shift the noise, so that clumps do not share the same lumps.
    const bump = 1 + fractal3(n[0] * 1.7 + centre[0], n[1] * 1.7 + centre[1], n[2] * 1.7, 3) * 0.5;
    // The product of two draws is mostly small, which keeps most leaves near the skin; the deepest
    // lose 45 percent of their distance.
    const depth = bump * (1 - mesh.random() * mesh.random() * 0.45);
    const p: Point = [
      centre[0] + n[0] * radius[0] * depth,
      centre[1] + n[1] * radius[1] * depth,
      centre[2] + n[2] * radius[2] * depth,
    ];
    const outward = unit(add(scale(n, 1.5), scale(unit(sub(p, heart)), 0.6)));
    // Leaves that face up or lie far out are lighter. With depth 1, tone 0 and a middling draw,
    // the top gets 0.9 and the underside 0.06.
    const t = clamp(0.42 + n[2] * 0.42 + (depth - 0.95) * 1.2 + tone + (mesh.random() - 0.5) * 0.36);
    leaf(mesh, p, outward, crown.leaf * (0.7 + mesh.random() * 0.6), blend(dark, light, t));
  }
}

export function leaf(mesh: Mesh, at: Point, normal: Point, size: number, color: Rgb) {
  const wild: Point = [mesh.random() - 0.5, mesh.random() - 0.5, mesh.random() - 0.5];
  // This tilt turns the leaf's shape alone. The vertices keep the given normal, or the crown would
  // glitter instead of shading as one mass.
  const face = unit(add(normal, scale(wild, 1.5)));
  const along = unit(cross(face, [mesh.random() - 0.5, mesh.random() - 0.5, mesh.random() - 0.9]));
  const side = scale(cross(face, along), size * 0.3);
  const tip = scale(along, size);
  // The index of the stem's vertex. The other three must be added directly after it, since the
  // triangles count on from it; they run side, tip, side.
  const first = mesh.vertex(at, normal, 0, 0, color);
  mesh.vertex(add(add(at, scale(tip, 0.45)), side), normal, 1, 0, color);
  mesh.vertex(add(at, tip), normal, 1, 1, color);
  mesh.vertex(sub(add(at, scale(tip, 0.45)), side), normal, 0, 1, color);
  mesh.triangle(first, first + 1, first + 2, Material.leaf);
  mesh.triangle(first, first + 2, first + 3, Material.leaf);
}

/** A branch that bends on its way; answers its end. */
function branch(mesh: Mesh, from: Point, to: Point, thick: number, thin: number, bark: Paint, sag = 0) {
  const points: Point[] = [];
  const radii: number[] = [];
  const steps = 6;
  const length = Math.hypot(...sub(to, from));
  const bend: Point = [
    (mesh.random() - 0.5) * length * 0.3,
    (mesh.random() - 0.5) * length * 0.3,
    -sag * length,
  ];
  for (let i = 0; i <= steps; i++) {
    const t = i / steps;
    // The sine is 0 at both ends, so the branch meets its two points however it bends. A sag of
    // 0.06 lowers the middle of a branch 100 long by 6.
    points.push(add(add(scale(from, 1 - t), scale(to, t)), scale(bend, Math.sin(t * Math.PI))));
    radii.push(mix(thick, thin, Math.pow(t, 0.8)));
  }
  mesh.tube(points, radii, 7, bark);
}

export interface TreeShape {
  height: number;
  /** Half the width of the crown. */
  spread: number;
  /**
   * Radius at the foot. Roots and branches take their thickness from it.
   */
  trunk: number;
  /**
   * The outer masses; the dark inner one comes on top of these.
   */
  clumps: number;
  bark: number;
  crown: Crown;
}

export function broadleaf(mesh: Mesh, shape: TreeShape) {
  const bark = paint(Material.bark, shape.bark, 0.1);
  const { height, spread, trunk } = shape;
  // Where the trunk ends and the branches start: at half the height, moved sideways by up to a
  // quarter of the spread.
  const lean: Point = [
    (mesh.random() - 0.5) * spread * 0.5,
    (mesh.random() - 0.5) * spread * 0.3,
    height * 0.5,
  ];
  roots(mesh, trunk, bark);
  branch(mesh, [0, 0, -6], lean, trunk, trunk * 0.62, bark);
  const heart: Point = [lean[0], lean[1], height * 0.58];
  for (let i = 0; i < shape.clumps; i++) {
    const t = (i + 0.5) / shape.clumps;
    // This step, the golden angle, keeps following masses from standing above one another.
    const angle = i * 2.399963 + mesh.random() * 0.4;
    const size = spread * (0.3 + mesh.random() * 0.13) * (1.12 - t * 0.2);
    // A dome of separate masses: low and wide ones first, then up to the top.
    const ring = Math.pow(1 - t, 0.55) * (spread - size * 0.62);
    // With height 300, spread 120, 13 clumps and middling draws, the first mass sits about 88 out
    // at height 159, the last about 16 out at 271.
    const z = mix(height * 0.5, height - size * 0.62, Math.pow(t, 0.8)) + (mesh.random() - 0.5) * size * 0.3;
    const centre: Point = [heart[0] + Math.cos(angle) * ring, heart[1] + Math.sin(angle) * ring, z];
    // Ends a little below the centre, inside the mass, where leaves cover the tip.
    branch(mesh, lean, add(centre, [0, 0, -size * 0.3]), trunk * 0.4, trunk * 0.1, bark, 0.06);
    clump(mesh, centre, [size, size, size * 0.68], shape.crown, heart);
  }
  // The shaded inside, seen between the masses.
  const inside = { ...shape.crown, light: shape.crown.dark, dense: shape.crown.dense * 0.8 };
  // Its light colour equals its dark one, so gaps between the masses show even shade.
  clump(
    mesh,
    [heart[0], heart[1], height * 0.64],
    [spread * 0.62, spread * 0.62, height * 0.2],
    inside,
    heart,
  );
}

function roots(mesh: Mesh, trunk: number, bark: Paint) {
  for (let i = 0; i < 6; i++) {
    // 1.047 is a sixth of a turn. The random part stays below one step, so the roots keep their
    // order around the trunk.
    const angle = (i + mesh.random() * 0.6) * 1.047;
    const reach = trunk * (1.9 + mesh.random() * 1.3);
    const out: Point = [Math.cos(angle) * reach, Math.sin(angle) * reach, -4];
    mesh.tube(
      [[Math.cos(angle) * trunk * 0.3, Math.sin(angle) * trunk * 0.3, trunk * 1.9], scale(out, 0.5), out],
      [trunk * 0.42, trunk * 0.36, trunk * 0.08],
      6,
      bark,
    );
  }
}

export function pine(mesh: Mesh, height: number, spread: number, dark: number, light: number) {
  const bark = paint(Material.bark, 0x6a5140, 0.1);
  const lean = (mesh.random() - 0.5) * 30;
  mesh.tube(
    [
      [0, 0, -6],
      [lean * 0.4, 0, height * 0.5],
      [lean, 0, height],
    ],
    [height * 0.026, height * 0.018, 2],
    7,
    bark,
  );
  const [low, high] = [rgb(dark), rgb(light)];
  const tiers = Math.round(height / 34);
  for (let tier = 0; tier < tiers; tier++) {
    // Needs two tiers or more, so a height of at least 51; a single tier would divide 0 by 0.
    const t = tier / (tiers - 1);
    const z = mix(height * 0.2, height * 0.97, t);
    const reach = spread * Math.pow(1 - t, 0.8) + 12;
    const arms = Math.max(5, Math.round(13 * (1 - t) + 4));
    for (let i = 0; i < arms; i++) {
      const angle = tier * 1.3 + ((i + mesh.random() * 0.7) / arms) * Math.PI * 2;
      const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
      const length = reach * (0.72 + mesh.random() * 0.4);
      const needles = Math.round(length * 1.5);
      for (let n = 0; n < needles; n++) {
        // The root moves needles outward: a quarter of them fall on the inner half of the arm,
        // where the fan is short of room least in need of filling.
        const s = Math.sqrt((n + mesh.random()) / needles);
        const side = (mesh.random() - 0.5) * length * 0.42 * (1.1 - s);
        // The arm droops with the square of the distance, by 0.42 of its length at the tip.
        const fall = -s * s * length * 0.42 + Math.sin(s * 3) * 4 + (mesh.random() - 0.5) * 9;
        const at: Point = [lean * t + dx * s * length - dy * side, dy * s * length + dx * side, z + fall];
        const up: Point = unit([dx * 0.75, dy * 0.75, 0.8]);
        const tone = clamp(0.25 + s * 0.5 + (mesh.random() - 0.5) * 0.5);
        needle(
          mesh,
          at,
          unit([dx * 0.9 - dy * side * 0.03, dy * 0.9 + dx * side * 0.03, -0.35]),
          up,
          19,
          shade(blend(low, high, tone), 0.8 + t * 0.4),
        );
      }
    }
  }
}

function needle(mesh: Mesh, at: Point, along: Point, normal: Point, size: number, color: Rgb) {
  const wild: Point = [mesh.random() - 0.5, mesh.random() - 0.5, mesh.random() - 0.5];
  const dir = unit(add(along, scale(wild, 0.9)));
  const side = scale(unit(cross(dir, normal)), size * 0.13);
  const first = mesh.vertex(add(at, side), normal, 0, 0, color);
  mesh.vertex(sub(at, side), normal, 0, 0, color);
  mesh.vertex(add(at, scale(dir, size)), normal, 0, 0, color);
  mesh.triangle(first, first + 1, first + 2, Material.leaf);
}

/** The oldest tree of the land, hung with red ribbons. */
export function ancientTree(mesh: Mesh) {
  const bark = paint(Material.bark, 0x75614a, 0.06);
  const crown = { dark: 0x2b451f, light: 0x8a9f46, leaf: 11, dense: 0.03 };
  // A trunk of twisted strands that part into mighty limbs, each carrying its own green islands.
  for (let i = 0; i < 9; i++) {
    const a = (i / 9) * Math.PI * 2;
    const at = (r: number, turn: number, z: number): Point => [
      Math.cos(a + turn) * r,
      Math.sin(a + turn) * r * 0.9,
      z,
    ];
    // Strands wind 1.3 radians on their way up. At the waist they are thicker than the space
    // between them, so they close into one trunk.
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
    const reach = 300 * Math.pow(1 - t, 0.5) + 20;
    const z = 400 + t * 290 + mesh.random() * 30;
    const end: Point = [Math.cos(a) * reach, Math.sin(a) * reach, z];
    const middle: Point = [end[0] * 0.45, end[1] * 0.45, 330 + (z - 330) * 0.5];
    // Starts at 270, inside the strands that end at 330, which hides the joint.
    mesh.tube([[0, 0, 270], middle, end], [30, 19, 7], 9, bark);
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
    mesh.sheet(
      1,
      7,
      (u, v) => [x + (u - 0.5) * 6 + Math.sin(v * 4 + i) * 4, y + Math.cos(v * 3 + i) * 3, z - v * long],
      red,
    );
  }
  // Point 20 falls on point 0 again and closes the ring. Its radii of 76 and 70 fit the strands at
  // this height; change those and the band must follow.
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

/** A dead tree with bare arms. */
export function deadTree(mesh: Mesh, variant: number) {
  const bark = paint(Material.bark, variant ? 0x7d7468 : 0x65584a, 0.08);
  // Draws one limb in two halves, the second turned a little, then calls itself for its arms. From
  // depth 4 this makes 1, 3, 9, 18 and 36 limbs, 67 in all.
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
    if (depth === 0) return;
    const arms = depth > 2 ? 3 : 2;
    for (let i = 0; i < arms; i++) {
      const a = mesh.random() * 6.28;
      const out = unit([turned[0] + Math.cos(a) * 0.85, turned[1] + Math.sin(a) * 0.85, turned[2] + 0.15]);
      // An arm's 0.56 is less than the 0.6 its parent ends with, so the parent's end covers the
      // joint.
      grow(end, out, long * (0.6 + mesh.random() * 0.22), thick * 0.56, depth - 1);
    }
  };
  grow([0, 0, -6], [0.06, 0, 1], 150 + variant * 30, 20, 4);
}

/** Maple in autumn and blossoming peach: crowns of one strong colour. */
export function colored(mesh: Mesh, dark: number, light: number, high: number) {
  broadleaf(mesh, {
    height: high,
    spread: high * 0.4,
    trunk: 14,
    clumps: 13,
    bark: 0x5f4a3c,
    crown: { dark, light, leaf: 9.5, dense: 0.038 },
  });
}
