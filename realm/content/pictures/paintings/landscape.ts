import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Ctx } from '../paint/board';
import { fbm, noise, random, ridged } from '../paint/noise';
import { rgb } from '../theme';

/** The light of a scene, from the top of the sky down to the mist. */
export interface Mood {
  zenith: string;
  sky: string;
  horizon: string;
  /** Mist between the mountains. */
  mist: string;
  /** Rock turned away from the light and towards it. */
  shade: string;
  light: string;
  moon: string;
}

export const moods = {
  moonrise: {
    zenith: '#07101f',
    sky: '#16324a',
    horizon: '#5f8791',
    mist: '#86a9ac',
    shade: '#0c1a28',
    light: '#a9b59a',
    moon: '#fff2cf',
  },
  dusk: {
    zenith: '#1b1530',
    sky: '#5a3346',
    horizon: '#d98a58',
    mist: '#d49a78',
    shade: '#21141f',
    light: '#e0a070',
    moon: '#ffe6b0',
  },
  jade: {
    zenith: '#08191a',
    sky: '#1d4845',
    horizon: '#7fae98',
    mist: '#a3c4ad',
    shade: '#0b2220',
    light: '#bccb9a',
    moon: '#f6ffe0',
  },
} satisfies Record<string, Mood>;

export interface Scene {
  mood?: Mood;
  seed?: number;
  /** The moon's place and size as parts of the picture's height; x is counted from the left. */
  moon?: { x: number; y: number; r: number };
  /** Darkens the whole for pictures that lie behind texts, 0 to 1. */
  dim?: number;
  /** How many peaks, and where the lowest ones stand. */
  peaks?: number;
  /** Peaks with a level head in a chosen place, to stand something on. */
  stands?: { x: number; top: number; width: number; near: number }[];
  floor?: number;
}

interface Peak {
  x: number;
  top: number;
  width: number;
  /** 0 far, 1 near. */
  near: number;
  seed: number;
  lean: number;
  level?: boolean;
}

const step = (from: number, to: number, value: number) => {
  const t = Math.min(Math.max((value - from) / (to - from), 0), 1);
  return t * t * (3 - 2 * t);
};

