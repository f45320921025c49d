/*
 * Gathers the triangles of one prop in flat arrays, ready to be read as vertex and index data. The
 * shape methods work out corners, normals and texture places and hand them to `vertex` and
 * `triangle`. Each vertex goes through the current matrix, which `at` changes for the length of a
 * callback, so shapes can be built around the origin and nested. Colours come from `tint`, which
 * draws from the shared `random`; with a seeded source, adding or reordering calls changes each
 * piece that comes after.
 */
import { clamp, type Random } from '../random';

/** Linear light, each part from 0 to 1. */
export type Rgb = readonly [number, number, number];
export type Point = readonly [number, number, number];

/**
 * These numbers go straight into `Mesh.materials`, so changing one changes the meaning of data
 * already built. `as const` keeps them as literals, which makes the type below a union of 0 to 15
 * and not just `number`.
 */
export const Material = {
  plain: 0,
  wood: 1,
  plaster: 2,
  masonry: 3,
  stone: 4,
  rock: 5,
  bark: 6,
  leaf: 7,
  cloth: 8,
  thatch: 9,
  metal: 10,
  glow: 11,
  rooftile: 12,
  crystal: 13,
  paper: 14,
  mossrock: 15,
} as const;
export type Material = (typeof Material)[keyof typeof Material];

export interface Paint {
  material: Material;
  color: Rgb;
  /** How far colours of single pieces stray, 0 to 1. */
  vary?: number;
}

/** A colour as written in a picture program, turned into linear light. */
export function rgb(hex: number): Rgb {
  return [linear((hex >> 16) & 255), linear((hex >> 8) & 255), linear(hex & 255)];
}
/**
 * A gamma of 2.2: byte 255 stays 1, but 128 becomes about 0.22 and not 0.5.
 */
const linear = (byte: number) => Math.pow(byte / 255, 2.2);

export function shade(color: Rgb, factor: number): Rgb {
  return [clamp(color[0] * factor), clamp(color[1] * factor), clamp(color[2] * factor)];
}
/**
 * `t` is not clamped: 0 gives `a`, 1 gives `b`, and values outside that range run past both
 * colours.
 */
export function blend(a: Rgb, b: Rgb, t: number): Rgb {
  return [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t, a[2] + (b[2] - a[2]) * t];
}
/**
 * With `vary` left at 0, `tint` hands back the colour as it is and draws no random number.
 */
export const paint = (material: Material, hex: number, vary = 0): Paint => ({
  material,
  color: rgb(hex),
  vary,
});

/** Floats per vertex: position, normal, texture place, colour. */
export const VERTEX = 11;

/**
 * Fields left out count as 0, and `scale` as 1. There is one scale for all three axes, which
 * `vertex` relies on when it turns normals.
 */
interface Place {
  x?: number;
  y?: number;
  z?: number;
  /** Turns in degrees: around the upright axis, then nodding, then tilting. */
  yaw?: number;
  /**
   * Around x: a positive angle lifts the far end of the y axis.
   */
  pitch?: number;
  /**
   * Around y: a positive angle lowers the far end of the x axis, which is why `beam` negates its
   * rise.
   */
  roll?: number;
  scale?: number;
}

/**
 * Triangles of one thing of the world. x points right, y away from the eye, z up;
 * one unit is a map pixel across, and a grown person is about 170 units tall.
 */
export class Mesh {
  readonly vertices: number[] = [];
  /**
   * Vertex numbers, three to a triangle, not offsets into `vertices`.
   */
  readonly triangles: number[] = [];
  /**
   * One entry per triangle, so `triangles` is always three times as long.
   */
  readonly materials: number[] = [];
  /**
   * Four columns of three numbers: where x, y and z go, then the shift. It starts as the identity
   * and is replaced, never changed in place, so `at` can restore it by keeping the reference.
   */
  private matrix = [1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0];

  constructor(readonly random: Random) {}

