/*
 * Turns a triangle mesh into a flat sprite: colour, light, normal and height for each pixel, with
 * the shades it throws. bake projects the vertices to the screen and lets raster note the nearest
 * triangle at nine samples per pixel. It also draws depth maps from the sun and from a set of sky
 * directions. Each pixel is then shaded from the triangles found in it, with lookAt giving the
 * material and the depth maps telling what is hidden. The sky maps are used again at the end to
 * darken the ground, so they must be built before shadeGround runs.
 */
import { clamp, smoothstep } from '../random';
import { FORESHORTEN, SHADOW, SUN } from '../view';
import { Material, type Mesh, type Point, VERTEX } from './Mesh';
import { raster } from './raster';
import { CONTACT_CELL, NO_SHADOW, SHADOW_CELL, type Sprite } from './Sprite';
import { lookAt, surface } from './surface';

/**
 * Samples along one side of a pixel, so cover moves in steps of one ninth.
 */
const SAMPLES = 3;
const SKY_DIRECTIONS = 36;
/** Depth maps of the sky are at most this many cells across; a small thing gets one cell per two units. */
const SKY_CELLS = 230;
/**
 * The same limit on cells for a window, where one map has to span a wide piece of ground in finer
 * detail.
 */
const PATCH_CELLS = 640;

/**
 * A picture of the mesh from one direction that keeps just the depth, so that a point can be
 * tested for something in front of it. Cells without any triangle hold -Infinity. left, top and
 * cell are in mesh units.
 */
interface DepthMap {
  /** Rows of the projection: right, down, and towards the light. */
  right: Point;
  down: Point;
  toward: Point;
  left: number;
  top: number;
  cell: number;
  width: number;
  height: number;
  depth: Float32Array;
}

/**
 * Equal steps in z give every direction the same area of the upper half sphere, and the turn
 * between neighbours spreads them round it. z runs from 0.5 / 36 = 0.014 to 35.5 / 36 = 0.986, so
 * no direction lies on or below the horizon, and shadeGround can divide by the sum of these
 * heights.
 */
const skyDirections: Point[] = Array.from({ length: SKY_DIRECTIONS }, (_, i) => {
  const z = (i + 0.5) / SKY_DIRECTIONS;
  const angle = i * 2.399963;
  const radius = Math.sqrt(1 - z * z);
  return [Math.cos(angle) * radius, Math.sin(angle) * radius, z];
});

