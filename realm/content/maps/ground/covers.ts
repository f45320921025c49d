/*
 * Builds seamless picture patches for ground and for steep faces, as 3D meshes baked into sprites.
 * A recipe in covers or faces gives a seed and a body function to cover or wall; the body heaps
 * soil, stones, plants or rock into one mesh, wrap copies what lies near an edge to the opposite
 * side, and bake draws it. The builders share one seeded random stream, so the order and number of
 * draws decide how a patch looks. Patches join because noise comes from wrapped and grids hold
 * whole numbers of cells. Recipes with separate stones also return a lookup of stone middles.
 */
import type { CoverName, FaceName } from '../layout/MapLayout';
import { bake } from '../mesh/bake';
import { blend, Material, Mesh, type Point, type Rgb, rgb, shade, VERTEX } from '../mesh/Mesh';
import type { Sprite } from '../mesh/Sprite';
import { fractal2 } from '../noise';
import { leaf } from '../props/trees';
import { clamp, mix, type Random, random } from '../random';
import { FORESHORTEN } from '../view';

/** Pixels along each side of a cover; it continues into itself. */
export const COVER = 768;
/**
 * Depth of a patch in plan units, before the view shortens it: DEEP times FORESHORTEN gives the
 * COVER rows of the sprite. Walls use the same length as their height.
 */
const DEEP = COVER / FORESHORTEN;
/** How far over the edges things are repeated: as far as they shade or hide each other. */
const MARGIN = 48;
/**
 * Wider than MARGIN because wall relief stands out much further than the ground's: the largest
 * planes of the cavewall reach out 52 pixels, those of the cavefloor 15.
 */
const WALL_MARGIN = 110;

/** Noise that continues over the cover's edges. */
function wrapped(x: number, y: number, period: number, seed: number) {
  // Two angles on a torus would need four dimensions; blending the far copies in is enough at this size.
  const u = x / COVER;
  // The weights u and v make opposite edges read the same noise. At x = 0 copy 0 alone counts,
  // sampled at 0; at x = COVER copy 1 alone counts, sampled at COVER - COVER = 0. The same holds
  // for y over DEEP.
  const v = y / DEEP;
  const at = (i: number, j: number) =>
    fractal2((x - i * COVER) / period + seed, (y - j * DEEP) / period - seed, 3);
  const top = mix(at(0, 0), at(1, 0), u);
  const bottom = mix(at(0, 1), at(1, 1), u);
  // Averaging unrelated noise flattens it, so the sum is divided by the length of its weights.
  // Halfway across, weights 0.5 and 0.5 have length 0.707, which scales by 1.41; in the middle of
  // the patch both axes together scale by 2. At the edges the divisor is 1, so the seam stays
  // closed.
  return mix(top, bottom, v) / Math.hypot(mix(1, 0, u), u) / Math.hypot(1 - v, v);
}

/** The bare soil under everything, with its own small relief. */
function soil(mesh: Mesh, color: Rgb, relief: number, material: Material = Material.plain) {
  const cells = 220;
  const height = (x: number, y: number) => wrapped(x, y, 34, 3) * relief + wrapped(x, y, 9, 8) * relief * 0.4;
  // The vertex array is flat, VERTEX numbers to a vertex. Starting from the count reached so far
  // lets soil be added to a mesh that already holds something.
  const first = mesh.vertices.length / VERTEX;
  // Both loops include the end: 221 points a side bound 220 squares, and the last row and column
  // get the heights of the first because wrapped repeats there.
  for (let j = 0; j <= cells; j++) {
    for (let i = 0; i <= cells; i++) {
      const x = (i / cells) * COVER;
      const y = (j / cells) * DEEP;
      const z = height(x, y);
      // The slope with its sign turned, measured over 4 pixels, so that [nx, ny, 1] stands square
      // on the surface. If the ground rises by 2 between x - 2 and x + 2, nx is -0.5 and the
      // normal leans downhill.
      const nx = (height(x - 2, y) - height(x + 2, y)) / 4;
      const ny = (height(x, y - 2) - height(x, y + 2)) / 4;
      const tone = 1 + wrapped(x, y, 60, 5) * 0.35 + wrapped(x, y, 6, 1) * 0.25;
      mesh.vertex([x, y, z], [nx, ny, 1], x, y, shade(color, tone));
    }
  }
  for (let j = 0; j < cells; j++) {
    for (let i = 0; i < cells; i++) {
      const a = first + j * (cells + 1) + i;
      mesh.triangle(a, a + 1, a + cells + 2, material);
      mesh.triangle(a, a + cells + 2, a + cells + 1, material);
    }
  }
}

