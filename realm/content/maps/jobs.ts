/*
 * Carries out the jobs of building map pictures, one per call of run. A bake job returns its
 * sprite without storing it; a keep job puts sprites into the library that stages are prepared
 * with, so a map's sprites have to be kept before it is painted. A paint job renders one region
 * and returns it twice, cut into JPEG tiles and shrunk to an eighth. Library and stage stay in the
 * module between jobs.
 */
import { createCanvas } from '@napi-rs/canvas';
import { covers, faces } from './ground/covers';
import { bake } from './mesh/bake';
import { Mesh } from './mesh/Mesh';
import type { Sprite } from './mesh/Sprite';
import { layouts } from './layout/layouts';
import { paintRegion } from './paint/paintRegion';
import { type Stage, prepareStage } from './paint/Stage';
import { models } from './props/models';
import { hash, random } from './random';
import { parseKey } from './props/key';

export type Job =
  | { do: 'bake'; key: string }
  | { do: 'keep'; sprites: [key: string, sprite: Sprite][] }
  | { do: 'paint'; map: string; left: number; top: number; width: number; height: number; quality: number };

export interface Painted {
  /** The part cut into ground pictures, by their name. */
  tiles: [name: string, jpeg: Uint8Array][];
  /** The same part at an eighth of its size, as RGBA. */
  mini: Uint8Array;
}

export type Result<J extends Job> = J extends { do: 'bake' }
  ? Sprite
  : J extends { do: 'paint' }
    ? Painted
    : null;

const TILE = 512;
const library = new Map<string, Sprite>();
const stages = new Map<string, Stage>();

export function run(job: Job): Sprite | Painted | null {
  if (job.do === 'bake') return bakeKey(job.key);
  if (job.do === 'keep') {
    for (const [key, sprite] of job.sprites) library.set(key, sprite);
    return null;
  }
  // Only the latest map's stage is held, so paint jobs that alternate between maps prepare a stage
  // each time. Group them by map.
  let stage = stages.get(job.map);
  if (!stage) {
    stage = prepareStage(
      layouts.find((layout) => layout.id === job.map)!,
      library,
    );
    // One map at a time: its fields are large.
    stages.clear();
    stages.set(job.map, stage);
  }
  const pixels = paintRegion(stage, job.left, job.top, job.width, job.height);
  return { tiles: cut(pixels, job), mini: shrink(pixels, job.width, job.height) };
}

function bakeKey(key: string): Sprite {
  const [group, name] = key.split(':');
  if (group === 'cover') return covers[name as keyof typeof covers]();
  if (group === 'face') return faces[name as keyof typeof faces]();
  const { kind, variant, yaw } = parseKey(key);
  // Yaw stays out of the seed, so a kind and variant draw the same random numbers whichever way
  // they face. Kind "ab" with variant 1 gives (977 * 31 + 97) * 31 + 98 = 942002.
  const seed = [...kind].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), variant * 977);
  const mesh = new Mesh(random(hash(seed, variant) * 1e9));
  mesh.at({ yaw }, () => models[kind](mesh, variant));
  return bake(mesh);
}

/**
 * All four measures have to be multiples of TILE: otherwise rows run over into the next one and
 * names get fractions. Names put the row first, so top 512 and left 1024 give "1_2".
 */
function cut(pixels: Uint8ClampedArray, { left, top, width, height, quality }: Job & { do: 'paint' }) {
  const tiles: [string, Uint8Array][] = [];
  const canvas = createCanvas(TILE, TILE);
  const context = canvas.getContext('2d');
  for (let y = 0; y < height; y += TILE) {
    for (let x = 0; x < width; x += TILE) {
      const image = context.createImageData(TILE, TILE);
      for (let row = 0; row < TILE; row++) {
        const from = ((y + row) * width + x) * 4;
        image.data.set(pixels.subarray(from, from + TILE * 4), row * TILE * 4);
      }
      context.putImageData(image, 0, 0);
      const name = `${(top + y) / TILE}_${(left + x) / TILE}`;
      // Encoded before the next round, which paints over the same canvas.
      tiles.push([name, canvas.toBuffer('image/jpeg', quality)]);
    }
  }
  return tiles;
}

export const MINI = 8;

function shrink(pixels: Uint8ClampedArray, width: number, height: number) {
  // Width and height have to be multiples of MINI. A part of 512 by 512 becomes 64 * 64 * 4 =
  // 16384 bytes.
  const small = new Uint8Array((width / MINI) * (height / MINI) * 4);
  let to = 0;
  for (let y = 0; y < height; y += MINI) {
    for (let x = 0; x < width; x += MINI) {
      for (let k = 0; k < 4; k++) {
        let sum = 0;
        for (let j = 0; j < MINI; j++) {
          for (let i = 0; i < MINI; i++) sum += pixels[((y + j) * width + x + i) * 4 + k];
        }
        // The mean of 64 samples, for each channel by itself. Storing it as a byte drops the
        // fraction: a sum of 6431 gives 100.
        small[to++] = sum / (MINI * MINI);
      }
    }
  }
  return small;
}
