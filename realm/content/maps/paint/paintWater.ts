import { noise2 } from '../noise';
import { clamp, smoothstep } from '../random';
import { planCell } from './lightPicture';
import type { Mood } from './Mood';
import type { ShadowMap } from './paintThings';
import { Kind, type Picture } from './Picture';
import type { Plan } from './Plan';

/** Water mirrors what stands up to this many rows above it; a picture must know that much land above its top. */
export const MIRROR_REACH = 360;

const CRUST = [0.1, 0.022, 0.014];

/** Turns lit river beds into water: depth, mirrored banks and trees, ripples and foam. */
export function paintWater(picture: Picture, plan: Plan, shadows: ShadowMap, lit: Float32Array, mood: Mood) {
  const { width, height, left, top, kind, z } = picture;
  if (!kind.includes(Kind.water)) return;
  const source = new Int32Array(height);
  const dry = lit.slice();
  for (let column = 0; column < width; column++) {
    mirror(picture, column, source);
    for (let row = 0; row < height; row++) {
      const at = row * width + column;
      const x = left + column;
      if (kind[at] !== Kind.water) continue;
      const y = top + row + z[at];
      const depth = picture.wet[at];
      const ripple = noise2(x / 34 + y / 60, y / 10) * 0.6 + noise2(x / 13 + 7, y / 4.6) * 0.4;
      const swell = noise2(x / 130, y / 46);
      const clear = Math.exp(-depth / 15);
      const cell = planCell(plan, x, y);
      const sun = shadows.sun(x, y, z[at], 3) * plan.open[cell];
      // Light gathers in a moving net on shallow ground.
      const net =
        Math.abs(noise2(x / 19 + ripple * 0.5, y / 13 + swell)) + Math.abs(noise2(x / 11 + 40, y / 8)) * 0.6;
      const caustic = 1 + smoothstep(0.3, 0.04, net) * 0.7 * sun;
      const body = 0.42 + 0.58 * sun;
      const sx = clamp(Math.round(column + ripple * 4), 0, width - 1);
      const sy = clamp(Math.round(row + swell * 3 + ripple * 5), 0, height - 1);
      const from = source[sy] >= 0 ? source[sy] * width + sx : -1;
      const near =
        from >= 0 && kind[from] !== Kind.water
          ? smoothstep(MIRROR_REACH, MIRROR_REACH * 0.55, sy - source[sy])
          : 0;
      // Water sees things from below: their upper sides stay hidden and dark.
      const under = near ? 1 - 0.75 * smoothstep(40, 80, picture.normalY[from]) : 1;
      const shine =
        clamp(0.17 + near * 0.2 + ripple * 0.1 + swell * 0.05, 0.03, 0.6) * smoothstep(0, 5, depth);
      const crest = smoothstep(0.5, 0.62, ripple) * smoothstep(0.75, 0.62, ripple);
      const spark = crest * (0.06 + sun * 0.16) + smoothstep(0.86, 0.98, ripple + swell * 0.3) * sun * 0.5;
      const rim = depth + noise2(x / 15, y / 9) * 3.4;
      const foam =
        smoothstep(4.4, 2.4, rim) * (0.4 + 0.6 * smoothstep(-0.1, 0.3, noise2(x / 7, y / 5))) * 0.34;
      const tint = 1 + swell * 0.16;
      if (mood.molten) {
        melt(lit, at * 3, x, y, depth, mood);
        continue;
      }
      for (let k = 0; k < 3; k++) {
        const bed = lit[at * 3 + k] * caustic;
        const deep = mood.water[k] * body * tint;
        const seen = mood.mirror[k] + ((near ? dry[from * 3 + k] * under : 0) - mood.mirror[k]) * near;
        const below = bed * clear * (0.62 + mood.water[k] * 2.4) + deep * (1 - clear);
        lit[at * 3 + k] =
          below * (1 - shine) +
          seen * shine +
          spark * mood.sun[k] * 0.5 +
          foam * (mood.sky[k] * 0.5 + mood.sun[k] * sun * 0.4);
      }
    }
  }
}

/** Molten rock: dark plates of crust, thinnest in the middle of the lake, with the heat showing in their clefts. */
function melt(lit: Float32Array, at: number, x: number, y: number, depth: number, mood: Mood) {
  const [u, v] = [x + noise2(x / 50, y / 36) * 26, y + noise2(x / 50 + 9, y / 36) * 18];
  const cleft = Math.min(
    Math.abs(noise2(u / 95, v / 62)),
    Math.abs(noise2(u / 60 + 31, v / 40)) + 0.03,
    Math.abs(noise2(u / 26 + 70, v / 18)) * 1.4 + 0.12,
  );
  const thick = 0.5 + noise2(x / 210 + 5, y / 150) * 0.9 + smoothstep(30, 6, depth) * 0.5;
  const crust = smoothstep(0.02, 0.2, cleft) * clamp(thick, 0.12, 1);
  const grain = 1 + noise2(x / 7, y / 5) * 0.35;
  const heat = 1.5 - smoothstep(0, 0.12, cleft) * 0.75;
  for (let k = 0; k < 3; k++) {
    const hot = mood.water[k] * heat + (k === 1 ? 0.16 * smoothstep(0.06, 0, cleft) : 0);
    lit[at + k] = hot * (1 - crust) + CRUST[k] * grain * crust;
  }
}

/** For each row of a column: the row whose picture the water there throws back, or -1. */
function mirror(picture: Picture, column: number, source: Int32Array) {
  const { width, height, kind, z } = picture;
  source.fill(-1);
  let level = 0;
  let water = false;
  let last = 0;
  for (let row = height - 1; row >= 0; row--) {
    const at = row * width + column;
    if (kind[at] === Kind.water) {
      level = z[at];
      water = true;
      continue;
    }
    if (!water || z[at] < level || z[at] - level > MIRROR_REACH / 2) continue;
    const to = Math.round(row + 2 * (z[at] - level));
    // Walking up the screen, the nearest thing in front of the eye's ray comes first and stays.
    // Slopes are mirrored stretched: close the gap to the row before.
    const [from, end] = Math.abs(to - last) < 7 ? [Math.min(to, last), Math.max(to, last)] : [to, to + 1];
    for (let r = Math.max(from, row + 1); r <= end && r < height; r++) if (source[r] < 0) source[r] = row;
    last = to;
  }
}