  /** Builds what `body` adds at another place, turned and scaled. */
  at(place: Place, body: () => void) {
    const saved = this.matrix;
    const rad = Math.PI / 180;
    const cy = Math.cos((place.yaw ?? 0) * rad);
    const sy = Math.sin((place.yaw ?? 0) * rad);
    const cp = Math.cos((place.pitch ?? 0) * rad);
    const sp = Math.sin((place.pitch ?? 0) * rad);
    const cr = Math.cos((place.roll ?? 0) * rad);
    const sr = Math.sin((place.roll ?? 0) * rad);
    const s = place.scale ?? 1;
    // Columns are where the axes x, y and z go: yaw after pitch (around x) after roll (around y).
    const m = [
      (cy * cr - sy * sp * sr) * s,
      (sy * cr + cy * sp * sr) * s,
      -cp * sr * s,
      -sy * cp * s,
      cy * cp * s,
      sp * s,
      (cy * sr + sy * sp * cr) * s,
      (sy * sr - cy * sp * cr) * s,
      cp * cr * s,
    ];
    const [a0, a1, a2, b0, b1, b2, c0, c1, c2, t0, t1, t2] = saved;
    const next: number[] = [];
    // Puts each column of the new turn through the outer matrix, so a nested place is relative to
    // the one around it.
    for (let i = 0; i < 9; i += 3) {
      next.push(
        a0 * m[i] + b0 * m[i + 1] + c0 * m[i + 2],
        a1 * m[i] + b1 * m[i + 1] + c1 * m[i + 2],
        a2 * m[i] + b2 * m[i + 1] + c2 * m[i + 2],
      );
    }
    const x = place.x ?? 0;
    const y = place.y ?? 0;
    const z = place.z ?? 0;
    // The shift goes through the outer matrix only, not through this place's own turn and scale.
    // With `at({ x: 100, scale: 2 })` a vertex at x 10 lands at 120, and a nested `at({ x: 5 })`
    // has its origin at 110.
    next.push(a0 * x + b0 * y + c0 * z + t0, a1 * x + b1 * y + c1 * z + t1, a2 * x + b2 * y + c2 * z + t2);
    this.matrix = next;
    body();
    this.matrix = saved;
  }

  /** Adds a vertex and answers its number. */
  vertex(p: Point, normal: Point, u: number, v: number, color: Rgb) {
    const [a0, a1, a2, b0, b1, b2, c0, c1, c2, t0, t1, t2] = this.matrix;
    // A normal is a direction, so the shift is left out. Using the same matrix as for positions is
    // right only because the scale is uniform.
    const nx = a0 * normal[0] + b0 * normal[1] + c0 * normal[2];
    const ny = a1 * normal[0] + b1 * normal[1] + c1 * normal[2];
    const nz = a2 * normal[0] + b2 * normal[1] + c2 * normal[2];
    // Takes the scale back out of the normal; the 1 avoids a division by zero for a normal without
    // length.
    const length = Math.hypot(nx, ny, nz) || 1;
    this.vertices.push(
      a0 * p[0] + b0 * p[1] + c0 * p[2] + t0,
      a1 * p[0] + b1 * p[1] + c1 * p[2] + t1,
      a2 * p[0] + b2 * p[1] + c2 * p[2] + t2,
      nx / length,
      ny / length,
      nz / length,
      u,
      v,
      color[0],
      color[1],
      color[2],
    );
    return this.vertices.length / VERTEX - 1;
  }

  /**
   * The corners go counterclockwise as seen from the side the normal points to, as the shape
   * methods here do it. The material is pushed in the same call to keep both lists in step.
   */
  triangle(a: number, b: number, c: number, material: Material) {
    this.triangles.push(a, b, c);
    this.materials.push(material);
  }

  /** The paint's colour, strayed for one piece. */
  tint(from: Paint): Rgb {
    const vary = from.vary ?? 0;
    if (!vary) return from.color;
    // With `vary` 0.2 the brightness factor lies between 0.8 and 1.2, and `warm` within 0.05 of 0.
    // Red and blue then move in opposite directions, which makes a piece a little warmer or
    // cooler.
    const light = 1 + (this.random() * 2 - 1) * vary;
    const warm = (this.random() * 2 - 1) * vary * 0.25;
    return [
      clamp(from.color[0] * light * (1 + warm)),
      clamp(from.color[1] * light),
      clamp(from.color[2] * light * (1 - warm)),
    ];
  }

