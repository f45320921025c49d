import { createCanvas } from '@napi-rs/canvas';
import type { WriteFile } from '../building/Job';
import type { Workshop } from '../building/Workshop';
import type { Scenery } from './layout/MapLayout';
import type { Sprite } from './mesh/Sprite';
import { picturesOf } from './paint/Stage';
import { type bakeKey, MINI, type paintPiece, TILE } from './painter';

const painter = new URL('./painter.ts', import.meta.url);
/** Pieces are painted this many pixels square at a time. */
const PIECE = 1024;
const MINI_QUALITY = 88;

/** Maps that are painted in one build share what they have in common. */
const baked = new Map<string, Promise<Sprite>>();

/** Paints a map's ground pictures and its mini map. */
export async function paintMap(scenery: Scenery, workshop: Workshop, write: WriteFile) {
  const bake = async (key: string) => {
    if (!baked.has(key)) baked.set(key, workshop.run<typeof bakeKey>(painter, 'bakeKey', key));
    return [key, await baked.get(key)!] as const;
  };
  const sprites = new Map(await Promise.all(picturesOf(scenery).map(bake)));
  // The last pictures reach beyond the map, so that every one of them is whole.
  const [width, height] = [scenery.width, scenery.height].map((size) => Math.ceil(size / TILE) * TILE);
  const mini = createCanvas(scenery.width / MINI, scenery.height / MINI);
  const context = mini.getContext('2d');
  const paint = async (left: number, top: number) => {
    const size = { width: Math.min(PIECE, width - left), height: Math.min(PIECE, height - top) };
    const piece = { scenery, sprites, left, top, ...size };
    const painted = await workshop.run<typeof paintPiece>(painter, 'paintPiece', piece);
    for (const [name, jpeg] of painted.tiles)
      write(`res/scene/map/map_image/${scenery.resource}/${name}.jpg`, jpeg);
    const image = context.createImageData(size.width / MINI, size.height / MINI);
    image.data.set(painted.mini);
    context.putImageData(image, left / MINI, top / MINI);
  };
  const pieces: Promise<void>[] = [];
  for (let top = 0; top < height; top += PIECE)
    for (let left = 0; left < width; left += PIECE) pieces.push(paint(left, top));
  await Promise.all(pieces);
  write(`res/scene/map/map_mini/${scenery.resource}.jpg`, mini.toBuffer('image/jpeg', MINI_QUALITY));
}
