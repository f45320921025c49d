import type { Patch } from './Atlas';
import { MARGIN, Paint } from './Paint';
import { Shade } from './Shade';
import type { Shell } from './Shell';
import { add, clamp, cross, normalize, scale, smooth, sub, type Vec } from './vec';

// Nothing lights the characters while they are drawn, so their texture holds light and shade.
// The light falls from above and a little from the front: right from wherever the figure is seen.
const SUN: Vec = normalize([0.08, -0.34, 0.93]);
/** From where the highlights are seen: the game looks down at 45 degrees. */
const EYE: Vec = normalize([0.15, -0.75, 0.7]);

/** Unit vectors towards the light, towards who looks, and between the two. */
export class Light {
  readonly half: Vec;

  constructor(
    readonly sun: Vec,
    readonly eye: Vec,
  ) {
    this.half = normalize(add(sun, eye));
  }
}

const daylight = new Light(SUN, EYE);

/**
 * Paints every patch and lights it; the result is RGBA, `size` by `size`.
 * `ground` is how far below the origin the ground lies, for things that are held in a hand.
 */
export function bake(patches: Patch[], corners: Float32Array, size: number, ground = 0, light = daylight) {
  const shade = new Shade(corners, light.sun);
  const pixels = new Uint8ClampedArray(size * size * 4);
  for (let i = 3; i < pixels.length; i += 4) pixels[i] = 255;
  for (const patch of patches) bakePatch(patch, shade, pixels, size, { ground, light });
  return pixels;
}

/** What the light needs to know of a surface, every few pixels. */
const FIELDS = 14;

function survey(shell: Shell, columns: number, rows: number, shade: Shade) {
  const samples = new Float32Array((columns + 1) * (rows + 1) * FIELDS);
  for (let j = 0; j <= rows; j++) {
    for (let i = 0; i <= columns; i++) {
      // Poles have no direction around them, so look just beside them.
      const [u, v] = [clamp(i / columns, 0.001, 0.999), clamp(j / rows, 0.012, 0.988)];
      const point = shell.at(u, v);
      const around = sub(shell.at(Math.min(u + 0.01, 1), v), shell.at(Math.max(u - 0.01, 0), v));
      const along = sub(shell.at(u, Math.min(v + 0.01, 1)), shell.at(u, Math.max(v - 0.01, 0)));
      const normal = normalize(cross(along, around));
      const above = add(point, scale(normal, 1.4));
      // What clothes cover in the bind pose shows when the figure moves, so nothing is quite black.
      const { lit = 0.3 } = shell;
      const sky = lit + (1 - lit) * shade.sky(above, normal);
      const sun = lit + (1 - lit) * shade.sun(above);
      const at = (j * (columns + 1) + i) * FIELDS;
      samples.set([...point, ...normal, ...normalize(around), ...normalize(along), sky, sun], at);
    }
  }
  return samples;
}

function bakePatch(
  patch: Patch,
  shade: Shade,
  pixels: Uint8ClampedArray,
  size: number,
  { ground, light }: { ground: number; light: Light },
) {
  const { shell, pixelWidth, pixelHeight } = patch;
  const paint = new Paint(patch.width, patch.height, pixelWidth, pixelHeight);
  shell.paint(paint);
  const [w, h] = [pixelWidth + 2 * MARGIN, pixelHeight + 2 * MARGIN];
  const color = paint.color.getImageData(0, 0, w, h).data;
  const matter = paint.matter.getImageData(0, 0, w, h).data;
  const [perX, perY] = [patch.width / pixelWidth, patch.height / pixelHeight];
  const heights = soften(reliefOf(paint, w, h, perX, perY), w, h);

  const columns = clamp(Math.round(pixelWidth / 5), 6, 48);
  const rows = clamp(Math.round(pixelHeight / 5), 6, 64);
  const samples = survey(shell, columns, rows, shade);
  const s = new Float32Array(FIELDS);
  const spot: Spot = {
    x: 0,
    y: 0,
    z: 0,
    sky: 0,
    sun: 0,
    height: 0,
    ridge: 0,
    metal: 0,
    gloss: 0,
    glow: 0,
    grain: 1,
  };

  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const u = clamp((x - MARGIN + 0.5) / pixelWidth);
      const v = clamp((y - MARGIN + 0.5) / pixelHeight);
      look(samples, columns, rows, u, v, s);
      const at = y * w + x;
      const left = heights[at - (x > 0 ? 1 : 0)]!;
      const right = heights[at + (x < w - 1 ? 1 : 0)]!;
      const above = heights[at - (y > 0 ? w : 0)]!;
      const below = heights[at + (y < h - 1 ? w : 0)]!;
      const [du, dv] = [(right - left) / (2 * perX), (below - above) / (2 * perY)];
      const nx = s[3]! - du * s[6]! - dv * s[9]!;
      const ny = s[4]! - du * s[7]! - dv * s[10]!;
      const nz = s[5]! - du * s[8]! - dv * s[11]!;
      const unit = 1 / (Math.sqrt(nx * nx + ny * ny + nz * nz) || 1);
      // Positive on ridges, negative in grooves.
      const ridge = heights[at]! - (left + right + above + below) / 4;

      const from = at * 4;
      let grain = 1;
      for (const tint of paint.tints) grain *= tint((x - MARGIN) * perX, (y - MARGIN) * perY);
      spot.x = nx * unit;
      spot.y = ny * unit;
      spot.z = nz * unit;
      spot.sky = s[12]!;
      spot.sun = s[13]!;
      spot.height = s[2]! + ground;
      spot.ridge = clamp(ridge * 16, -1, 1);
      spot.metal = matter[from]! / 255;
      spot.gloss = matter[from + 1]! / 255;
      spot.glow = matter[from + 2]! / 255;
      spot.grain = grain;
      shine(light, pixels, ((patch.y - MARGIN + y) * size + patch.x - MARGIN + x) * 4, color, from, spot);
    }
  }
}

