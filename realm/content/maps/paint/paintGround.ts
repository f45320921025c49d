import { COVER } from '../ground/covers';
import type { Sprite } from '../mesh/Sprite';
import { noise2 } from '../noise';
import { clamp } from '../random';
import { FORESHORTEN, SUN } from '../view';
import { Kind, type Picture } from './Picture';
import { CELL, type Plan } from './Plan';

export interface Grounds {
  /** The cover of each layer. */
  layers: Sprite[];
  faces: Record<string, Sprite>;
}

/** How wide the seam between two grown covers is, in weight (0 to 255). */
const SEAM = 150;
/** What fills the joints between cut stones. */
const SOIL = [0x4f, 0x46, 0x36];
/** Up to this lead, a patch of cover may still lose a place to its neighbour that stands higher there. */
const LEAD = 150;

/**
 * Draws the bare land. Each column is walked from the front to the back, so that what lies in front and higher
 * hides what lies behind it.
 */
export function paintGround(picture: Picture, plan: Plan, grounds: Grounds) {
  const { width, height, left, top } = picture;
  const lowest = Math.min(plan.terrain.lowest, 0);
  const highest = plan.terrain.highest;
  const fromY = top + height + highest + 1;
  const toY = Math.floor(top + lowest) - 1;
  const vaulted = plan.terrain.layout.roof !== undefined;
  for (let column = 0; column < width; column++) {
    const x = left + column;
    const gx = (x - plan.left) / CELL;
    const cellX = gx | 0;
    const u = gx - cellX;
    let filled = height;
    let before = 0;
    let first = true;
    for (let y = fromY; y >= toY && (filled > 0 || vaulted); y--) {
      const gy = (y - plan.top) / CELL;
      const cellY = gy | 0;
      const at = cellY * plan.columns + cellX;
      const v = gy - cellY;
      const ground = lerp4(plan.height, at, plan.columns, u, v);
      const level = plan.water[at];
      const wet = level > ground;
      const z = wet ? level : ground;
      const row = Math.ceil(y - z - top);
      // Under the ground, rock is cut away where there is a floor behind it.
      if (vaulted && z < before && before > 2)
        filled = clamp(Math.ceil(y - Math.max(0, z) - top) + 1, 0, height);
      if (row < filled) {
        const jump = first ? 0 : z - before;
        const steep = jump > 0.5 && lerp4(plan.steep, at, plan.columns, u, v) > 3;
        for (let r = filled - 1; r >= row && r >= 0; r--) {
          const pixel = r * width + column;
          if (steep) {
            const at = y - (top + r);
            face(picture, pixel, plan, grounds, x, y, at, at - before, jump);
          } else {
            const here = wet ? level : Math.abs(jump) > 1 ? y - (top + r) : z;
            land(picture, pixel, plan, grounds, x, y, here, at, u, v);
            if (wet) {
              picture.wet[pixel] = level - ground;
              picture.kind[pixel] = Kind.water;
            }
          }
        }
        filled = Math.max(0, row);
      }
      before = z;
      first = false;
    }
  }
  // What was built stays upright.
  if (vaulted && plan.terrain.layout.rises.some(({ rough }) => rough)) weather(picture);
}

/** How far a rock's outline wavers at most, in pixels, and how high above its foot it does so fully. */
const WAVER = 15;
const GROWN = 90;

/** A wall that runs away from the eye would end in a plumb line: its rock is moved a little to the side, row by row. */
function weather(picture: Picture) {
  const { width, height, left, top, z, color } = picture;
  const { sun, sky, glow, normalX, normalY, wet, kind } = picture;
  const planes = [sun, sky, glow, normalX, normalY, wet, kind, z];
  const before = planes.map((plane) => plane.slice(0, width));
  const high = before[planes.indexOf(z)];
  const tint = color.slice(0, width * 3);
  for (let row = 0; row < height; row++) {
    const first = row * width;
    planes.forEach((plane, i) => before[i].set(plane.subarray(first, first + width)));
    tint.set(color.subarray(first * 3, (first + width) * 3));
    const y = top + row;
    for (let column = WAVER; column < width - WAVER; column++) {
      const above = Math.max(high[column - WAVER], high[column], high[column + WAVER]);
      if (above <= 0) continue;
      const x = left + column;
      const aside = (noise2(x / 160, y / 46) * 0.7 + noise2(x / 90 + 7, y / 15) * 0.3) * WAVER;
      const from = column + Math.round(aside * clamp(above / GROWN));
      if (from === column) continue;
      for (let i = 0; i < planes.length; i++) planes[i][first + column] = before[i][from];
      for (let k = 0; k < 3; k++) color[(first + column) * 3 + k] = tint[from * 3 + k];
    }
  }
}

function lerp4(values: Float32Array | Uint8Array, at: number, columns: number, u: number, v: number) {
  const top = values[at] + (values[at + 1] - values[at]) * u;
  const bottom = values[at + columns] + (values[at + columns + 1] - values[at + columns]) * u;
  return top + (bottom - top) * v;
}