/** A part of the picture plane, in pixels from the mesh's origin. */
export interface Window {
  /**
   * The pixel column of a point is its x minus left: with left at -100, the mesh's origin falls on
   * column 100.
   */
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * Draws a mesh as the map's eye sees it, with sun, sky light and the shades that it throws.
 * With a window it draws only that part, as a piece of ground that throws no shade of its own.
 */
export function bake(mesh: Mesh, window?: Window): Sprite {
  const data = Float32Array.from(mesh.vertices);
  const triangles = Uint32Array.from(mesh.triangles);
  const materials = Uint8Array.from(mesh.materials);
  // The numbers of a vertex are read by position: 0 to 2 the place, 3 to 5 the normal, 6 and 7 the
  // u and v of the face, 8 to 10 the paint. A change to this order in the mesh must be followed
  // here.
  const count = data.length / VERTEX;

  const px = new Float32Array(count);
  const py = new Float32Array(count);
  const pz = new Float32Array(count);
  // The mesh needs at least one vertex, since the sizes here and in depthMap come from such
  // bounds.
  let [minX, maxX, minY, maxY] = [Infinity, -Infinity, Infinity, -Infinity];
  for (let i = 0, at = 0; i < count; i++, at += VERTEX) {
    px[i] = data[at];
    // Going north and going up both move a point up the screen. Points on one row share the same y
    // + z, so the higher of them is also further south and nearer the eye; that is why plain
    // height serves as depth for raster.
    py[i] = -(data[at + 1] + data[at + 2]) * FORESHORTEN;
    pz[i] = data[at + 2];
    minX = Math.min(minX, px[i]);
    maxX = Math.max(maxX, px[i]);
    minY = Math.min(minY, py[i]);
    maxY = Math.max(maxY, py[i]);
  }
  // Leaves a free border of at least a pixel. With minX at -10.4 and maxX at 10.4 the origin is 11
  // + 1 = 12, the width 11 + 12 + 2 = 25, and the mesh covers 1.6 to 22.4.
  const originX = window ? -window.left : Math.ceil(-minX) + 1;
  const originY = window ? -window.top : Math.ceil(-minY) + 1;
  const width = window?.width ?? Math.ceil(maxX) + originX + 2;
  const height = window?.height ?? Math.ceil(maxY) + originY + 2;

  const fineWidth = width * SAMPLES;
  const fineHeight = height * SAMPLES;
  // Scales the points in place to the sample grid. minX and maxX keep their unscaled values, which
  // shadeGround needs later.
  for (let i = 0; i < count; i++) {
    px[i] = (px[i] + originX) * SAMPLES;
    py[i] = (py[i] + originY) * SAMPLES;
  }
  // -1 marks a sample that no triangle covers.
  const seen = new Int32Array(fineWidth * fineHeight).fill(-1);
  const nearest = new Float32Array(fineWidth * fineHeight).fill(-Infinity);
  raster(px, py, pz, triangles, fineWidth, fineHeight, nearest, seen);

  const sun = depthMap(data, triangles, [SUN.x, SUN.y, SUN.z], window ? 1800 : 900);
  const cells = window ? PATCH_CELLS : SKY_CELLS;
  // A patch of ground is flat: half the directions tell as much.
  const directions = window ? skyDirections.filter((_, i) => i % 2) : skyDirections;
  // Each map draws the whole mesh once more, so the time for the sky grows with directions times
  // triangles.
  const sky = directions.map((direction) => depthMap(data, triangles, direction, cells));

  const sprite = emptySprite(width, height, originX, originY);
  const at = new Float64Array(VERTEX);
  // Scratch space reused for every pixel; just the first found entries are valid. Nine samples can
  // hit at most nine different triangles.
  const groups = new Int32Array(SAMPLES * SAMPLES);
  const groupCount = new Int32Array(SAMPLES * SAMPLES);
  const groupX = new Float32Array(SAMPLES * SAMPLES);
  const groupY = new Float32Array(SAMPLES * SAMPLES);
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      let found = 0;
      for (let j = 0; j < SAMPLES; j++) {
        let fine = (row * SAMPLES + j) * fineWidth + column * SAMPLES;
        for (let i = 0; i < SAMPLES; i++, fine++) {
          const triangle = seen[fine];
          if (triangle < 0) continue;
          // Gathers the samples by triangle, so that the costly shading below runs once per
          // triangle and not once per sample.
          let g = 0;
          while (g < found && groups[g] !== triangle) g++;
          if (g === found) {
            groups[found++] = triangle;
            groupCount[g] = 0;
            groupX[g] = groupY[g] = 0;
          }
          groupCount[g]++;
          // Sums the sample centres, with the same half step that raster uses, to get the mean
          // point of the triangle's visible part.
          groupX[g] += column * SAMPLES + i + 0.5;
          groupY[g] += row * SAMPLES + j + 0.5;
        }
      }
      // An uncovered pixel keeps the zeros of its new buffers, so its cover is 0.
      if (!found) continue;
      let r = 0;
      let g = 0;
      let b = 0;
      let cover = 0;
      let lit = 0;
      let open = 0;
      let glow = 0;
      let nx = 0;
      let ny = 0;
      let rise = 0;
      let top = 0;
      for (let n = 0; n < found; n++) {
        const weight = groupCount[n];
        const t = groups[n] * 3;
        const i0 = triangles[t];
        const i1 = triangles[t + 1];
        const i2 = triangles[t + 2];
        const x = groupX[n] / weight;
        const y = groupY[n] / weight;
        // Shares of the three corners at this point.
        const area = (px[i1] - px[i0]) * (py[i2] - py[i0]) - (px[i2] - px[i0]) * (py[i1] - py[i0]);
        // Areas of part triangles over the whole; the sign cancels, so either winding works.
        // raster skips triangles without area, so none of them turns up here. The mean of points
        // inside a triangle is inside it too, which keeps the shares between 0 and 1 but for
        // rounding.
        const w1 = ((x - px[i0]) * (py[i2] - py[i0]) - (px[i2] - px[i0]) * (y - py[i0])) / area;
        const w2 = ((px[i1] - px[i0]) * (y - py[i0]) - (x - px[i0]) * (py[i1] - py[i0])) / area;
        const w0 = 1 - w1 - w2;
        const a0 = i0 * VERTEX;
        const a1 = i1 * VERTEX;
        const a2 = i2 * VERTEX;
        // Plain linear mixing is exact for places because the projection is parallel.
        for (let k = 0; k < VERTEX; k++) at[k] = data[a0 + k] * w0 + data[a1 + k] * w1 + data[a2 + k] * w2;
        const wx = at[0];
        const wy = at[1];
        const wz = at[2];
        let vx = at[3];
        let vy = at[4];
        let vz = at[5];
        const material = materials[groups[n]] as Material;
        const leaf = material === Material.leaf;
        // Sheets are seen from both sides; a leaf keeps the normal of its tree's shape.
        if (!leaf && vz < vy) {
          // vz - vy tells how far the normal turns to the eye, which looks north and down. This
          // has to come before lookAt, which takes vz as the measure of facing up.
          vx = -vx;
          vy = -vy;
          vz = -vz;
        }
        lookAt(material, at[6], at[7], wx, wy, wz, vz);
        // surface is overwritten by the next lookAt, so its values are used up within this round
        // of the loop.
        vx += surface.nx;
        vy += surface.ny;
        vz += surface.nz;
        // The fallback to 1 keeps a normal of length zero from dividing by zero.
        const length = 1 / (Math.hypot(vx, vy, vz) || 1);
        vx *= length;
        vy *= length;
        vz *= length;
        const facing = vx * SUN.x + vy * SUN.y + vz * SUN.z;
        // Leaves let light through and pass it round corners.
        const direct = leaf ? clamp((facing + 0.28) / 1.2) : Math.max(0, facing);
        const open1 = skyAt(sky, wx, wy, wz, vx, vy, vz, leaf);
        // Starts 1.5 units off the surface so that it doesn't shade itself. Leaves get a larger
        // bias, as neighbouring leaves would otherwise blacken one another. A face turned from the
        // sun skips the lookup.
        const sun1 =
          direct > 0 ? direct * sunAt(sun, wx + vx * 1.5, wy + vy * 1.5, wz + vz * 1.5, leaf ? 12 : 2) : 0;
        // Limits each triangle before mixing, so one very bright part can't outweigh the rest of
        // the pixel.
        r += Math.min(1, at[8] * surface.r) * weight;
        g += Math.min(1, at[9] * surface.g) * weight;
        b += Math.min(1, at[10] * surface.b) * weight;
        cover += weight;
        lit += sun1 * weight;
        // Squaring deepens the inside of a crown: 0.5 becomes 0.325, while 0.9 becomes 1.05 and is
        // clamped later.
        open += (leaf ? open1 * open1 * 1.3 : open1) * weight;
        glow += surface.glow * weight;
        nx += vx * weight;
        ny += (vy + vz) * FORESHORTEN * weight;
        // Takes the height of the triangle with the most samples, since a mean of a near and a far
        // surface would belong to neither. On a tie the first one found stays.
        if (weight > top) {
          top = weight;
          rise = wz * FORESHORTEN;
        }
      }
      const pixel = row * width + column;
      // Divides by the covered samples, not by nine, so edges don't darken; the fourth byte holds
      // the cover. The added 0.5 rounds, as the array cuts off fractions: a mean of 0.25 gives 0.5
      // * 255 + 0.5 = 128. Five samples of nine store a cover of 142.
      sprite.color[pixel * 4] = Math.sqrt(clamp(r / cover)) * 255 + 0.5;
      sprite.color[pixel * 4 + 1] = Math.sqrt(clamp(g / cover)) * 255 + 0.5;
      sprite.color[pixel * 4 + 2] = Math.sqrt(clamp(b / cover)) * 255 + 0.5;
      sprite.color[pixel * 4 + 3] = (cover / (SAMPLES * SAMPLES)) * 255 + 0.5;
      sprite.light[pixel * 4] = clamp(lit / cover) * 255 + 0.5;
      sprite.light[pixel * 4 + 1] = clamp(open / cover) * 255 + 0.5;
      sprite.light[pixel * 4 + 2] = clamp(glow / cover) * 255 + 0.5;
      sprite.normal[pixel * 2] = (nx / cover) * 127;
      sprite.normal[pixel * 2 + 1] = (ny / cover) * 127;
      sprite.rise[pixel] = Math.round(rise);
    }
  }
  // A window keeps the empty shadow and contact from emptySprite.
  if (window) return sprite;
  sprite.shadow = castShadow(data, triangles);
  sprite.contact = shadeGround(sky, minX, maxX, data);
  return sprite;
}

