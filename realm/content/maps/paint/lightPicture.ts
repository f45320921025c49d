/*
 * Works out the light on each pixel of a picture and multiplies it with the pixel's colour. Light
 * from lamps is gathered first in an array of its own, and beams add to that same array. The main
 * pass then joins it with sun, sky, bounce and glow, after shadows, roof and damp shores have had
 * their say. Pixels are looked up in the plan by their place on the ground, not on the screen. The
 * result is linear and may exceed 1.
 */
import type { Beam, Light } from '../layout/MapLayout';
import { rgb } from '../mesh/Mesh';
import { fractal2, noise2 } from '../noise';
import { clamp, smoothstep } from '../random';
import { FORESHORTEN } from '../view';
import type { Mood } from './Mood';
import type { ContactMap, ShadowMap } from './paintThings';
import { Kind, type Picture } from './Picture';
import { CELL, type Plan } from './Plan';

/**
 * Squaring brings colour bytes close to linear light: 128 becomes about 0.25.
 */
const square = Float32Array.from({ length: 256 }, (_, i) => (i / 255) ** 2);

/** Lights every pixel; answers linear colour, three numbers per pixel. */
export function lightPicture(
  picture: Picture,
  plan: Plan,
  shadows: ShadowMap,
  contact: ContactMap,
  lights: (Light & { plane: number })[],
  beams: Beam[],
  mood: Mood,
) {
  const { width, height, left, top } = picture;
  const lit = new Float32Array(width * height * 3);
  const { roof } = plan.terrain.layout;
  const glare = lampLight(picture, lights);
  // Must run after lampLight, which makes the array, and before the loop that reads it. Without a
  // roof, Infinity lets beams reach any height.
  for (const beam of beams) shineDown(picture, beam, glare, roof ?? Infinity);
  const [sunR, sunG, sunB] = mood.sun;
  const [skyR, skyG, skyB] = mood.sky;
  const [backR, backG, backB] = mood.bounce;
  for (let row = 0, at = 0; row < height; row++) {
    for (let column = 0; column < width; column++, at++) {
      const kind = picture.kind[at];
      const z = picture.z[at];
      const x = left + column;
      const y = top + row + z;
      let sun = picture.sun[at] / 255;
      let sky = picture.sky[at] / 255;
      const cell = planCell(plan, x, y);
      // Pixels without sun skip the shadow and cloud lookups.
      if (sun > 0) {
        // Things carry their own fine shades already; only what is well above them counts.
        sun *= shadows.sun(x, y, z, kind === Kind.thing ? 26 : 2.5);
        // Broad cloud shade keeps the sun between 0.78 and 1 of its strength.
        const cloud = fractal2(x / 900 + 5, y / 700, 2);
        sun *= 0.94 + clamp(cloud * 0.5, -0.16, 0.06);
      }
      const open = contact.at(x, y);
      if (kind === Kind.thing) {
        // Contact shade fades up a thing: its foot takes 55 % of it, and from about 72 pixels
        // above the ground none is left.
        const above = picture.z[at] - Math.max(0, plan.height[cell]);
        sky *= 1 - (1 - open) * clamp(0.55 - above / 130);
      } else sky *= open;
      // Under the ground, light is lost in the vault above and in the clefts below.
      let dim = 1;
      // Going up, plain ground keeps full light to about z = 50 and is black at about 470; things
      // fade later, and ground above the roof much sooner. In clefts, z = -110 leaves about 37 %.
      let vault = roof
        ? z < 0
          ? Math.exp(z / 110)
          : clamp(1.12 - z / (kind === Kind.ground && z > roof ? 100 : kind === Kind.thing ? 700 : 420))
        : 1;
      // The edge of the cave darkens twice: vault cuts sun, sky and bounce, while dim cuts the
      // colour itself and so lamps and glow too. Faces are left out.
      if (roof && z < roof && kind !== Kind.face) {
        const rim = smoothValue(plan, plan.open, x, y);
        vault *= 0.04 + 0.96 * rim;
        dim = 0.1 + 0.9 * rim;
      }
      sky *= vault;
      sun *= vault;
      const t = at * 3;
      const tone = plan.tone[cell];
      // The output doubles as scratch space: dye changes the colour in place, so it must be
      // written before and read back after, until the lit value replaces it.
      for (let k = 0; k < 3; k++) lit[t + k] = square[picture.color[t + k]];
      mood.dye?.(lit, t, tone);
      let [r, g, b] = [lit[t], lit[t + 1], lit[t + 2]];
      if (kind === Kind.ground || kind === Kind.water) {
        // Slow changes of tone keep wide ground from looking flat. At tone 1 red grows by about
        // 1.77, green by 1.32 and blue by 1.06; at -1 all darken, red the most.
        const light = 1 + tone * 0.32;
        r *= light * (1 + tone * 0.34);
        g *= light;
        b *= light * (1 - tone * 0.2);
        const shore = plan.shore[cell];
        // Shore is negative on land. The ground darkens from 1 at -22 to 0.58 at -4, with noise to
        // fray the line; the outer test spares that noise farther inland.
        if (shore > -26 && kind === Kind.ground) {
          const damp = 1 - 0.42 * smoothstep(-22, -4, shore + noise2(x / 14, y / 11) * 6);
          r *= damp;
          g *= damp;
          b *= damp;
        }
      }
      r *= dim;
      g *= dim;
      b *= dim;
      // Bounce keeps 35 % where no sky is seen, so shaded spots don't turn black.
      const back = (0.35 + sky * 0.65) * vault;
      const glow = (picture.glow[at] / 255) * mood.glow;
      // Lamps and glow come in without vault, so they still count where daylight is lost.
      lit[t] = r * (sunR * sun + skyR * sky + backR * back + glare[t] + glow);
      lit[t + 1] = g * (sunG * sun + skyG * sky + backG * back + glare[t + 1] + glow);
      lit[t + 2] = b * (sunB * sun + skyB * sky + backB * back + glare[t + 2] + glow);
    }
  }
  return lit;
}