/** Repeats what lies near the edges on the other side. A wall goes on upwards instead of backwards. */
function wrap(mesh: Mesh, upright = false) {
  const { vertices, triangles, materials } = mesh;
  const margin = upright ? WALL_MARGIN : MARGIN;
  const second = upright ? 2 : 1;
  // Counted before the copying starts: copies go to the end of the same arrays and would otherwise
  // be copied again.
  const count = triangles.length / 3;
  for (let t = 0; t < count; t++) {
    const a = triangles[t * 3] * VERTEX;
    const b = triangles[t * 3 + 1] * VERTEX;
    const c = triangles[t * 3 + 2] * VERTEX;
    const left = Math.min(vertices[a], vertices[b], vertices[c]);
    const right = Math.max(vertices[a], vertices[b], vertices[c]);
    const low = Math.min(vertices[a + second], vertices[b + second], vertices[c + second]);
    const high = Math.max(vertices[a + second], vertices[b + second], vertices[c + second]);
    // A triangle further than the margin from all four edges cannot reach into the band around the
    // opposite side, so it needs no copy.
    if (left > margin && right < COVER - margin && low > margin && high < DEEP - margin) continue;
    for (let i = -1; i <= 1; i++) {
      // Copies are kept only where they touch the patch or its margin. A triangle from x = 10 to
      // 20 is copied to 778 to 788, within 768 + 48, while its copy at -758 to -748 is dropped.
      // Near a corner a triangle can get up to three copies.
      if (right + i * COVER < -margin || left + i * COVER > COVER + margin) continue;
      for (let j = -1; j <= 1; j++) {
        if ((!i && !j) || high + j * DEEP < -margin || low + j * DEEP > DEEP + margin) continue;
        // A copy needs vertices of its own, since the position is stored in them. Normal, colour
        // and the rest are taken over unchanged, so a copy is shaded like its source.
        const first = vertices.length / VERTEX;
        for (const from of [a, b, c]) {
          const to = vertices.length;
          for (let n = 0; n < VERTEX; n++) vertices.push(vertices[from + n]);
          vertices[to] += i * COVER;
          vertices[to + second] += j * DEEP;
        }
        triangles.push(first, first + 1, first + 2);
        materials.push(materials[t]);
      }
    }
  }
}

/** The middle of the stone that lies at a point, joints shared between neighbours. */
type StoneAt = (x: number, y: number) => Spot2;

/**
 * Runs the body, closes the edges and bakes. The wrapping has to follow the body, as it copies
 * only triangles that exist by then. The generator handed over as next is the one slab and pebble
 * take from mesh.random, so an extra draw anywhere changes whatever is built after it. A body that
 * returns a StoneAt gets its sprite extended by the table of middles; the others return nothing.
 */
function cover(seed: number, body: (mesh: Mesh, next: Random) => StoneAt | void): Sprite {
  const mesh = new Mesh(random(seed));
  const stoneAt = body(mesh, mesh.random);
  wrap(mesh);
  const sprite = bake(mesh, { left: 0, top: -COVER, width: COVER, height: COVER });
  return stoneAt ? { ...sprite, middle: middles(stoneAt) } : sprite;
}

/**
 * Stores for each pixel of the sprite the way to the middle of its stone, as two signed bytes:
 * columns to the right, then rows downwards. Looking up a stone later takes one read instead of a
 * search.
 */
function middles(stoneAt: StoneAt) {
  // Bytes hold -128 to 127 and wrap round beyond that, so no pixel may lie further than this from
  // its stone's middle. The shared buffer can be handed to workers without being copied.
  const ways = new Int8Array(new SharedArrayBuffer(COVER * COVER * 2));
  for (let row = 0, at = 0; row < COVER; row++) {
    // Row 0 is the top of the sprite and thus the far end of the plan, so y runs against the rows.
    // The half pixel takes the point in the middle of the pixel.
    const y = (COVER - row - 0.5) / FORESHORTEN;
    for (let column = 0; column < COVER; column++, at += 2) {
      const [mx, my] = stoneAt(column + 0.5, y);
      ways[at] = Math.round(mx - column - 0.5);
      // Subtracted the other way round than x, because plan y grows upwards on the sprite: a
      // middle with a smaller y lies lower and gives a positive number. The factor turns plan
      // units into screen rows.
      ways[at + 1] = Math.round((y - my) * FORESHORTEN);
    }
  }
  return ways;
}

/** A patch of wall that faces the eye's side; it continues into itself sideways and upwards. */
function wall(seed: number, body: (mesh: Mesh, next: Random) => void): Sprite {
  const mesh = new Mesh(random(seed));
  body(mesh, mesh.random);
  wrap(mesh, true);
  return bake(mesh, { left: 0, top: -COVER, width: COVER, height: COVER });
}

interface Chisel {
  /** Size of the largest blocks, and how far they stand out. */
  block: readonly [wide: number, high: number];
  /**
   * Range in pixels over which the largest planes differ in how far they stand out. The depth of
   * the clefts is scaled by it too.
   */
  out: number;
  color: number;
  other: number;
  material: Material;
  /** Lies on the ground instead of standing as a wall. */
  flat?: boolean;
}