function emptySprite(width: number, height: number, originX: number, originY: number): Sprite {
  const size = width * height;
  const none = { width: 0, height: 0, left: 0, top: 0 };
  return {
    width,
    height,
    originX,
    originY,
    color: new Uint8Array(new SharedArrayBuffer(size * 4)),
    light: new Uint8Array(new SharedArrayBuffer(size * 4)),
    normal: new Int8Array(new SharedArrayBuffer(size * 2)),
    rise: new Int16Array(new SharedArrayBuffer(size * 2)),
    shadow: { ...none, reach: new Int16Array(0) },
    contact: { ...none, sky: new Uint8Array(0) },
  };
}

/** The thing as seen from a direction, as depths only. */
function depthMap(data: Float32Array, triangles: Uint32Array, toward: Point, cells: number): DepthMap {
  // right is level and square to the direction. Straight up has no level part, so the x axis
  // stands in. down then completes the frame: for [0, 0, 1] it is [0, -1, 0], south.
  const flat = Math.hypot(toward[0], toward[1]) || 1;
  const right: Point = flat > 0.001 ? [-toward[1] / flat, toward[0] / flat, 0] : [1, 0, 0];
  const down: Point = [
    right[1] * toward[2] - right[2] * toward[1],
    right[2] * toward[0] - right[0] * toward[2],
    right[0] * toward[1] - right[1] * toward[0],
  ];
  const count = data.length / VERTEX;
  const x = new Float32Array(count);
  const y = new Float32Array(count);
  const z = new Float32Array(count);
  let [left, last, top, bottom] = [Infinity, -Infinity, Infinity, -Infinity];
  for (let i = 0, at = 0; i < count; i++, at += VERTEX) {
    const [a, b, c] = [data[at], data[at + 1], data[at + 2]];
    x[i] = a * right[0] + b * right[1] + c * right[2];
    y[i] = a * down[0] + b * down[1] + c * down[2];
    z[i] = a * toward[0] + b * toward[1] + c * toward[2];
    left = Math.min(left, x[i]);
    last = Math.max(last, x[i]);
    top = Math.min(top, y[i]);
    bottom = Math.max(bottom, y[i]);
  }
  // A cell is never smaller than one unit. At 230 cells, a mesh 100 units wide gets cells of 1,
  // one 460 wide gets cells of 2.
  const cell = Math.max(1, (last - left) / cells, (bottom - top) / cells);
  left -= cell;
  top -= cell;
  const width = Math.ceil((last - left) / cell) + 2;
  const height = Math.ceil((bottom - top) / cell) + 2;
  for (let i = 0; i < count; i++) {
    x[i] = (x[i] - left) / cell;
    y[i] = (y[i] - top) / cell;
  }
  const depth = new Float32Array(width * height).fill(-Infinity);
  raster(x, y, z, triangles, width, height, depth);
  return { right, down, toward, left, top, cell, width, height, depth };
}

