/*
 * Lays the effects of air over a buffer of light with three floats per pixel, changing it in
 * place. Haze goes over the picture in short runs of pixels, while mist, beams and halos walk a
 * clipped box and leave early outside their own shape. Noise is sampled at map coordinates, so
 * neighbouring pictures draw from one pattern.
 */
import type { Beam, Light, Scenery, Mist } from '../layout/MapLayout';
import { rgb } from '../mesh/Mesh';
import { fractal2, noise2 } from '../noise';
import { clamp, smoothstep } from '../random';
import { BEAM_LEAN } from './lightPicture';
import type { Mood } from './Mood';
import type { Picture } from './Picture';

/** What hangs in the air: mist, beams of daylight, and the halo around lamps and fires. */
export function paintAir(
  picture: Picture,
  lit: Float32Array,
  layout: Scenery,
  lights: (Light & { plane: number })[],
  mood: Mood,
) {
  // Haze and mist pull the light towards their own colour, while beams and halos add to it. The
  // other way round, the veils would dim the glow too.
  haze(picture, lit, mood);
  for (const mist of layout.mists ?? []) hang(picture, lit, mist);
  for (const beam of layout.beams ?? []) cross(picture, lit, beam);
  for (const light of lights) halo(picture, lit, light);
}

/** Thin veils that drift over the land, so that no two places have quite the same air. */
function haze({ width, height, left, top }: Picture, lit: Float32Array, mood: Mood) {
  const step = 8;
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column += step) {
      // Noise at or below -0.25 leaves the air clear. Noise of 0.15 with a mood.hazy of 0.5 gives
      // a cover of 0.2.
      const veil = noise2((left + column) / 1300 + 11, (top + row) / 820) + 0.25;
      if (veil <= 0) continue;
      const cover = veil * mood.hazy;
      const end = Math.min(width, column + step);
      for (let at = (row * width + column) * 3; at < (row * width + end) * 3; at += 3) {
        lit[at] += (mood.haze[0] - lit[at]) * cover;
        lit[at + 1] += (mood.haze[1] - lit[at + 1]) * cover;
        lit[at + 2] += (mood.haze[2] - lit[at + 2]) * cover;
      }
    }
  }
}

/** Visits the pixels of a box around a place on the screen. */
function around(
  picture: Picture,
  x: number,
  y: number,
  wide: number,
  high: number,
  visit: (at: number, dx: number, dy: number) => void,
) {
  const { width, height, left, top } = picture;
  // Clipped to the picture, with the far end left out: x 100, wide 10 and left 95 visit columns 0
  // to 14, so dx runs from -5 to 9.
  for (let row = Math.max(0, Math.floor(y - high - top)); row < Math.min(height, y + high - top); row++) {
    for (
      let column = Math.max(0, Math.floor(x - wide - left));
      column < Math.min(width, x + wide - left);
      column++
    ) {
      visit(row * width + column, left + column - x, top + row - y);
    }
  }
}

function hang(picture: Picture, lit: Float32Array, { at: [x, y], z, radius, color, thick }: Mist) {
  const tone = rgb(color);
  around(picture, x, y - z, radius, radius * 0.62, (at, dx, dy) => {
    // Distance in an ellipse, 1 at its rim: a radius of 200 reaches 200 pixels sideways and 124 up
    // or down.
    const far = Math.sqrt((dx / radius) ** 2 + (dy / radius / 0.62) ** 2);
    if (far >= 1) return;
    const cloud = 0.75 + fractal2((x + dx) / 60, (y + dy) / 38, 3) * 1.1;
    const cover = clamp(thick * smoothstep(1, 0.1, far) * cloud);
    for (let k = 0; k < 3; k++) lit[at * 3 + k] += (tone[k] * 1.5 - lit[at * 3 + k]) * cover;
  });
}

function cross(picture: Picture, lit: Float32Array, { at: [x, y], radius, color, power }: Beam) {
  const tone = rgb(color);
  const high = 900;
  around(
    picture,
    x - (high * BEAM_LEAN) / 2,
    y - high / 2,
    radius + (high * BEAM_LEAN) / 2,
    high / 2 + radius * 0.7,
    (at, dx, dy) => {
      // Rows above the foot of the beam: 0 at its place on the ground, 900 at the top, negative in
      // the round end below.
      const up = high / 2 - dy;
      const across = (dx - (high * BEAM_LEAN) / 2 + Math.max(0, up) * BEAM_LEAN) / radius;
      if (Math.abs(across) >= 1) return;
      // The lower end is round, as the pool of light on the ground is.
      const foot = smoothstep(-0.7 * radius * Math.sqrt(1 - across * across), 10, up);
      const fade = smoothstep(high, 120, up);
      // The noise follows across, which stays the same along the slant, so the streaks run the
      // length of the beam.
      const rays = 0.62 + noise2(across * 5 + x, 3) * 0.5 + noise2(across * 13 + x, 7) * 0.3;
      const light =
        power * 0.05 * foot * fade * clamp(rays, 0.1, 1.4) * smoothstep(1, 0.55, Math.abs(across));
      for (let k = 0; k < 3; k++) lit[at * 3 + k] += tone[k] * light;
    },
  );
}

function halo(picture: Picture, lit: Float32Array, light: Light & { plane: number }) {
  const tone = rgb(light.color);
  const radius = light.reach * 0.36;
  around(picture, light.at[0], light.at[1] - light.z - light.plane, radius, radius, (at, dx, dy) => {
    const far = Math.hypot(dx, dy) / radius;
    if (far >= 1) return;
    // Whatever stands in front hides the halo.
    const before = picture.top + Math.floor(at / picture.width) + picture.z[at] - light.at[1];
    const glow = light.power * 0.14 * (1 - far) ** 2.4 * smoothstep(90, 30, before);
    for (let k = 0; k < 3; k++) lit[at * 3 + k] += tone[k] * glow;
  });
}