/** Broken rock: tilted planes with clefts between them, large ones and small ones on them. */
function chiselled(mesh: Mesh, next: Random, { block, out, color, other, material, flat }: Chisel) {
  // Three grids of planes, from large to small. Counts are rounded to whole numbers so that a grid
  // closes at the edges: blocks 110 wide give 7 columns, at size 0.46 they give 15, at 0.19 they
  // give 37. A plane has a seed point (u, v) in its cell, a height h and two tilts a and b.
  const levels = [1, 0.46, 0.19].map((size) => {
    const columns = Math.round(COVER / (block[0] * size));
    const rows = Math.round(DEEP / (block[1] * size));
    const planes = Array.from({ length: columns * rows }, () => ({
      u: next(),
      v: next(),
      h: next(),
      // Planes lean back more often than they hang over.
      a: (next() - 0.5) * 1.1,
      b: flat ? next() - 0.5 : -0.1 - next() * 0.7,
    }));
    return { columns, rows, planes, size };
  });
  const relief = (x: number, z: number) => {
    let sum = 0;
    // Shifting the point by slow noise before the lookup bends the borders between planes, which
    // would otherwise run straight. The noise repeats with the patch, so the seam is kept.
    const wx = x + wrapped(x, z, 40, 3) * 16;
    const wz = z + wrapped(x, z, 40, 6) * 16;
    for (const { columns, rows, planes, size } of levels) {
      const [cw, ch] = [COVER / columns, DEEP / rows];
      const [column, row] = [Math.floor(wx / cw), Math.floor(wz / ch)];
      // Nine is more than the largest distance possible among the 3 by 3 cells searched, about
      // 5.4, so the first plane tried replaces it.
      let [near, second, depth] = [9, 9, 0];
      for (let j = row - 1; j <= row + 1; j++) {
        for (let i = column - 1; i <= column + 1; i++) {
          // The plane is fetched with its index wrapped, while the distance below uses the
          // unwrapped i and j. A point at the left edge therefore meets the planes of the last
          // column as its neighbours. Adding the count once keeps slightly negative indices valid
          // for the remainder.
          const plane = planes[((j + rows) % rows) * columns + ((i + columns) % columns)];
          const dx = (wx - (i + plane.u) * cw) / cw;
          const dz = (wz - (j + plane.v) * ch) / ch;
          // Mostly the larger of the two axis distances, which gives angular, blocky cells; the
          // small squared part keeps them from being plain rectangles.
          const distance = Math.max(Math.abs(dx) * 1.1, Math.abs(dz)) + (dx * dx + dz * dz) * 0.4;
          if (distance < near) {
            second = near;
            near = distance;
            depth = plane.h * out + (plane.a * dx * cw + plane.b * dz * ch) * 0.55;
          } else if (distance < second) second = distance;
        }
      }
      // Where the two nearest planes are about equally far there is a border, so the cleft is 1
      // there and fades to 0 once the distances differ by 0.09. For the cliff, with out = 42, a
      // border of the largest size is cut 12.6 pixels deep; at a difference of 0.045 the square
      // leaves a quarter of that, 3.15.
      const cleft = 1 - clamp((second - near) / 0.09);
      sum += depth * (size < 1 ? size * 1.1 : 1) - cleft * cleft * out * 0.3 * size;
    }
    return sum;
  };
  const cells = 384;
  // Relief is costly, and each vertex needs it at nine points for its height, slopes and shade, so
  // it is worked out once per grid point. The remainder gives the last row and column exactly the
  // values of the first.
  const high = new Float32Array((cells + 1) * (cells + 1));
  for (let j = 0; j <= cells; j++) {
    for (let i = 0; i <= cells; i++) {
      high[j * (cells + 1) + i] = relief(((i % cells) / cells) * COVER, ((j % cells) / cells) * DEEP);
    }
  }
  const [one, two] = [rgb(color), rgb(other)];
  const first = mesh.vertices.length / VERTEX;
  // Reads the grid across its edges: i = -4 gives column 380 and i = 388 gives column 4. Slopes
  // and shading therefore agree on both sides of the seam.
  const at = (i: number, j: number) => high[((j + cells) % cells) * (cells + 1) + ((i + cells) % cells)];
  for (let j = 0; j <= cells; j++) {
    for (let i = 0; i <= cells; i++) {
      const x = (i / cells) * COVER;
      const z = (j / cells) * DEEP;
      const d = at(i, j);
      // Height difference divided by the distance between the two neighbours, which makes it a
      // slope per pixel. The grid is 2 pixels wide in x, so this is the difference over 4 pixels.
      const dx = ((at(i + 1, j) - at(i - 1, j)) * cells) / COVER / 2;
      const dz = ((at(i, j + 1) - at(i, j - 1)) * cells) / DEEP / 2;
      // Compares a point with the mean of four points four cells away. Standing 2 pixels above
      // them brightens by 0.24, lying below darkens; the limits keep the factor on the colour
      // between 0.7 and 1.35.
      const hollow = clamp(
        (d - (at(i + 4, j) + at(i - 4, j) + at(i, j + 4) + at(i, j - 4)) / 4) * 0.12,
        -0.3,
        0.35,
      );
      const tint = blend(one, two, clamp(0.5 + wrapped(x, z, 90, 31) * 1.2));
      // As ground the relief is height. As a wall it comes towards the eye, which is the negative
      // y direction, so both the position and the normal turn that way.
      if (flat) mesh.vertex([x, z, d], [-dx, -dz, 1], x, z, shade(tint, 1 + hollow));
      else mesh.vertex([x, -d, z], [-dx, -1, -dz], x, z, shade(tint, 1 + hollow));
    }
  }
  for (let j = 0; j < cells; j++) {
    for (let i = 0; i < cells; i++) {
      const a = first + j * (cells + 1) + i;
      mesh.triangle(a, a + 1, a + cells + 2, material);
      mesh.triangle(a, a + cells + 2, a + cells + 1, material);
    }
  }
}