/** 1 where nothing stands between the point and the map's direction. */
function free(map: DepthMap, x: number, y: number, z: number, bias: number) {
  // Must match the projection in depthMap. The map holds the whole mesh, so nothing can hide a
  // point that falls outside it.
  const column = Math.floor((x * map.right[0] + y * map.right[1] + z * map.right[2] - map.left) / map.cell);
  const row = Math.floor((x * map.down[0] + y * map.down[1] + z * map.down[2] - map.top) / map.cell);
  if (column < 0 || row < 0 || column >= map.width || row >= map.height) return 1;
  // The stored depth belongs to the cell's centre, not to this point. Without the bias, slanting
  // surfaces would hide themselves in stripes.
  const here = x * map.toward[0] + y * map.toward[1] + z * map.toward[2];
  return map.depth[row * map.width + column] > here + bias ? 0 : 1;
}

/**
 * Averages four lookups around the point, which softens the shadow's edge into steps of a quarter.
 * The bias grows by a cell, as the lookups lie off the point itself.
 */
function sunAt(map: DepthMap, x: number, y: number, z: number, bias: number) {
  const step = Math.max(1, map.cell) * 0.8;
  const { right, down } = map;
  let sum = 0;
  for (let j = -1; j <= 1; j += 2) {
    for (let i = -1; i <= 1; i += 2) {
      const [a, b] = [i * step, j * step];
      sum += free(
        map,
        x + right[0] * a + down[0] * b,
        y + right[1] * a + down[1] * b,
        z + right[2] * a + down[2] * b,
        bias + map.cell,
      );
    }
  }
  return sum / 4;
}