  /** A flat piece with its corners in a ring; texture places run in units along its first edge. */
  face(corners: Point[], from: Paint, color = this.tint(from), uv?: [number, number]) {
    // Wood grain runs along the longer side.
    const wood = from.material === Material.wood && corners.length === 4;
    // Moves the ring on by one corner so that its first edge is the longer one. The order around
    // the ring stays, so the normal still points the same way.
    if (wood && length2(corners[0], corners[1]) < length2(corners[1], corners[2])) {
      corners = [corners[1], corners[2], corners[3], corners[0]];
    }
    const [a, b, c] = corners;
    const e1 = sub(b, a);
    // The first three corners alone fix the plane. They must not lie on one line, or the normal
    // would have no length.
    const n = unit(cross(e1, sub(c, a)));
    const u = unit(e1);
    const v = cross(n, u);
    const [u0, v0] = uv ?? [0, 0];
    const first = this.vertices.length / VERTEX;
    for (const p of corners) {
      // Texture places are distances from the first corner, measured along the first edge and
      // square to it, so the pattern keeps its size on pieces of different sizes.
      const d = sub(p, a);
      this.vertex(p, n, u0 + dot(d, u), v0 + dot(d, v), color);
    }
    // A fan from the first corner, four corners giving two triangles. It fits convex rings only.
    for (let i = 2; i < corners.length; i++) this.triangle(first, first + i - 1, first + i, from.material);
  }

  /** A box that stands on z = 0 around the origin. */
  box(
    width: number,
    depth: number,
    height: number,
    from: Paint,
    at: { x?: number; y?: number; z?: number } = {},
  ) {
    // Tinted once and passed on; left to itself, `face` would stray the colour anew on each side.
    const color = this.tint(from);
    const x0 = (at.x ?? 0) - width / 2;
    const x1 = x0 + width;
    const y0 = (at.y ?? 0) - depth / 2;
    const y1 = y0 + depth;
    const z0 = at.z ?? 0;
    const z1 = z0 + height;
    // Moves the texture by a random length so that boxes of equal size do not show the same
    // stretch of it. This draws a number even when the paint does not vary.
    const shift = this.random() * 500;
    const uv: [number, number] = [shift, shift];
    // The side towards the eye. Here and below the corners run counterclockwise as seen from
    // outside, which turns the normals outwards.
    this.face(
      [
        [x0, y0, z0],
        [x1, y0, z0],
        [x1, y0, z1],
        [x0, y0, z1],
      ],
      from,
      color,
      uv,
    );
    this.face(
      [
        [x1, y0, z0],
        [x1, y1, z0],
        [x1, y1, z1],
        [x1, y0, z1],
      ],
      from,
      color,
      uv,
    );
    this.face(
      [
        [x1, y1, z0],
        [x0, y1, z0],
        [x0, y1, z1],
        [x1, y1, z1],
      ],
      from,
      color,
      uv,
    );
    this.face(
      [
        [x0, y1, z0],
        [x0, y0, z0],
        [x0, y0, z1],
        [x0, y1, z1],
      ],
      from,
      color,
      uv,
    );
    this.face(
      [
        [x0, y0, z1],
        [x1, y0, z1],
        [x1, y1, z1],
        [x0, y1, z1],
      ],
      from,
      color,
      uv,
    );
    this.face(
      [
        [x0, y1, z0],
        [x1, y1, z0],
        [x1, y0, z0],
        [x0, y0, z0],
      ],
      from,
      color,
      uv,
    );
  }

  /** A square beam between two points. */
  beam(from: Point, to: Point, width: number, height: number, coat: Paint) {
    const along = sub(to, from);
    const length = Math.hypot(...along);
    const yaw = (Math.atan2(along[1], along[0]) * 180) / Math.PI;
    // The slope in degrees. The 1 stands in for the length when both points are the same, which
    // would otherwise give NaN.
    const rise = (Math.asin(along[2] / (length || 1)) * 180) / Math.PI;
    this.at({ x: from[0], y: from[1], z: from[2], yaw }, () =>
      this.at({ roll: -rise }, () =>
        this.box(length, width, height, coat, { x: length / 2, z: -height / 2 }),
      ),
    );
  }