/** A flat stone with a worn edge. The outline is a ring of points on the ground. */
function slab(mesh: Mesh, outline: Spot2[], top: number, color: Rgb, worn: number) {
  // Builds the stone from three rings of equal length: the foot, the upper rim of the side, and
  // the top drawn in by worn. Two bands of triangles join them and a fan closes the top. The fan
  // starts at one point of the ring, so the outline should be convex apart from slight roughness
  // and needs at least three points.
  const next = mesh.random;
  const middle = outline.reduce(
    ([a, b], [x, y]): Spot2 => [a + x / outline.length, b + y / outline.length],
    [0, 0],
  );
  const [tiltX, tiltY] = [(next() - 0.5) * 0.03, (next() - 0.5) * 0.03];
  // The top is tilted by up to 0.015 per pixel either way around the middle, so neighbouring
  // stones catch the light differently. All three rings follow the tilt.
  const raise = (x: number, y: number) => top + (x - middle[0]) * tiltX + (y - middle[1]) * tiltY;
  // Inset from the outline, drop below the top, and how far the normal leans outwards. The leaning
  // fades to 0 on the top ring, which rounds the edge in the shading.
  const rings = [
    [0, -4, 0.9],
    [0, -worn, 0.55],
    [worn, 0, 0],
  ];
  const first = mesh.vertices.length / VERTEX;
  const count = outline.length;
  for (const [inset, drop, lean] of rings) {
    for (const [x, y] of outline) {
      const [dx, dy] = [x - middle[0], y - middle[1]];
      // A point exactly on the middle has no direction; the 1 avoids dividing by zero.
      const length = Math.hypot(dx, dy) || 1;
      const px = x - (dx / length) * inset;
      const py = y - (dy / length) * inset;
      mesh.vertex(
        [px, py, raise(px, py) + drop],
        [(dx / length) * lean, (dy / length) * lean, 1 - lean * 0.6],
        px,
        py,
        color,
      );
    }
  }
  for (let ring = 0; ring < 2; ring++) {
    for (let i = 0; i < count; i++) {
      const a = first + ring * count + i;
      const b = first + ring * count + ((i + 1) % count);
      mesh.triangle(a, b, b + count, Material.stone);
      mesh.triangle(a, b + count, a + count, Material.stone);
    }
  }
  for (let i = 2; i < count; i++) {
    mesh.triangle(first + 2 * count, first + 2 * count + i - 1, first + 2 * count + i, Material.stone);
  }
}

type Spot2 = [number, number];

/** Rows of cut stones with staggered joints. */
function paving(
  mesh: Mesh,
  next: Random,
  rows: number,
  wide: number,
  colors: number[],
  gap: number,
): StoneAt {
  const list = colors.map(rgb);
  const deep = DEEP / rows;
  const joints: number[][] = [];
  for (let row = 0; row < rows; row++) {
    // Stones per row are rounded to fill the patch: with wide = 84 there are 9, about 85 pixels
    // each. A cut moves by at most 0.42 of a stone, so cuts stay in rising order, and even with
    // the half-stone shift of odd rows the last one lies before COVER. The number of rows should
    // be even, or two unshifted rows would meet at the seam.
    const count = Math.round(COVER / wide);
    const cuts = Array.from(
      { length: count },
      (_, i) => ((i + next() * 0.42 + (row % 2) * 0.5) / count) * COVER,
    );
    // One cut is added on either side, taken from the far end of the row. Any x within the patch
    // then has a cut to its left and one to its right, which the lookup below relies on.
    joints.push([cuts[count - 1] - COVER, ...cuts, cuts[0] + COVER]);
    for (let i = 0; i < count; i++) {
      const x0 = cuts[i] + gap;
      // The last stone runs over the right edge up to the first cut of the next repeat; wrap
      // brings the overhanging part back in on the left.
      const x1 = (i + 1 < count ? cuts[i + 1] : cuts[0] + COVER) - gap;
      const y0 = row * deep + gap;
      const y1 = (row + 1) * deep - gap;
      const worn = 1.8 + next() * 2.4;
      const color = shade(list[Math.floor(next() * list.length)], 0.8 + next() * 0.36);
      const ring: Spot2[] = [];
      // Adds five points from a towards b but not b itself. The next side begins c further round
      // the corner, so the ring jumps across and the corner is cut off. Four sides make 20 points.
      const side = (ax: number, ay: number, bx: number, by: number) => {
        for (let s = 0; s < 5; s++) {
          const t = s / 5;
          ring.push([ax + (bx - ax) * t + (next() - 0.5) * 1.6, ay + (by - ay) * t + (next() - 0.5) * 1.6]);
        }
      };
      const c = 2.5 + next() * 3;
      side(x0 + c, y0, x1 - c, y0);
      side(x1, y0 + c, x1, y1 - c);
      side(x1 - c, y1, x0 + c, y1);
      side(x0, y1 - c, x0, y0 + c);
      // About one stone in seventeen has sunk by 3 pixels.
      slab(mesh, ring, 4 + next() * 1.6 - (next() < 0.06 ? 3 : 0), color, worn);
    }
  }
  return (x, y) => {
    const row = Math.min(Math.floor(y / deep), rows - 1);
    const cuts = joints[row];
    // The first cut right of x closes the stone, the one before it opens it. The middle may lie
    // outside the patch for a stone across the seam, which is right, since only the way to it is
    // stored.
    const right = cuts.findIndex((cut) => cut > x);
    return [(cuts[right - 1] + cuts[right]) / 2, (row + 0.5) * deep];
  };
}