/** The share of the sky that a surface sees, weighted by how directly it looks there. */
function skyAt(
  sky: DepthMap[],
  x: number,
  y: number,
  z: number,
  nx: number,
  ny: number,
  nz: number,
  leaf: boolean,
) {
  let open = 0;
  let all = 0;
  for (let i = 0; i < sky.length; i++) {
    const map = sky[i];
    const d = map.toward;
    let facing = d[0] * nx + d[1] * ny + d[2] * nz;
    // Lets leaves gather light from behind too: a facing of -0.2 becomes 0.4.
    if (leaf) facing = facing * 0.5 + 0.5;
    // The half of the sphere below the ground gives no sky, but counts in the whole.
    all += Math.abs(facing);
    // Skipped after the sum above, so directions behind the surface still count. Level ground can
    // reach 1, an upright wall just about half.
    if (facing <= 0) continue;
    // Steps off the surface by more than a cell, so the lookup doesn't strike the face it starts
    // from.
    const off = map.cell * 1.2 + 1;
    open += facing * free(map, x + nx * off, y + ny * off, z + nz * off, map.cell * (leaf ? 2.5 : 1.2));
  }
  return all ? open / all : 1;
}

/**
 * Slides every vertex along the shadow's direction down to the ground plane. Points on one ray of
 * the sun then share a cell, and raster keeps the highest of them.
 */
function castShadow(data: Float32Array, triangles: Uint32Array) {
  const count = data.length / VERTEX;
  const x = new Float32Array(count);
  const y = new Float32Array(count);
  const z = new Float32Array(count);
  let [left, right, top, bottom] = [Infinity, -Infinity, Infinity, -Infinity];
  for (let i = 0, at = 0; i < count; i++, at += VERTEX) {
    // Height comes first because both ground coordinates are shifted by it.
    z[i] = data[at + 2] * FORESHORTEN;
    x[i] = (data[at] + z[i] * SHADOW.x) / SHADOW_CELL;
    y[i] = (-data[at + 1] * FORESHORTEN + z[i] * SHADOW.y) / SHADOW_CELL;
    left = Math.min(left, x[i]);
    right = Math.max(right, x[i]);
    top = Math.min(top, y[i]);
    bottom = Math.max(bottom, y[i]);
  }
  // Whole cells, so that left and top can be stored as cell offsets from the origin.
  left = Math.floor(left);
  top = Math.floor(top);
  const width = Math.ceil(right) - left + 1;
  const height = Math.ceil(bottom) - top + 1;
  for (let i = 0; i < count; i++) {
    x[i] -= left;
    y[i] -= top;
  }
  const depth = new Float32Array(width * height).fill(-Infinity);
  raster(x, y, z, triangles, width, height, depth);
  const reach = new Int16Array(new SharedArrayBuffer(width * height * 2));
  // Empty cells and parts at or below the ground throw nothing. A depth of 0.3 is stored as 0,
  // which still differs from NO_SHADOW.
  for (let i = 0; i < reach.length; i++) reach[i] = depth[i] > 0 ? Math.round(depth[i]) : NO_SHADOW;
  return { width, height, left, top, reach };
}

/** How the thing darkens the ground around its foot. */
function shadeGround(sky: DepthMap[], minX: number, maxX: number, data: Float32Array) {
  let [north, south, tall] = [-Infinity, Infinity, 0];
  for (let at = 0; at < data.length; at += VERTEX) {
    north = Math.max(north, data[at + 1]);
    south = Math.min(south, data[at + 1]);
    tall = Math.max(tall, data[at + 2]);
  }
  // The shade reaches further for taller things: 80 units for a height of 100, and no more than
  // 220 from a height of 275 on.
  const margin = Math.min(220, tall * 0.8);
  const left = Math.floor((minX - margin) / CONTACT_CELL);
  // North is up the screen, so the northern end gives the first row and the southern end the last.
  const top = Math.floor((-(north + margin) * FORESHORTEN) / CONTACT_CELL);
  const width = Math.ceil((maxX + margin) / CONTACT_CELL) - left + 1;
  const height = Math.ceil((-(south - margin) * FORESHORTEN) / CONTACT_CELL) - top + 1;
  const cells = new Uint8Array(new SharedArrayBuffer(width * height));
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const x = (column + left) * CONTACT_CELL;
      // Undoes the foreshortening to get back from a map row to a place on the ground.
      const y = (-(row + top) * CONTACT_CELL) / FORESHORTEN;
      let open = 0;
      let all = 0;
      // Weights each direction by its height, as level ground sees it. The test point lies one
      // unit above the ground.
      for (const map of sky) {
        all += map.toward[2];
        open += map.toward[2] * free(map, x, y, 1, map.cell);
      }
      // Fade to untouched ground at the rim, so that no edge shows.
      const rim = Math.min(column, row, width - 1 - column, height - 1 - row);
      // Rim cells get no shade and store 255; from the fourth cell inwards the shade is full.
      const shade = (1 - open / all) * smoothstep(0, 4, rim);
      cells[row * width + column] = (1 - shade) * 255 + 0.5;
    }
  }
  return { width, height, left, top, sky: cells };
}
