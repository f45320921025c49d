// Paints the maps: ground pictures, mini maps, walk grids and trigger files.
import { createCanvas } from '@napi-rs/canvas';
import { writeMapConfig } from '../../../src/world/map/MapConfigFile';
import type { WriteFile } from '../build';
import { walkGrid } from './index';
import { MINI } from './jobs';
import { layouts } from './layout/layouts';
import type { MapLayout } from './layout/MapLayout';
import { picturesOf } from './paint/Stage';
import { Workshop } from './Workshop';

const TILE = 512;
/** Pieces are painted this many pixels square at a time. */
const PIECE = 1024;
const QUALITY = 86;

export async function build(write: WriteFile) {
  const shop = new Workshop();
  try {
    const names = [...new Set(layouts.flatMap(picturesOf))];
    const sprites = await Promise.all(
      names.map(async (key) => [key, await shop.run({ do: 'bake', key })] as [string, never]),
    );
    await shop.tellAll({ do: 'keep', sprites });
    for (const layout of layouts) {
      writeGrid(layout, write);
      await paint(layout, shop, write);
    }
  } finally {
    await shop.close();
  }
}

function writeGrid(layout: MapLayout, write: WriteFile) {
  const config = walkGrid(layout.id).toConfig(layout.safe);
  write(`res/scene/map/map_config/${layout.resource}.config`, writeMapConfig(config));
  write(`res/scene/trigger/${layout.id}.json`, JSON.stringify({ entitys: [], area: {} }));
}

async function paint(layout: MapLayout, shop: Workshop, write: WriteFile) {
  // The last pictures reach beyond the map, so that every one of them is whole.
  const [width, height] = [layout.width, layout.height].map((size) => Math.ceil(size / TILE) * TILE);
  const mini = createCanvas(layout.width / MINI, layout.height / MINI);
  const context = mini.getContext('2d');
  const pieces: Promise<void>[] = [];
  for (let top = 0; top < height; top += PIECE) {
    for (let left = 0; left < width; left += PIECE) {
      const size = { width: Math.min(PIECE, width - left), height: Math.min(PIECE, height - top) };
      const job = { do: 'paint', map: layout.id, left, top, ...size, quality: QUALITY } as const;
      const piece = async () => {
        const painted = await shop.run(job);
        for (const [name, jpeg] of painted.tiles)
          write(`res/scene/map/map_image/${layout.resource}/${name}.jpg`, jpeg);
        const image = context.createImageData(size.width / MINI, size.height / MINI);
        image.data.set(painted.mini);
        context.putImageData(image, left / MINI, top / MINI);
      };
      pieces.push(piece());
    }
  }
  await Promise.all(pieces);
  write(`res/scene/map/map_mini/${layout.resource}.jpg`, mini.toBuffer('image/jpeg', 88));
}