  /** A round branch or pole through points, each with its own thickness. */
  tube(points: Point[], radii: number[], sides: number, from: Paint, cap = false) {
    const color = this.tint(from);
    let side: Point = [1, 0, 0];
    let travelled = 0;
    const rings: number[] = [];
    for (let i = 0; i < points.length; i++) {
      // The direction at a point runs from the one before to the one after, which halves the bend
      // between neighbouring pieces; at both ends the point itself stands in for the missing
      // neighbour.
      const before = points[Math.max(0, i - 1)];
      const after = points[Math.min(points.length - 1, i + 1)];
      const along = unit(sub(after, before));
      // Keep the ring from twisting: carry the last side vector along.
      side = sub(side, scale(along, dot(side, along)));
      // When the tube runs along the carried side vector, nothing is left of it, as with a first
      // piece along x. Then a new one is taken square to the direction; the small z part keeps the
      // cross product from vanishing for a piece along y.
      if (Math.hypot(...side) < 0.01) side = cross(along, [0, 1, 0.01]);
      side = unit(side);
      const up = cross(along, side);
      if (i) travelled += Math.hypot(...sub(points[i], points[i - 1]));
      rings.push(this.vertices.length / VERTEX);
      // One vertex more than there are sides: the last lies on the first but carries the far end
      // of the texture, so the pattern does not run backwards across the seam.
      for (let s = 0; s <= sides; s++) {
        const angle = (s / sides) * Math.PI * 2;
        const n = add(scale(side, Math.cos(angle)), scale(up, Math.sin(angle)));
        // The width of the texture comes from the first radius throughout (6.28 is about two pi),
        // so the pattern narrows with the branch and does not slide around it.
        this.vertex(add(points[i], scale(n, radii[i])), n, travelled, (s / sides) * radii[0] * 6.28, color);
      }
    }
    for (let i = 1; i < points.length; i++) {
      for (let s = 0; s < sides; s++) {
        const a = rings[i - 1] + s;
        const b = rings[i] + s;
        this.triangle(a, a + 1, b + 1, from.material);
        this.triangle(a, b + 1, b, from.material);
      }
    }
    // Closes only the last end; the first stays open. It needs at least two points to know the
    // direction.
    if (cap) {
      const last = points.length - 1;
      const along = unit(sub(points[last], points[last - 1]));
      const centre = this.vertex(points[last], along, 0, 0, color);
      const ring: number[] = [];
      for (let s = 0; s <= sides; s++) {
        const at = (rings[last] + s) * VERTEX;
        // The rim needs vertices of its own: those of the wall have normals pointing sideways and
        // would shade the flat end as if it were round.
        ring.push(this.raw(at, along, color));
      }
      for (let s = 0; s < sides; s++) this.triangle(centre, ring[s], ring[s + 1], from.material);
    }
  }

  /** Copies a placed vertex with another normal. */
  private raw(at: number, normal: Point, color: Rgb) {
    // `at` is an offset in floats, not a vertex number. The position is copied as already placed,
    // and only the new normal goes through the matrix, so this must run under the same matrix as
    // the vertex it copies.
    const v = this.vertices;
    const [a0, a1, a2, b0, b1, b2, c0, c1, c2] = this.matrix;
    const n = unit([
      a0 * normal[0] + b0 * normal[1] + c0 * normal[2],
      a1 * normal[0] + b1 * normal[1] + c1 * normal[2],
      a2 * normal[0] + b2 * normal[1] + c2 * normal[2],
    ]);
    v.push(v[at], v[at + 1], v[at + 2], n[0], n[1], n[2], v[at + 6], v[at + 7], color[0], color[1], color[2]);
    return v.length / VERTEX - 1;
  }