/**
 * Blends the four cell corners around a point, so that the cells' steps don't show. Stopping at
 * columns - 2 and rows - 2 keeps the right and lower neighbours inside the array.
 */
function smoothValue(plan: Plan, values: Float32Array, x: number, y: number) {
  const fx = clamp((x - plan.left) / CELL, 0, plan.columns - 2);
  const fy = clamp((y - plan.top) / CELL, 0, plan.rows - 2);
  const at = (fy | 0) * plan.columns + (fx | 0);
  const u = fx - (fx | 0);
  const top = values[at] + (values[at + 1] - values[at]) * u;
  const below = at + plan.columns;
  const bottom = values[below] + (values[below + 1] - values[below]) * u;
  return top + (bottom - top) * (fy - (fy | 0));
}

/**
 * Takes one cell without blending: 10 pixels from the left is column 2. Height can push y outside
 * the plan, so places beyond it use the nearest edge cell.
 */
export function planCell(plan: Plan, x: number, y: number) {
  const column = clamp((x - plan.left) / CELL, 0, plan.columns - 1) | 0;
  const row = clamp((y - plan.top) / CELL, 0, plan.rows - 1) | 0;
  return row * plan.columns + column;
}

/** The light of lamps, fires and glowing things. */
function lampLight(picture: Picture, lights: (Light & { plane: number })[]) {
  const { width, height, left, top } = picture;
  const glare = new Float32Array(width * height * 3);
  for (const light of lights) {
    const [r, g, b] = rgb(light.color).map((part) => part * light.power);
    const [lx, ly] = light.at;
    const lz = light.z + light.plane;
    const reach = light.reach;
    // The box lies around the light's spot on the screen, which is lz above its y on the plan. A
    // light far outside gives an empty range.
    const first = Math.max(0, Math.floor(lx - reach - left));
    const last = Math.min(width, Math.ceil(lx + reach - left));
    const from = Math.max(0, Math.floor(ly - lz - reach - top));
    const to = Math.min(height, Math.ceil(ly - lz + reach - top));
    for (let row = from; row < to; row++) {
      for (let column = first; column < last; column++) {
        const at = row * width + column;
        const z = picture.z[at];
        const dx = lx - left - column;
        // True distances: depth and height are both foreshortened.
        const dy = (top + row + z - ly) / FORESHORTEN;
        const dz = (lz - z) / FORESHORTEN;
        const distance = Math.sqrt(dx * dx + dy * dy + dz * dz);
        // Past the reach, fade would turn negative and its square would brighten again.
        if (distance >= reach) continue;
        const fade = 1 - distance / reach;
        const nx = picture.normalX[at] / 127;
        const ny = picture.normalY[at] / 127;
        // Turns the direction to the light from plan axes to those of the screen, where the
        // normals live. The third part of the normal isn't stored and is rebuilt from the other
        // two; the max guards against rounding.
        const up = (dy + dz) * FORESHORTEN;
        const toward = Math.sqrt(Math.max(0, 1 - nx * nx - ny * ny)) * (dz - dy) * FORESHORTEN;
        const facing = (nx * dx + ny * up + toward) / (distance + 1);
        // Surfaces turned away keep 30 %. With reach 100 and distance 50, fade gives 0.25 and the
        // last factor about 0.71, so one facing the light gets about 0.17.
        const power = fade * fade * (0.3 + 0.7 * Math.max(0, facing)) * (60 / (60 + distance * 0.5));
        glare[at * 3] += r * power;
        glare[at * 3 + 1] += g * power;
        glare[at * 3 + 2] += b * power;
      }
    }
  }
  return glare;
}

/** A beam leans like this: so many pixels to the left and up the screen per pixel of height. */
export const BEAM_LEAN = 0.42;

/**
 * Adds the beam to glare in place and tests every pixel of the picture.
 */
function shineDown(picture: Picture, beam: Beam, glare: Float32Array, roof: number) {
  const { width, height, left, top } = picture;
  const color = rgb(beam.color).map((part) => part * beam.power);
  for (let row = 0, at = 0; row < height; row++) {
    for (let column = 0; column < width; column++, at++) {
      const z = picture.z[at];
      // The lean moves the lit spot with height: at z = 100 it lies 42 pixels left of the beam's
      // foot.
      const dx = (left + column + z * BEAM_LEAN - beam.at[0]) / beam.radius;
      const dy = (top + row + z - beam.at[1]) / beam.radius / FORESHORTEN;
      const far = dx * dx + dy * dy;
      // far is a squared distance, so this drops pixels beyond about 1.18 radii before the noise
      // is worked out.
      if (far > 1.4 || z > roof) continue;
      const edge = 1.12 + noise2((left + column) / 30, (top + row) / 24) * 0.16;
      // Full strength within 0.35 of the radius, fading to nothing at the ragged edge. Surfaces
      // facing up the screen catch more: normal 0 gives about 0.51, 0.75 gives 1.
      const power =
        smoothstep(edge, 0.35, Math.sqrt(far)) *
        (0.35 + 0.65 * Math.max(0, picture.normalY[at] / 127 + 0.25));
      glare[at * 3] += color[0] * power;
      glare[at * 3 + 1] += color[1] * power;
      glare[at * 3 + 2] += color[2] * power;
    }
  }
}
