import { createCanvas } from '@napi-rs/canvas';
import { covers, faces } from './ground/covers';
import type { Scenery } from './layout/MapLayout';
import { bake } from './mesh/bake';
import type { Sprite } from './mesh/Sprite';
import { paintRegion } from './paint/paintRegion';
import { type Stage, prepareStage } from './paint/Stage';
import { meshOf } from './props/meshOf';

/** Side of a ground picture. */
export const TILE = 512;
/** The mini map is this many times smaller. */
export const MINI = 8;
const QUALITY = 86;

export interface Piece {
  scenery: Scenery;
  /** Their planes lie in shared memory, so handing them to a thread costs little. */
  sprites: Map<string, Sprite>;
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface Painted {
  /** The piece cut into ground pictures, by their name. */
  tiles: [name: string, jpeg: Uint8Array][];
  /** The same piece for the mini map, as RGBA. */
  mini: Uint8Array;
}

/** Of one map at a time: its fields are large. */
let stage: Stage | undefined;

export function paintPiece(piece: Piece): Painted {
  const { scenery, sprites, left, top, width, height } = piece;
  if (stage?.layout.resource !== scenery.resource) stage = prepareStage(scenery, sprites);
  const pixels = paintRegion(stage, left, top, width, height);
  return { tiles: cut(pixels, piece), mini: shrink(pixels, width, height) };
}

export function bakeKey(key: string): Sprite {
  const [group, name] = key.split(':');
  if (group === 'cover') return covers[name as keyof typeof covers]();
  if (group === 'face') return faces[name as keyof typeof faces]();
  return bake(meshOf(key));
}

function cut(pixels: Uint8ClampedArray, { left, top, width, height }: Piece) {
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
      tiles.push([name, canvas.toBuffer('image/jpeg', QUALITY)]);
    }
  }
  return tiles;
}

function shrink(pixels: Uint8ClampedArray, width: number, height: number) {
  const small = new Uint8Array((width / MINI) * (height / MINI) * 4);
  let to = 0;
  for (let y = 0; y < height; y += MINI) {
    for (let x = 0; x < width; x += MINI) {
      for (let k = 0; k < 4; k++) {
        let sum = 0;
        for (let j = 0; j < MINI; j++) {
          for (let i = 0; i < MINI; i++) sum += pixels[((y + j) * width + x + i) * 4 + k];
        }
        small[to++] = sum / (MINI * MINI);
      }
    }
  }
  return small;
}