/** Paints peaks that rise out of mist under a moon, in the manner of ink wash with light in it. */
export function mountains(w: number, h: number, scene: Scene = {}): Canvas {
  const { mood = moods.moonrise, seed = 1, peaks: count = 34, floor = 0.86, dim = 0 } = scene;
  const aspect = w / h;
  const moon = scene.moon ?? { x: aspect * 0.64, y: 0.27, r: 0.1 };
  const next = random(seed * 7919 + 13);
  const tones = {
    zenith: rgb(mood.zenith),
    sky: rgb(mood.sky),
    horizon: rgb(mood.horizon),
    mist: rgb(mood.mist),
    shade: rgb(mood.shade),
    light: rgb(mood.light),
    moon: rgb(mood.moon),
  };
  const buffer = new Float32Array(w * h * 3);

  // Sky, moon and the veils of cloud in front of it.
  for (let y = 0, p = 0; y < h; y++) {
    const v = y / h;
    const low = step(0, 0.42, v);
    const lower = step(0.3, 0.78, v);
    for (let x = 0; x < w; x++, p += 3) {
      const u = x / h;
      const dx = u - moon.x;
      const dy = v - moon.y;
      const d = Math.sqrt(dx * dx + dy * dy);
      const veil = fbm(u * 1.6 + seed, v * 7 + fbm(u * 2, v * 3, 2) * 1.6, 4);
      const cloud = step(0.48, 0.78, veil) * step(0.02, 0.2, v);
      const halo = Math.exp(-d * 3.4) * 0.62 + Math.exp(-d * 11) * 0.5;
      let disc = step(moon.r + 1.2 / h, moon.r - 1.2 / h, d);
      if (disc) disc *= (0.76 + 0.36 * fbm(dx * 13 + 7, dy * 13, 4)) * (1 - cloud * 0.42);
      for (let c = 0; c < 3; c++) {
        let value = tones.zenith[c] + (tones.sky[c] - tones.zenith[c]) * low;
        value += (tones.horizon[c] - value) * lower;
        value += (tones.horizon[c] - value) * cloud * 0.34;
        // Light adds up, it doesn't cover: the dark between the clouds stays clear.
        value += (tones.moon[c] / 255) * Math.min(halo * (0.5 + cloud * 0.6), 0.92) * (255 - value);
        buffer[p + c] = value + (tones.moon[c] * 0.95 - value) * disc;
      }
      // Stars, where the sky is dark.
      if (
        v < 0.5 &&
        d > moon.r * 2 &&
        noise(x * 0.73 + 91, y * 0.73) > 0.965 &&
        noise(x * 0.11, y * 0.11 + 40) > 0.5
      ) {
        const shine = (1 - v * 2) * 90;
        for (let c = 0; c < 3; c++) buffer[p + c] += shine;
      }
    }
  }

  const range: Peak[] = [];
  for (let i = 0; i < count; i++) {
    const near = i / (count - 1);
    let x = ((i * 0.618034 + next() * 0.2) % 1) * (aspect + 0.24) - 0.12;
    // The nearest rocks stand at the sides and leave the valley open.
    if (near > 0.62) {
      const t = x / aspect - 0.5;
      x = (0.5 + Math.sign(t) * (0.24 + Math.abs(t) * 0.6)) * aspect;
    }
    let top = floor - 0.52 + near * 0.4 + (next() - 0.5) * 0.3 * (1 - near * 0.4);
    // Peaks bow down before the moon, so that it stays in view.
    const covers = Math.exp(-Math.pow((x - moon.x) / 0.2, 2));
    top += covers * Math.max(moon.y + moon.r * 1.7 - top, 0);
    const width = 0.045 + near * 0.06 + next() * 0.05;
    range.push({ x, top, width, near, seed: next() * 200, lean: next() - 0.5 });
  }

  for (const stand of scene.stands ?? []) range.push({ ...stand, seed: stand.x * 50, lean: 0, level: true });
  range.sort((a, b) => a.near - b.near);

  const paint = (p: number, colour: ArrayLike<number>, alpha: number) => {
    for (let c = 0; c < 3; c++) buffer[p + c] += (colour[c] - buffer[p + c]) * alpha;
  };
  const rock = [0, 0, 0];
  const vapour = [0, 0, 0];
  /** A bank of mist at a level of the picture, its billows lit from the moon's side. */
  const breathe = (level: number, depth: number, near: number, index: number) => {
    const from = Math.max(Math.floor((level - depth * 2) * h), 0);
    const to = Math.min((level + depth * 2.6) * h, h);
    for (let y = from; y < to; y++) {
      const v = y / h;
      const away = (v - level) / depth;
      const band = Math.exp(-away * away * (away < 0 ? 1 : 0.34));
      for (let x = 0; x < w; x++) {
        const u = x / h;
        const warp = fbm(u * 2.4 + index, v * 5 + index, 2) * 1.3;
        const wisp = fbm(u * 2.1 + index * 3 + warp, v * 8 + warp, 4);
        const alpha = band * step(0.3, 0.64, wisp) * 0.8;
        if (alpha < 0.004) continue;
        const side = Math.min(Math.max((moon.x - u) * 3, -1), 1) * 0.05;
        const relief = wisp - fbm(u * 2.1 + index * 3 + warp + side * 2, v * 8 + warp - 0.22, 3);
        const glow = 0.56 + Math.exp(-Math.abs(u - moon.x) * 1.3) * 0.4 + relief * 1.4 - near * 0.06;
        for (let c = 0; c < 3; c++)
          vapour[c] = Math.min(tones.mist[c] * glow + tones.moon[c] * Math.max(glow - 0.75, 0) * 0.5, 250);
        paint((y * w + x) * 3, vapour, alpha);
      }
    }
  };
  range.forEach((peak, index) => {
    const { near } = peak;
    const reach = peak.width * 2.6;
    const from = Math.max(Math.floor((peak.x - reach) * h), 0);
    const to = Math.min(Math.ceil((peak.x + reach) * h), w);
    const length = 0.34 + near * 0.2;
    const side = moon.x > peak.x ? 1 : -1;
    const haze = Math.pow(1 - near, 1.3) * 0.8 + 0.04;
    const detail = 5 + near * 4;
    let before = 0;
    for (let x = from; x < to; x++) {
      const u = x / h;
      const t = (u - peak.x) / peak.width;
      const a = Math.abs(t + peak.lean * 0.4);
      // Steep flanks and a rounded head; trees make the outline shaggy.
      const flank = Math.pow(a, 2.1) * 0.15 + Math.pow(a, 5) * 0.03;
      const crags = (fbm(u * 22 + peak.seed, peak.seed, 4) - 0.5) * 0.075 * (0.6 + a);
      const spike = noise(u * 210 + peak.seed, 3);
      const trees =
        (spike * spike * 0.016 + noise(u * 70, peak.seed) * 0.007) * (0.3 + near) * (a < 1 ? 1 : 1 / a);
      const calm = peak.level ? step(0.2, 0.6, a) : 1;
      const top = peak.top + flank + (crags - trees) * calm;
      // On a steep flank a pixel's share of rock changes sideways, not downwards.
      const steep = 1 / Math.hypot(1, (top - (before || top)) * h);
      before = top;
      const start = Math.max(Math.floor(top * h), 0);
      const end = Math.min(Math.ceil((top + length) * h), h);
      for (let y = start; y < end; y++) {
        const v = y / h;
        const depth = v - top;
        const edge = Math.min(depth * h * steep + 0.5, 1);
        if (edge <= 0) continue;
        const drift = fbm(u * 3.2 + peak.seed, v * 9 + index, 2);
        const foot =
          1 - step(length * 0.34, length * (0.7 + drift * 0.3), depth + (drift - 0.5) * length * 0.5);
        if (foot <= 0.003) continue;
        // Clefts run down the rock; their walls catch or lose the light.
        const bend = noise(u * 9 + peak.seed, v * 5) * 1.1;
        const cu = u * detail * 3.4 + bend + peak.seed;
        const cv = v * detail * 0.9 + peak.seed;
        const cleft = ridged(cu, cv, 3);
        const wall = cleft - ridged(cu + 0.16 * side, cv - 0.07, 3);
        const strokes = ridged(u * 74 + bend * 3, v * 11 + peak.seed, 2);
        let lit = 0.42 + t * side * 0.2 + wall * 1.25 + (cleft - 0.5) * 0.35;
        lit += (1 - Math.min(depth / (length * 0.5), 1)) * 0.16 - step(0.56, 0.86, strokes) * 0.22;
        lit += step(0.3, 1.1, t * side) * 0.34;
        const bush = fbm(u * 120 + peak.seed, v * 84, 3) + (0.5 - wall * 2 - cleft * 0.5) * 0.35;
        lit -= step(0.46, 0.8, bush) * 0.26 * (0.3 + near);
        // Fine hatching, as a dry brush leaves it.
        const hatch = ridged(u * 150 + bend * 5, v * 34 + wall * 2, 2);
        lit += (hatch - 0.42) * 0.5 * near;
        lit = Math.min(Math.max(lit, 0) * 0.9 + 0.08, 1.15);
        const glow = Math.exp(-Math.hypot(u - moon.x, v - moon.y) * 2.1) * 0.3;
        for (let c = 0; c < 3; c++) {
          let value =
            tones.shade[c] + (tones.light[c] - tones.shade[c]) * lit * (0.34 + glow + (1 - near) * 0.2);
          value += (tones.horizon[c] * 0.9 - value) * haze;
          rock[c] = value + (tones.mist[c] - value) * step(0.1, 0.95, depth / length) * 0.55;
        }
        paint((y * w + x) * 3, rock, edge * foot);
      }
    }
    // After every few peaks a breath of mist lies down in front of them.
    if (index % 4 === 3) breathe(floor - 0.3 + near * 0.36, 0.1 + near * 0.03, near, index);
  });

  const sheet = createCanvas(w, h);
  const g = sheet.getContext('2d');
  const image = g.createImageData(w, h);
  for (let y = 0, i = 0, p = 0; y < h; y++) {
    for (let x = 0; x < w; x++, i += 3, p += 4) {
      // Grain of the paper keeps the wide washes alive and hides their steps.
      const grain = (noise(x * 0.9, y * 0.9) - 0.5) * 5 + (fbm(x * 0.03, y * 0.03, 2) - 0.5) * 6;
      // Shadows lean to blue and lights to gold, as painters have it; a soft curve deepens the contrast.
      const bright = (buffer[i] * 0.3 + buffer[i + 1] * 0.59 + buffer[i + 2] * 0.11) / 255;
      const warm = bright - 0.42;
      const keep = (1 - dim) * (0.82 + 0.26 * step(0.05, 0.75, bright));
      image.data[p] = (buffer[i] * (1 + warm * 0.3) + grain) * keep;
      image.data[p + 1] = (buffer[i + 1] * (1 + warm * 0.02) + grain) * keep;
      image.data[p + 2] = (buffer[i + 2] * (1 - warm * 0.2) + grain) * keep;
      image.data[p + 3] = 255;
    }
  }
  g.putImageData(image, 0, 0);
  return sheet;
}

/** A landscape as the ground of a window's picture. */
export function landscape(g: Ctx, w: number, h: number, scene: Scene) {
  const choices = Object.values(moods);
  const mood = scene.mood ?? choices[(scene.seed ?? 0) % choices.length];
  g.drawImage(mountains(w, h, { peaks: 22, ...scene, mood }), 0, 0, w, h);
}