/** Odd-shaped stones laid close together: every point of the ground belongs to the nearest stone's middle. */
function crazyPaving(
  mesh: Mesh,
  next: Random,
  size: number,
  colors: number[],
  gap: number,
  worn: number,
  /** Share of stones that have burst. */
  burst = 0,
): StoneAt {
  const list = colors.map(rgb);
  const columns = Math.round(COVER / size);
  const rows = Math.round(DEEP / size);
  const seeds = Array.from({ length: columns * rows }, () => [next() * 0.8 + 0.1, next() * 0.8 + 0.1]);
  // Wraps the index to find the seed but not the position, so column -1 is the last column moved
  // left by a whole COVER. Stones at the edges are thus cut against the neighbours they will have
  // when the patch repeats.
  const place = (i: number, j: number): Spot2 => {
    const [u, v] = seeds[((j + rows) % rows) * columns + ((i + columns) % columns)];
    return [((i + u) / columns) * COVER, ((j + v) / rows) * DEEP];
  };
  for (let j = 0; j < rows; j++) {
    for (let i = 0; i < columns; i++) {
      const [cx, cy] = place(i, j);
      const broken = next() < burst;
      // Starts from a square two sizes out in each direction and cuts it against the 24
      // surrounding middles; what remains is the ground nearest to this one, less the joint.
      let cell: Spot2[] = [
        [cx - size * 2, cy - size * 2],
        [cx + size * 2, cy - size * 2],
        [cx + size * 2, cy + size * 2],
        [cx - size * 2, cy + size * 2],
      ];
      for (let b = -2; b <= 2; b++) {
        for (let a = -2; a <= 2; a++) if (a || b) cell = clip(cell, [cx, cy], place(i + a, j + b), gap);
      }
      if (cell.length < 3) continue;
      const color = shade(list[Math.floor(next() * list.length)], 0.78 + next() * 0.4);
      if (broken) shatter(mesh, next, cell, color, worn);
      else slab(mesh, roughen(cell, next), 4 + next() * 2, color, worn * (0.7 + next() * 0.6));
    }
  }
  return (x, y) => {
    const [column, row] = [Math.floor((x / COVER) * columns), Math.floor((y / DEEP) * rows)];
    // Compares squared distances, which gives the same order without a root. The middles come from
    // the same place function as the stones, so lookup and picture agree.
    let nearest: Spot2 = [x, y];
    let near = Infinity;
    for (let j = row - 1; j <= row + 1; j++) {
      for (let i = column - 1; i <= column + 1; i++) {
        const middle = place(i, j);
        const distance = (middle[0] - x) ** 2 + (middle[1] - y) ** 2;
        if (distance < near) [near, nearest] = [distance, middle];
      }
    }
    return nearest;
  };
}

/** A stone that has burst: its pieces lie a little lower, with grass between them. */
function shatter(mesh: Mesh, next: Random, cell: Spot2[], color: Rgb, worn: number) {
  // The mean of three corners lies inside the cell, because the cell is convex. A corner may be
  // drawn more than once.
  const middles = Array.from({ length: 5 }, (): Spot2 => {
    const [a, b, c] = [0, 1, 2].map(() => cell[Math.floor(next() * cell.length)]);
    return [(a[0] + b[0] + c[0]) / 3, (a[1] + b[1] + c[1]) / 3];
  });
  for (const own of middles) {
    let piece = cell;
    for (const other of middles) {
      // Leaves out the middle itself, for which clip would divide by a length of zero. With a gap
      // of 2.5 on both sides, pieces lie 5 pixels apart.
      if (Math.hypot(own[0] - other[0], own[1] - other[1]) > 1) piece = clip(piece, own, other, 2.5);
    }
    if (piece.length < 3) continue;
    slab(mesh, roughen(piece, next), 2 + next() * 2.5, shade(color, 0.85 + next() * 0.2), worn);
  }
}

/** Keeps the part of a cell that lies nearer to its own middle than to another. */
function clip(cell: Spot2[], own: Spot2, other: Spot2, gap: number): Spot2[] {
  // Cuts the cell along the line halfway to the other middle, moved back by gap, and walks round
  // its edges once. Own and other must differ. A convex cell stays convex, and one that is wholly
  // beyond the line comes back empty, which callers catch by counting corners.
  const [dx, dy] = [other[0] - own[0], other[1] - own[1]];
  const length = Math.hypot(dx, dy);
  const limit = length / 2 - gap;
  const depth = ([x, y]: Spot2) => limit - ((x - own[0]) * dx + (y - own[1]) * dy) / length;
  const kept: Spot2[] = [];
  for (let i = 0; i < cell.length; i++) {
    const a = cell[i];
    const b = cell[(i + 1) % cell.length];
    const [da, db] = [depth(a), depth(b)];
    if (da >= 0) kept.push(a);
    if (da >= 0 !== db >= 0) {
      // The edge crosses the line, so the crossing point is added. With middles 92 apart and a gap
      // of 3 the limit is 43: an edge from 0 to 50 has depths 43 and -7, t is 0.86 and the new
      // corner lies at 43. The signs differ, so the divisor is not zero.
      const t = da / (da - db);
      kept.push([a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t]);
    }
  }
  return kept;
}

function roughen(cell: Spot2[], next: Random): Spot2[] {
  const ring: Spot2[] = [];
  for (let i = 0; i < cell.length; i++) {
    const [a, b] = [cell[i], cell[(i + 1) % cell.length]];
    // One point for about 9 pixels of edge. An edge of 36 gets 4 points at t = 0.06, 0.295, 0.53
    // and 0.765, so the corner itself is left out; edges of one or two steps keep theirs.
    const steps = Math.max(1, Math.round(Math.hypot(b[0] - a[0], b[1] - a[1]) / 9));
    for (let s = 0; s < steps; s++) {
      // Corners are worn round.
      const t = steps > 2 ? 0.5 + (s / steps - 0.5) * 0.94 + 0.03 : s / steps;
      ring.push([
        a[0] + (b[0] - a[0]) * t + (next() - 0.5) * 1.8,
        a[1] + (b[1] - a[1]) * t + (next() - 0.5) * 1.8,
      ]);
    }
  }
  return ring;
}