function land(
  picture: Picture,
  pixel: number,
  plan: Plan,
  grounds: Grounds,
  x: number,
  y: number,
  z: number,
  at: number,
  u: number,
  v: number,
) {
  const shift = plan.shift[at];
  const still = wrap(Math.round(y)) * COVER + wrap(x);
  const moved = wrap(Math.round(y) + (shift >> 8) * 3) * COVER + wrap(x + (shift & 255) * 3);
  const { layers } = plan;
  const { laid } = layers;
  let index = plan.only[at];
  // Grown covers run into each other: how much shows of the one below.
  let below = 0;
  let share = 0;
  let joint = 1;
  if (index === 255) {
    index = 0;
    const { weights, columns } = plan;
    for (let i = 1; i < weights.length; i++) {
      const { middle } = grounds.layers[i];
      if (middle && layers.whole[i]) {
        if (layers.weight(i, x + middle[still * 2], y + middle[still * 2 + 1]) <= 0.5) continue;
        index = i;
        share = 0;
        joint = 1;
        continue;
      }
      const weight = layers.crisp[i] ? layers.weight(i, x, y) * 255 : lerp4(weights[i], at, columns, u, v);
      const cut = middle ? layers.joint(i, x, y) : 1;
      if (weight < 1) {
        joint = Math.min(joint, cut);
        continue;
      }
      // What stands higher wins at the border: blades over earth, stones through grass. Towards the ends of the
      // border it counts less and less, or the highest would be cut off there in a line.
      const over =
        grounds.layers[i].rise[laid[i] ? still : moved] -
        grounds.layers[index].rise[laid[index] ? still : moved];
      const open = (weight * (255 - weight)) / 128 ** 2;
      const ahead = weight + over * 9 * open - 128;
      const merged = laid[i] || laid[index] ? 0 : clamp(0.5 - Math.abs(ahead) / SEAM);
      if (merged || ahead > 0) {
        below = ahead > 0 ? index : i;
        share = merged;
      }
      joint = ahead > 0 ? cut : Math.min(joint, cut);
      if (ahead > 0) index = i;
    }
  }
  const cover = grounds.layers[index];
  let place = still;
  if (!laid[index]) {
    place = moved;
    const lead = plan.lead[at];
    if (lead < LEAD) {
      const next = plan.other[at];
      const other = wrap(Math.round(y) + (next >> 8) * 3) * COVER + wrap(x + (next & 255) * 3);
      if ((cover.rise[other] - cover.rise[place]) * 12 * (1 - lead / LEAD) > lead) place = other;
    }
  }

  const { columns, height } = plan;
  // Slopes take the sun in another way than the level patch did.
  const sx = (height[at + 1] - height[at]) / CELL;
  const sy = (height[at + columns] - height[at]) / CELL;
  let sun = 1;
  if (sx !== 0 || sy !== 0) {
    const nx = -sx / FORESHORTEN;
    const facing = (nx * SUN.x + sy * SUN.y + SUN.z) / Math.sqrt(nx * nx + sy * sy + 1);
    sun = clamp(facing / SUN.z, 0, 1.35);
  }
  if (!plan.terrain.layout.roof) sun *= lerp4(plan.open, at, columns, u, v);
  const c = picture.color;
  const to = pixel * 3;
  const from = place * 4;
  for (let k = 0; k < 3; k++) {
    const own = cover.color[from + k];
    const mixed = share ? own + (grounds.layers[below].color[moved * 4 + k] - own) * share : own;
    c[to + k] = SOIL[k] + (mixed - SOIL[k]) * joint;
  }
  picture.sun[pixel] = Math.min(255, cover.light[from] * sun);
  picture.sky[pixel] = cover.light[from + 1];
  picture.glow[pixel] = cover.light[from + 2];
  picture.normalX[pixel] = cover.normal[place * 2];
  picture.normalY[pixel] = cover.normal[place * 2 + 1];
  picture.z[pixel] = z;
  picture.kind[pixel] = Kind.ground;
}

const wrap = (value: number) => ((value % COVER) + COVER) % COVER;

/** A steep place: a patch of wall seen from the front. */
function face(
  picture: Picture,
  pixel: number,
  plan: Plan,
  grounds: Grounds,
  x: number,
  y: number,
  z: number,
  above: number,
  jump: number,
) {
  const name = plan.terrain.face(x, y);
  const cover = grounds.faces[name];
  // Rock goes on around corners; courses of cut stone keep to their joints.
  const along = name === 'wall' ? x : Math.round(x + y * 0.6);
  const place = wrap(Math.round(-z)) * COVER + wrap(along);
  const from = place * 4;
  const to = pixel * 3;
  picture.color[to] = cover.color[from];
  picture.color[to + 1] = cover.color[from + 1];
  picture.color[to + 2] = cover.color[from + 2];
  const foot = clamp(0.45 + above / 60);
  const crest = clamp(1.25 - (jump - above) / 30, 1, 1.25);
  picture.sun[pixel] = Math.min(255, cover.light[from] * crest);
  picture.sky[pixel] = Math.min(255, cover.light[from + 1] * foot * crest);
  picture.glow[pixel] = 0;
  picture.normalX[pixel] = cover.normal[place * 2];
  picture.normalY[pixel] = cover.normal[place * 2 + 1];
  picture.z[pixel] = z;
  picture.kind[pixel] = Kind.face;
}