function reliefOf(paint: Paint, w: number, h: number, perX: number, perY: number) {
  const relief = paint.relief.getImageData(0, 0, w, h).data;
  const heights = new Float32Array(w * h);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      let height = (relief[(y * w + x) * 4]! - 128) / 127;
      for (const fold of paint.folds) height += fold((x - MARGIN) * perX, (y - MARGIN) * perY);
      heights[y * w + x] = height;
    }
  }
  return heights;
}

/** Rounds the edges of the drawn relief. */
function soften(heights: Float32Array, w: number, h: number) {
  const across = new Float32Array(heights.length);
  const result = new Float32Array(heights.length);
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const at = y * w + x;
      const left = heights[x ? at - 1 : at]!;
      const right = heights[x < w - 1 ? at + 1 : at]!;
      across[at] = (left + 2 * heights[at]! + right) / 4;
    }
  }
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      const at = y * w + x;
      const above = across[y ? at - w : at]!;
      const below = across[y < h - 1 ? at + w : at]!;
      result[at] = (above + 2 * across[at]! + below) / 4;
    }
  }
  return result;
}

function look(samples: Float32Array, columns: number, rows: number, u: number, v: number, out: Float32Array) {
  const [x, y] = [u * columns, v * rows];
  const i = Math.min(Math.floor(x), columns - 1);
  const j = Math.min(Math.floor(y), rows - 1);
  const [fx, fy] = [x - i, y - j];
  const a = (j * (columns + 1) + i) * FIELDS;
  const b = a + (columns + 1) * FIELDS;
  for (let k = 0; k < FIELDS; k++) {
    const top = samples[a + k]! * (1 - fx) + samples[a + FIELDS + k]! * fx;
    const low = samples[b + k]! * (1 - fx) + samples[b + FIELDS + k]! * fx;
    out[k] = top * (1 - fy) + low * fy;
  }
}

interface Spot {
  /** The normal. */
  x: number;
  y: number;
  z: number;
  sky: number;
  sun: number;
  /** Above the ground. */
  height: number;
  ridge: number;
  metal: number;
  gloss: number;
  glow: number;
  grain: number;
}

/** What a polished surface mirrors: bright sky, a dark horizon, brownish ground. */
function mirrored(z: number) {
  return z > 0 ? 0.3 + 1.15 * smooth(0.05, 0.75, z) : 0.3 + 0.25 * smooth(0, -0.8, z);
}

/** Runs for every pixel, so it makes no objects. */
function shine(
  { sun: SUN, eye: EYE, half: HALF }: Light,
  out: Uint8ClampedArray,
  to: number,
  color: Uint8ClampedArray,
  from: number,
  spot: Spot,
) {
  const { x, y, z, sky, sun, ridge, metal, gloss, glow } = spot;
  const open = sky ** 1.25;
  const dome = 0.3 + 0.34 * (0.5 + 0.5 * z);
  const facing = Math.max((x * SUN[0] + y * SUN[1] + z * SUN[2]) * 0.85 + 0.15, 0);
  const beam = (0.25 + 0.75 * sun) * facing * 0.7;
  let power = dome * open + beam * (0.4 + 0.6 * open);

  if (metal) {
    const eye = x * EYE[0] + y * EYE[1] + z * EYE[2];
    const polished = mirrored(2 * eye * z - EYE[2]) * (0.45 + 0.55 * open);
    power = power * (1 - metal * 0.75) + polished * metal * 0.75;
  }
  let spark = 0;
  if (gloss) {
    const shine = Math.max(x * HALF[0] + y * HALF[1] + z * HALF[2], 0);
    spark = gloss * (0.5 * shine ** 28 + 0.14 * shine ** 6) * (0.35 + 0.65 * sun);
  }
  // Worn edges catch the light and grooves gather dirt.
  power *= 1 + ridge * (ridge > 0 ? 0.35 + metal * 0.5 : 0.75);
  power *= spot.grain;
  // The feet stay a little darker than the head, which draws the eye to the face.
  power *= 0.84 + 0.2 * smooth(0, 150, spot.height);

  // Shade is cool and keeps its colour; light is warm.
  const warm = clamp((power - 0.55) * 0.5, -0.16, 0.12);
  for (let k = 0; k < 3; k++) {
    const own = color[from + k]! / 255;
    const albedo = own ** 1.15;
    const tint = 1 + warm * (k === 0 ? 0.55 : k === 1 ? 0.1 : -0.75);
    const lit = albedo * power * tint * 1.12 + spark * (metal ? 0.4 + albedo : 0.55);
    const seen = lit < 0.8 ? lit : 0.8 + 0.2 * Math.tanh((lit - 0.8) / 0.2);
    out[to + k] = 255 * (seen * (1 - glow) + own * glow);
  }
  out[to + 3] = color[from + 3]!;
}