function twigs(mesh: Mesh, next: Random, count: number, color: number) {
  const bark = rgb(color);
  for (let i = 0; i < count; i++) {
    const [x, y] = [next() * COVER, next() * DEEP];
    const angle = next() * 6.28;
    const size = 8 + next() * 20;
    const [dx, dy] = [Math.cos(angle) * size, Math.sin(angle) * size];
    const wide = 0.8 + next() * 0.9;
    const tint = shade(bark, 0.7 + next() * 0.6);
    // A twig is a flat strip whose lower edge has a normal leaning sideways and whose upper edge
    // has one pointing up, so it is shaded as if it were round.
    const first = mesh.vertex([x, y, 1], [-dy, dx, size], 0, 0, tint);
    mesh.vertex([x + dx, y + dy, 2], [-dy, dx, size], 0, 0, tint);
    mesh.vertex([x + dx, y + dy + wide * 1.4, 3], [0, 0, 1], 0, 0, tint);
    mesh.vertex([x, y + wide * 1.4, 3], [0, 0, 1], 0, 0, tint);
    mesh.triangle(first, first + 1, first + 2, Material.leaf);
    mesh.triangle(first, first + 2, first + 3, Material.leaf);
  }
}

interface Blades {
  count: number;
  tall: number;
  dark: number;
  light: number;
  dry?: number;
  /** Share of the ground left bare by clumping. */
  bare?: number;
}

function blades(mesh: Mesh, next: Random, { count, tall, dark, light, dry, bare }: Blades) {
  const [low, high, straw] = [rgb(dark), rgb(light), rgb(dry ?? light)];
  for (let i = 0; i < count; i++) {
    const x = next() * COVER;
    const y = next() * DEEP;
    const tuft = wrapped(x, y, 26, 11);
    // The count is thus a number of tries. With bare = 0.42 the threshold lies between 0.25 and
    // 0.59, so average ground, at 0.5, loses about a quarter of its blades; with 0.85 it starts at
    // 0.51 and average ground stays empty. The random part frays the edges of the clumps.
    if (bare && tuft + 0.5 < bare * (0.6 + next() * 0.8)) continue;
    const size = tall * (0.55 + next() * 0.6 + tuft * 0.7);
    if (size < 2) continue;
    const angle = next() * Math.PI * 2;
    const bend = size * (0.25 + next() * 0.6);
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const wide = 1 + next() * 0.75;
    const tone = clamp(0.5 + wrapped(x, y, 70, 2) * 0.6 + (next() - 0.5) * 0.7);
    const color = blend(blend(low, high, tone), straw, next() < 0.16 ? 0.55 : 0);
    // Points mostly up whichever way the blade stands, so grass is lit much like the ground
    // beneath it.
    const normal: Point = [dx * 0.35, dy * 0.35, 1];
    const first = mesh.vertex([x - wide, y, 0], normal, 0, 0, shade(color, 0.74));
    mesh.vertex([x + wide, y, 0], normal, 0, 0, shade(color, 0.74));
    // At 62 percent of the height the blade has gone 40 percent of its way sideways, so it droops
    // towards the tip. Roots are darker and tips lighter, which gives depth between the blades.
    mesh.vertex([x + dx * bend * 0.4 + wide * 0.7, y + dy * bend * 0.4, size * 0.62], normal, 0, 0, color);
    mesh.vertex([x + dx * bend, y + dy * bend, size], normal, 0, 0, shade(color, 1.12));
    mesh.triangle(first, first + 1, first + 2, Material.leaf);
    mesh.triangle(first, first + 2, first + 3, Material.leaf);
  }
}

/** A low stone with a rounded top. */
function pebble(mesh: Mesh, at: Point, size: number, color: Rgb) {
  const next = mesh.random;
  const sides = size > 9 ? 9 : 6;
  const turn = next() * 6;
  const long = 0.75 + next() * 0.5;
  // Radius and height of each ring as shares of the size. The last has radius 0, so its points
  // coincide and close the top without a special case.
  const rings = [
    [1, 0],
    [0.93, 0.34],
    [0.62, 0.6],
    [0, 0.68],
  ];
  const first = mesh.vertices.length / VERTEX;
  const wobble = Array.from({ length: sides }, () => 0.82 + next() * 0.3);
  for (const [r, h] of rings) {
    for (let s = 0; s < sides; s++) {
      const angle = (s / sides) * Math.PI * 2;
      // One axis is stretched by long and the other divided by it, which keeps the area the same.
      const [cx, cy] = [Math.cos(angle) * r * long * wobble[s], (Math.sin(angle) * r * wobble[s]) / long];
      const x = cx * Math.cos(turn) - cy * Math.sin(turn);
      const y = cx * Math.sin(turn) + cy * Math.cos(turn);
      mesh.vertex(
        [at[0] + x * size, at[1] + y * size, at[2] + h * size],
        [x, y, 0.25 + h * 1.3],
        x * size,
        y * size,
        color,
      );
    }
  }
  for (let ring = 0; ring < rings.length - 1; ring++) {
    for (let s = 0; s < sides; s++) {
      const a = first + ring * sides + s;
      const b = first + ring * sides + ((s + 1) % sides);
      mesh.triangle(a, b, b + sides, Material.stone);
      mesh.triangle(a, b + sides, a + sides, Material.stone);
    }
  }
}

function pebbles(mesh: Mesh, next: Random, count: number, small: number, large: number, colors: number[]) {
  const list = colors.map(rgb);
  for (let i = 0; i < count; i++) {
    // The cube makes small stones far more common: between 2 and 11, a draw of 0.5 gives 0.125 and
    // a size of 3.1, so half of them are smaller than that.
    const size = mix(small, large, Math.pow(next(), 3));
    const color = shade(list[Math.floor(next() * list.length)], 0.75 + next() * 0.5);
    // Sunk by 0.18 of its size, so that no gap shows below. A stone of size 10 reaches from -1.8
    // to 5.
    pebble(mesh, [next() * COVER, next() * DEEP, -size * 0.18], size, color);
  }
}

