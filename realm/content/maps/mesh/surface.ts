/*
 * Works out how a material alters the paint, the normal and the glow at one point of a surface.
 * lookAt builds a brightness and a warmth from layered noise in a branch per material, and turns
 * them into three colour factors at the end. Mossy rock, bark and roof tiles write their factors
 * themselves and return early. The result lies in the shared surface object, so a caller must read
 * it before the next call.
 */
import { fractal2, fractal3, noise2, noise3 } from '../noise';
import { clamp, hash, smoothstep } from '../random';
import { Material } from './Mesh';

/** What a material makes of one point of a surface. The one object is filled anew for every point. */
export const surface = {
  /** Factors on the paint's colour. */
  r: 1,
  g: 1,
  b: 1,
  /** Bends the normal. */
  nx: 0,
  ny: 0,
  nz: 0,
  /** Own light, as a share of the colour. */
  glow: 0,
};

/** Adds grain, stains, joints and wear. u and v run along the face, x, y, z through the whole thing. */
export function lookAt(
  material: Material,
  u: number,
  v: number,
  x: number,
  y: number,
  z: number,
  up: number,
) {
  const s = surface;
  // Clears what many materials never set, or the last point's bend and glow would leak into this
  // one. The colour factors need no reset, as every way out writes them.
  s.nx = s.ny = s.nz = s.glow = 0;
  let light = 1;
  let warm = 0;
  switch (material) {
    case Material.wood: {
      // Noise runs about 32 times slower along u than across v, which draws it out into long
      // fibres.
      const grain = noise2(u * 0.013 + 7, v * 0.42) * 0.5 + noise2(u * 0.05, v * 1.1 + 31) * 0.35;
      // The falling edges give 1 where the noise crosses zero and 0 from 0.06 on, which leaves
      // thin winding lines.
      const crack = smoothstep(0.06, 0, Math.abs(noise2(u * 0.008 + 90, v * 0.16)));
      light = 1 + grain * 0.42 - crack * 0.3 + noise2(x * 0.02 + y * 0.02, z * 0.02) * 0.16;
      warm = noise2(u * 0.02, v * 0.2 + 60) * 0.1;
      break;
    }
    case Material.plaster: {
      const blot = fractal3(x * 0.012, y * 0.012, z * 0.012, 4);
      const streak = noise2((x + y) * 0.16, z * 0.012) * smoothstep(-0.1, 0.5, blot);
      // Damp is strongest up to a height of 10 and fades above it: at 44 about 37 percent is left.
      const damp = Math.exp(-Math.max(0, z - 10) / 34) * (0.8 + blot);
      light = 1 + blot * 0.22 + streak * 0.1 - damp * 0.34 + noise2(u * 0.5, v * 0.5) * 0.035;
      warm = damp * 0.12 + blot * 0.06;
      break;
    }
    case Material.masonry: {
      const row = Math.floor(v / 23);
      // Shift and length depend on the course alone, so its stones fit together while upright
      // joints differ from course to course.
      const shift = hash(row, 3) * 50;
      const long = 40 + hash(row, 9) * 16;
      const column = Math.floor((u + shift) / long);
      const fu = (u + shift) / long - column;
      const fv = v / 23 - row;
      // Distance in units to the nearer end of the stone: fu = 0.9 on a stone 50 long gives 5.
      const du = Math.min(fu, 1 - fu) * long;
      const dv = Math.min(fv, 1 - fv) * 23;
      const round = noise2(u * 0.2, v * 0.2) * 1.2;
      // Full joint within 0.8 units of the edge, none beyond 2.6. The noise makes the outline
      // uneven, and edge is the worn band just inside it.
      const joint = smoothstep(2.6, 0.8, Math.min(du, dv) + round);
      const edge = smoothstep(6, 2, Math.min(du, dv) + round) * (1 - joint);
      const lit = fv > 0.5 || fu < 0.2 ? 1 : -1;
      const tone = hash(column, row, 5);
      light = (0.82 + tone * 0.34) * (1 + edge * lit * 0.2) * (1 - joint * 0.58);
      light *= 1 + fractal2(u * 0.05 + tone * 90, v * 0.05, 3) * 0.34 + noise2(u * 0.6, v * 0.6) * 0.05;
      // Darkens the foot of the wall: a factor of 0.75 at the ground, about 0.91 at a height of
      // 22.
      light *= 1 - Math.exp(-Math.max(0, z) / 22) * 0.25;
      warm = (hash(column, row, 8) - 0.5) * 0.12;
      break;
    }
    case Material.stone: {
      const blot = fractal3(x * 0.03, y * 0.03, z * 0.03, 4);
      light = 1 + blot * 0.42 + noise3(x * 0.33 + z * 0.21, y * 0.4 + x * 0.1, z * 0.33 - x * 0.21) * 0.08;
      warm = noise3(x * 0.01, y * 0.01, z * 0.01 + 9) * 0.07;
      s.nx = noise3(x * 0.12, y * 0.12, z * 0.12) * 0.2;
      s.nz = noise3(x * 0.12 + 50, y * 0.12, z * 0.12) * 0.2;
      break;
    }
    case Material.rock:
    case Material.mossrock: {
      const a = 0.018;
      const big = fractal3(x * a, y * a, z * a * 1.6, 4);
      const fine = noise3(x * 0.19, y * 0.19, z * 0.25);
      const chip = noise3(x * 0.5 + 3, y * 0.5, z * 0.5);
      light = 1 + big * 0.4 + fine * 0.13 + noise3(x * 0.55, y * 0.55, z * 0.55) * 0.09;
      // Bands follow height, but the coarse noise shifts them by up to its value times 26, so the
      // layers wave.
      const band = noise2((z + big * 26) * 0.07, 3.7);
      light *= (1 + band * 0.1) * (1 + chip * 0.08);
      warm = noise3(x * 0.009, y * 0.009 + 7, z * 0.009) * 0.16 + band * 0.04;
      const b = 0.075;
      s.nx = noise3(x * b, y * b, z * b) * 0.16 + fine * 0.24 + chip * 0.12;
      s.ny = noise3(x * b + 33, y * b, z * b) * 0.16;
      s.nz = noise3(x * b, y * b + 71, z * b) * 0.16 + fine * 0.16;
      if (material === Material.mossrock) {
        // Moss gathers where the surface faces up. With the noise at zero, up = 1 gives about 0.87
        // and an upright face gives none.
        const moss = smoothstep(0.55, 1.05, up + big * 1.5 + fine * 0.16) * 0.9;
        const tuft = 0.75 + noise3(x * 0.3, y * 0.3, z * 0.3) * 0.45;
        // Blends from rock to a green of its own, which light and warm can't express; hence the
        // early return.
        s.r = light * (1 + warm) * (1 - moss) + moss * 0.42 * tuft;
        s.g = light * (1 - moss) + moss * 0.6 * tuft;
        s.b = light * (1 - warm) * (1 - moss) + moss * 0.2 * tuft;
        return;
      }
      break;
    }
    case Material.bark: {
      const ridge = noise2(u * 0.022, v * 0.34) + noise2(u * 0.07 + 8, v * 0.8) * 0.5;
      light = 1 + ridge * 0.5 + noise3(x * 0.05, y * 0.05, z * 0.02) * 0.2;
      // Moss thins out up the trunk: 100 units of height take 0.12 off the noise.
      const moss = smoothstep(0.1, 0.6, noise3(x * 0.02, y * 0.02, z * 0.012) - z * 0.0012 + 0.1) * 0.5;
      s.r = light * (1 - moss * 0.4);
      s.g = light * (1 + moss * 0.25);
      s.b = light * (1 - moss * 0.5);
      return;
    }
    case Material.leaf:
      light = 1 + noise2(x * 0.4 + z * 0.2, y * 0.4 + z * 0.3) * 0.12;
      break;
    case Material.cloth:
      light = 1 + noise2(u * 0.9, v * 0.9) * 0.06 + fractal3(x * 0.022, y * 0.022, z * 0.03, 3) * 0.46;
      warm = fractal3(x * 0.01, y * 0.01 + 9, z * 0.01, 2) * 0.16;
      break;
    case Material.thatch: {
      // Here the slow direction is v, so the straws run along v, unlike the grain of wood.
      const straw = noise2(u * 0.55, v * 0.035) + noise2(u * 1.3, v * 0.09) * 0.6;
      light = 1 + straw * 0.42 + fractal2(u * 0.02, v * 0.02, 2) * 0.3;
      warm = straw * 0.08;
      break;
    }
    case Material.rooftile: {
      // One unit of u is a ridge of tiles, one of v a course.
      const fu = u - Math.floor(u);
      const fv = v - Math.floor(v);
      // The small offset hands the last 0.02 of a course to the next tile's tone: v = 4.99 counts
      // as course 5.
      const tone = hash(Math.floor(u), Math.floor(v + 0.02), 4);
      const blot = fractal2(x * 0.012, y * 0.012, 3);
      light = 0.8 + tone * 0.36 + blot * 0.3 + noise3(x * 0.3, y * 0.3, z * 0.3) * 0.12;
      // The lower lip of each tile catches light and throws a line of shade on the next.
      light *=
        1 +
        smoothstep(0.6, 0.86, fv) * 0.16 -
        smoothstep(0.9, 0.96, fv) * 0.5 -
        smoothstep(0.12, 0, fv) * 0.3;
      // Rounds each ridge: 0.72 in the furrows, 1.14 along the crest.
      light *= 0.72 + 0.42 * Math.sin(fu * Math.PI);
      warm = (tone - 0.5) * 0.12;
      const moss = smoothstep(0.16, 0.5, blot + fine2(x, y) * 0.2) * 0.35;
      s.r = light * (1 + warm) * (1 - moss * 0.25);
      s.g = light * (1 + moss * 0.1);
      s.b = light * (1 - warm) * (1 - moss * 0.45);
      return;
    }
    case Material.metal:
      light = 1 + fractal3(x * 0.08, y * 0.08, z * 0.08, 3) * 0.5;
      break;
    case Material.glow:
      s.glow = 1;
      break;
    case Material.paper:
      s.glow = 0.16;
      light = 1 + noise2(x * 0.05, z * 0.05) * 0.1;
      break;
    case Material.crystal: {
      const inner = noise3(x * 0.05, y * 0.05, z * 0.04);
      light = 0.9 + Math.abs(inner) * 0.9;
      // Bright veins also glow more: inner = 0 gives 0.34, inner = 0.5 gives 0.59.
      s.glow = clamp(0.34 + inner * 0.5);
      s.nx = inner * 0.3;
      break;
    }
  }
  // Strong dark noise could take the factor to zero or below, so a little light is kept. Warmth
  // then moves red and blue apart: light 1 and warm 0.1 give 1.1, 1 and 0.9.
  light = Math.max(0.05, light);
  s.r = light * (1 + warm);
  s.g = light;
  s.b = light * (1 - warm);
}

/**
 * A constant, unlike the hoisted lookAt above, so lookAt can't draw roof tiles until this line has
 * run.
 */
const fine2 = (x: number, y: number) => noise2(x * 0.12, y * 0.12);
