import { fractal2, noise2 } from '../noise';
import { clamp, smoothstep } from '../random';
import { planCell } from './lightPicture';
import type { Mood } from './Mood';
import type { ShadowMap } from './paintThings';
import { Kind, type Picture } from './Picture';
import type { Plan } from './Plan';

/** Turns lit river beds into water: depth, mirrored banks and trees, ripples and foam. */
export function paintWater(picture: Picture, plan: Plan, shadows: ShadowMap, lit: Float32Array, mood: Mood) {
  const { width, height, left, top, kind, z } = picture;
  if (!kind.includes(Kind.water) && !kind.includes(Kind.fall)) return;
  const source = new Int32Array(height);
  const dry = lit.slice();
  for (let column = 0; column < width; column++) {
    mirror(picture, column, source);
    for (let row = 0; row < height; row++) {
      const at = row * width + column;
      const x = left + column;
      if (kind[at] === Kind.fall) {
        const strand = noise2(x / 5, z[at] / 70 + x / 400) * 0.5 + noise2(x / 2.2, z[at] / 34) * 0.3;
        const light = 0.75 + strand * 0.75;
        for (let k = 0; k < 3; k++) lit[at * 3 + k] *= Math.max(0.2, light);
        continue;
      }
      if (kind[at] !== Kind.water) continue;
      const y = top + row + z[at];
      const depth = picture.wet[at];
      const ripple = noise2(x / 26, y / 9 + x / 90) * 0.6 + noise2(x / 11 + 7, y / 4.2) * 0.4;
      const swell = noise2(x / 70, y / 30);
      const clear = Math.exp(-depth / 13);
      const sun = shadows.sun(x, y, z[at], 3) * plan.open[planCell(plan, x, y)];
      const caustic = 1 + smoothstep(0.12, 0, Math.abs(noise2(x / 17 + ripple * 0.3, y / 12))) * 0.5 * sun;
      const body = 0.34 + 0.66 * sun;
      // The flatter the mirrored ray, the more it shows; ripples tilt it.
      const shine = clamp(0.26 + ripple * 0.12 + swell * 0.07, 0.06, 0.6) * smoothstep(0, 6, depth);
      const sx = clamp(Math.round(column + ripple * 5), 0, width - 1);
      const sy = clamp(Math.round(row + swell * 4 + ripple * 4), 0, height - 1);
      const from = source[sy] >= 0 ? source[sy] * width + sx : -1;
      const spark = smoothstep(0.62, 0.85, ripple + swell * 0.35) * sun * 0.35;
      const shore = plan.shore[planCell(plan, x, y)] + fractal2(x / 22, y / 16, 2) * 9;
      const foam = smoothstep(9, 3, depth) * smoothstep(0.05, 0.3, noise2(x / 9, y / 6 + shore / 7)) * 0.3;
      for (let k = 0; k < 3; k++) {
        const bed = lit[at * 3 + k] * caustic;
        const deep = mood.water[k] * body;
        const seen = from >= 0 && kind[from] !== Kind.water ? dry[from * 3 + k] : mood.mirror[k];
        const under = bed * clear * 0.86 + deep * (1 - clear);
        lit[at * 3 + k] =
          under * (1 - shine) + seen * shine + spark * mood.sun[k] * 0.5 + foam * (0.3 + sun * 0.7);
      }
    }
  }
}

/** For each row of a column: the row whose picture the water there throws back, or -1. */
function mirror(picture: Picture, column: number, source: Int32Array) {
  const { width, height, kind, z } = picture;
  source.fill(-1);
  let level = 0;
  let water = false;
  for (let row = height - 1; row >= 0; row--) {
    const at = row * width + column;
    if (kind[at] === Kind.water) {
      level = z[at];
      water = true;
      continue;
    }
    if (!water || z[at] < level) continue;
    const to = Math.round(row + 2 * (z[at] - level));
    // Walking up the screen, the nearest thing in front of the eye's ray comes first and stays.
    for (let r = to; r <= to + 1 && r < height; r++) if (r > row && source[r] < 0) source[r] = row;
  }
}