function flowers(mesh: Mesh, next: Random, count: number, colors: number[], z: number) {
  for (let i = 0; i < count; i++) {
    const x = next() * COVER;
    const y = next() * DEEP;
    // Skips places where slow noise is low, so flowers stand in groups and fewer than count
    // appear.
    if (wrapped(x, y, 60, 19) < 0.12) continue;
    const color = rgb(colors[Math.floor(next() * colors.length)]);
    const size = 2.2 + next() * 1.6;
    for (let p = 0; p < 5; p++) {
      // Five petals, a fifth of a turn apart, each shifted a little. A petal is one triangle,
      // darker at the middle of the flower.
      const angle = p * 1.2566 + next() * 0.4;
      const [dx, dy] = [Math.cos(angle) * size, Math.sin(angle) * size];
      const first = mesh.vertex([x, y, z], [0, 0, 1], 0, 0, shade(color, 0.8));
      mesh.vertex([x + dx - dy * 0.45, y + dy + dx * 0.45, z + 1.5], [0, 0, 1], 0, 0, color);
      mesh.vertex([x + dx + dy * 0.45, y + dy - dx * 0.45, z + 1.5], [0, 0, 1], 0, 0, color);
      mesh.triangle(first, first + 1, first + 2, Material.leaf);
    }
  }
}

/** A lattice of lozenges, woven into cloth. */
function lozenges(mesh: Mesh, columns: number, rows: number, color: Rgb) {
  const [wide, deep] = [COVER / columns, DEEP / rows];
  const line = (x: number, y: number, outer: number, inner: number) => {
    const corners = [outer, inner].flatMap((share) =>
      [0, 1, 2, 3].map((side): Point => {
        const angle = (side * Math.PI) / 2;
        return [x + (Math.cos(angle) * wide * share) / 2, y + (Math.sin(angle) * deep * share) / 2, 1.5];
      }),
    );
    // Adds all eight corners, outer four first, but keeps the index of the first alone; the
    // triangles count on the others following it directly.
    const [first] = corners.map((at) => mesh.vertex(at, [0, 0, 1], at[0], at[1], color));
    for (let side = 0; side < 4; side++) {
      const [a, b] = [first + side, first + ((side + 1) % 4)];
      mesh.triangle(a, b, b + 4, Material.cloth);
      mesh.triangle(a, b + 4, a + 4, Material.cloth);
    }
  };
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const [x, y] = [(column + 0.5) * wide, (row + 0.5) * deep];
      // An outline and a small filled lozenge: with an inner share of 0 the inner corners fall
      // together in the middle. At 16 columns a lozenge is 48 wide and its outline reaches 23 from
      // the middle, leaving nearly 2 pixels to the next.
      line(x, y, 0.96, 0.84);
      line(x, y, 0.3, 0);
    }
  }
}

function litter(mesh: Mesh, next: Random, count: number, colors: number[], size: number) {
  const list = colors.map(rgb);
  for (let i = 0; i < count; i++) {
    const color = shade(list[Math.floor(next() * list.length)], 0.7 + next() * 0.6);
    leaf(
      mesh,
      [next() * COVER, next() * DEEP, 0.5 + next() * 3],
      [0, 0, 1],
      size * (0.6 + next() * 0.7),
      color,
    );
  }
}