  /** A profile of radius and height, turned around the upright axis; `flat` keeps its sides as facets. */
  lathe(profile: [number, number][], sides: number, from: Paint, flat = false) {
    const color = this.tint(from);
    const around = (r: number, z: number, s: number): Point => {
      // The remainder brings the last step back to angle 0 exactly, so the seam closes without a
      // gap from rounding.
      const angle = ((s % sides) / sides) * Math.PI * 2;
      return [Math.cos(angle) * r, Math.sin(angle) * r, z];
    };
    // Each pair of neighbouring profile points makes one band. Profiles should run from bottom to
    // top: going down would turn the normals of an outer wall inwards.
    for (let i = 1; i < profile.length; i++) {
      const [r0, z0] = profile[i - 1];
      const [r1, z1] = profile[i];
      if (flat) {
        for (let s = 0; s < sides; s++) {
          const ring = [around(r0, z0, s), around(r0, z0, s + 1), around(r1, z1, s + 1), around(r1, z1, s)];
          // At a tip two corners of the ring fall together. One is dropped, leaving a triangle;
          // with both kept at the bottom, the first edge would have no length and the normal would
          // be lost.
          if (r0 < 0.01) ring.shift();
          else if (r1 < 0.01) ring.pop();
          this.face(ring, from, color, [s * r0, z0]);
        }
        continue;
      }
      // Square to the profile line. From [10, 0] to [0, 10] it is about (0.71, 0, 0.71), facing
      // outwards and up. Each band has its own vertices, so it is smooth all around but keeps an
      // edge towards the next band.
      const slope = unit([z1 - z0, 0, r0 - r1]);
      const first = this.vertices.length / VERTEX;
      for (let s = 0; s <= sides; s++) {
        const angle = (s / sides) * Math.PI * 2;
        const n: Point = [slope[0] * Math.cos(angle), slope[0] * Math.sin(angle), slope[2]];
        // Uses the larger radius for both rims, so the texture keeps its width even where one rim
        // shrinks to a tip.
        const u = angle * Math.max(r0, r1);
        this.vertex(around(r0, z0, s), n, u, z0, color);
        this.vertex(around(r1, z1, s), n, u, z1, color);
      }
      for (let s = 0; s < sides; s++) {
        // Vertices were added in pairs, lower then upper, so `at` and `at + 2` are neighbours
        // below, `at + 1` and `at + 3` above.
        const at = first + s * 2;
        this.triangle(at, at + 2, at + 3, from.material);
        this.triangle(at, at + 3, at + 1, from.material);
      }
    }
  }

  /** A curved sheet over a grid of places, smooth, its normals taken from its shape. */
  sheet(
    across: number,
    along: number,
    shape: (u: number, v: number) => Point,
    from: Paint,
    color?: (u: number, v: number) => Rgb,
    size: readonly [number, number] = [100, 100],
  ) {
    // Drawn even when `color` is given and `base` stays unused, so passing a `color` function does
    // not by itself shift the random sequence.
    const base = this.tint(from);
    // All places are worked out before the first vertex is added, because a normal needs the
    // neighbours on each side. Both counts must be at least 1, or the divisions below give NaN.
    const points: Point[] = [];
    for (let j = 0; j <= along; j++) {
      for (let i = 0; i <= across; i++) points.push(shape(i / across, j / along));
    }
    const first = this.vertices.length / VERTEX;
    const row = across + 1;
    for (let j = 0; j <= along; j++) {
      for (let i = 0; i <= across; i++) {
        const at = j * row + i;
        // The slope runs from the neighbour before to the one after; at a border the point itself
        // replaces the missing one.
        const du = sub(points[i < across ? at + 1 : at], points[i > 0 ? at - 1 : at]);
        const dv = sub(points[j < along ? at + row : at], points[j > 0 ? at - row : at]);
        const p = points[at];
        const [u, v] = [i / across, j / along];
        // The sheet faces the way of `du` cross `dv`: if u runs along x and v along y, it faces
        // up. Swapping the two in `shape` turns it over.
        this.vertex(p, unit(cross(du, dv)), u * size[0], v * size[1], color ? color(u, v) : base);
      }
    }
    for (let j = 0; j < along; j++) {
      for (let i = 0; i < across; i++) {
        // With `across` 2 a row holds 3 vertices, so cell i 1, j 1 starts at `first + 4` and its
        // neighbour in the next row is `first + 7`.
        const a = first + j * row + i;
        this.triangle(a, a + 1, a + row + 1, from.material);
        this.triangle(a, a + row + 1, a + row, from.material);
      }
    }
  }
}

/**
 * The square of the distance; enough for telling which edge is longer, and it saves the root.
 */
const length2 = (a: Point, b: Point) => (a[0] - b[0]) ** 2 + (a[1] - b[1]) ** 2 + (a[2] - b[2]) ** 2;
export const sub = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const add = (a: Point, b: Point): Point => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const scale = (a: Point, s: number): Point => [a[0] * s, a[1] * s, a[2] * s];
export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
/**
 * Right-handed: x cross y gives z. Swapping the arguments flips the result, and with it the side a
 * face shows.
 */
export const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
/**
 * A vector without length comes back as zeros and not as NaN, so a degenerate piece does not spoil
 * the vertex data.
 */
export function unit(a: Point): Point {
  const length = Math.hypot(a[0], a[1], a[2]) || 1;
  return [a[0] / length, a[1] / length, a[2] / length];
}