/** Every kind of ground, each a patch that continues into itself. */
export const covers: Record<CoverName, () => Sprite> = {
  meadow: () =>
    cover(11, (mesh, next) => {
      soil(mesh, rgb(0x4f5c2c), 3);
      blades(mesh, next, { count: 66_000, tall: 9, dark: 0x566c36, light: 0x7f9550, dry: 0xa39c64 });
      flowers(mesh, next, 260, [0xf4efe0, 0xf2d35a, 0xc9a7e0], 11);
    }),
  turf: () =>
    cover(12, (mesh, next) => {
      soil(mesh, rgb(0x665c3a), 4);
      pebbles(mesh, next, 240, 1.5, 5, [0x9a9382, 0x7d7768]);
      blades(mesh, next, {
        count: 52_000,
        tall: 7,
        dark: 0x5c6c3a,
        light: 0x8a975a,
        dry: 0xaca26e,
        bare: 0.42,
      });
    }),
  earth: () =>
    cover(13, (mesh, next) => {
      soil(mesh, rgb(0x88745a), 9);
      pebbles(mesh, next, 9000, 0.9, 3.4, [0x8c7658, 0x7c684c, 0x9a8567]);
      pebbles(mesh, next, 1100, 1.4, 7.5, [0xa3947a, 0x8c7d66, 0xb4a68c]);
      blades(mesh, next, {
        count: 9000,
        tall: 6,
        dark: 0x5c6a2c,
        light: 0x9aa04e,
        dry: 0xbfb06a,
        bare: 0.85,
      });
      litter(mesh, next, 160, [0x7a5a30, 0x94703c], 6);
    }),
  forest: () =>
    cover(14, (mesh, next) => {
      soil(mesh, rgb(0x3a2f1c), 5);
      litter(mesh, next, 9000, [0x6b4d26, 0x8a6430, 0x5a4524, 0x77602f, 0x4d5426], 8);
      twigs(mesh, next, 420, 0x5b4a35);
      blades(mesh, next, { count: 14_000, tall: 9, dark: 0x34501f, light: 0x6d8a36, bare: 0.62 });
    }),
  gravel: () =>
    cover(15, (mesh, next) => {
      soil(mesh, rgb(0x6f6653), 3);
      pebbles(mesh, next, 9000, 2, 11, [0x948b7b, 0x7c776c, 0xa89c84, 0x6d6a64, 0x9c8f78]);
    }),
  sand: () =>
    cover(16, (mesh, next) => {
      soil(mesh, rgb(0xb59a68), 4);
      pebbles(mesh, next, 700, 1, 5, [0xc9b58c, 0x9a8a6a]);
    }),
  moss: () =>
    cover(17, (mesh, next) => {
      soil(mesh, rgb(0x3c4a22), 6);
      pebbles(mesh, next, 500, 3, 12, [0x6f7460, 0x585d4c]);
      blades(mesh, next, { count: 70_000, tall: 4, dark: 0x3c532b, light: 0x72874a });
      litter(mesh, next, 500, [0x6b4d26, 0x72874a], 6);
    }),
  paving: () =>
    cover(18, (mesh, next) => {
      soil(mesh, rgb(0x4d4636), 1);
      const stoneAt = paving(mesh, next, 18, 84, [0x8d8577, 0x7f796d, 0x968c78, 0x877e6e], 1.5);
      blades(mesh, next, { count: 5200, tall: 5.5, dark: 0x4a5f2a, light: 0x86964a, bare: 0.7 });
      litter(mesh, next, 60, [0x94703c, 0xa98a4a], 6);
      return stoneAt;
    }),
  cobbles: () =>
    cover(19, (mesh, next) => {
      soil(mesh, rgb(0x4f4636), 1);
      const stoneAt = crazyPaving(mesh, next, 25, [0x81796b, 0x736c61, 0x8e836f, 0x7a6f5e], 1.1, 5);
      blades(mesh, next, { count: 6500, tall: 5, dark: 0x4a5f2a, light: 0x86964a, bare: 0.72 });
      return stoneAt;
    }),
  flagstones: () =>
    cover(20, (mesh, next) => {
      soil(mesh, rgb(0x454023), 3);
      const stoneAt = crazyPaving(mesh, next, 92, [0x8b8b7c, 0x7c7f70, 0x98947f], 3, 5, 0.12);
      blades(mesh, next, { count: 34_000, tall: 7, dark: 0x415c22, light: 0x7f9a3e, bare: 0.66 });
      litter(mesh, next, 300, [0x7a5a30, 0x94703c], 7);
      return stoneAt;
    }),
  // Needs no soil, as the flat rock covers the whole patch itself.
  cavefloor: () =>
    cover(22, (mesh, next) => {
      chiselled(mesh, next, {
        block: [170, 150],
        out: 15,
        color: 0x676a72,
        other: 0x7a766f,
        material: Material.rock,
        flat: true,
      });
      pebbles(mesh, next, 700, 1.6, 10, [0x74777e, 0x63666e, 0x827e78]);
    }),
  ash: () =>
    cover(23, (mesh, next) => {
      soil(mesh, rgb(0x544534), 5);
      pebbles(mesh, next, 700, 1.5, 6, [0x77695a, 0x5b5148]);
      twigs(mesh, next, 260, 0x3d3026);
      litter(mesh, next, 500, [0x3d3026, 0x6b5a44], 6);
    }),
  carpet: () =>
    cover(24, (mesh) => {
      soil(mesh, rgb(0x94281c), 0.1, Material.cloth);
      lozenges(mesh, 16, 16, rgb(0xc9963c));
    }),
};

/** Every kind of wall that ground makes where it jumps. */
export const faces: Record<FaceName, () => Sprite> = {
  cliff: () =>
    wall(31, (mesh, next) =>
      chiselled(mesh, next, {
        block: [110, 190],
        out: 42,
        color: 0x8d8473,
        other: 0xa39378,
        material: Material.mossrock,
      }),
    ),
  cavewall: () =>
    wall(32, (mesh, next) =>
      chiselled(mesh, next, {
        block: [130, 230],
        out: 52,
        color: 0x575c68,
        other: 0x6b6a70,
        material: Material.rock,
      }),
    ),
  bank: () =>
    wall(33, (mesh, next) =>
      chiselled(mesh, next, {
        block: [70, 50],
        out: 16,
        color: 0x6f5a3c,
        other: 0x80694a,
        material: Material.mossrock,
      }),
    ),
  wall: () =>
    wall(34, (mesh, next) => {
      // An even number of rows, so that the half-block shift also alternates across the seam at
      // the top.
      const rows = 36;
      const high = DEEP / rows;
      for (let row = 0; row < rows; row++) {
        const count = 13;
        const cuts = Array.from(
          { length: count },
          (_, i) => ((i + next() * 0.4 + (row % 2) * 0.5) / count) * COVER,
        );
        for (let i = 0; i < count; i++) {
          const x0 = cuts[i];
          const x1 = i + 1 < count ? cuts[i + 1] : cuts[0] + COVER;
          const coat = { material: Material.stone, color: rgb(0x8b8475), vary: 0.24 } as const;
          mesh.box(x1 - x0 - 1.8, 20, high - 1.8, coat, {
            x: (x0 + x1) / 2,
            y: 10 - next() * 2.2,
            z: row * high,
          });
        }
      }
      // A dark sheet over the whole patch, set back from the block fronts, closes the joints
      // between them.
      mesh.face(
        [
          [0, 6, 0],
          [COVER, 6, 0],
          [COVER, 6, DEEP],
          [0, 6, DEEP],
        ],
        { material: Material.plain, color: rgb(0x3a3428) },
      );
    }),
};
