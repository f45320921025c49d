import type { Output } from '../building/Job';
import { encode } from './encode';
import { imagine } from './imagine';
import type { Order } from './orders';
import { pack, render } from './pack';
import type { Pictures } from './Picture';
import { isFile, picturesOf } from './PictureList';

/**
 * The stage is enlarged on most screens: 1.5 times on phones and at 1920 x 1080. Twice the density in WebP takes no
 * more bytes than once in PNG.
 */
const atlasLook = { scale: 2, format: 'webp' } as const;

/** The pictures of an order, by their paths. */
export async function picturesFor({ name, list, replaced, requests }: Order): Promise<Pictures> {
  const pictures = list ? picturesOf(name, await import(list)) : {};
  for (const path of replaced) delete pictures[path];
  const unknown: string[] = [];
  for (const request of requests) {
    const picture = imagine(request);
    if (picture) pictures[request.path] = picture;
    else unknown.push(request.path);
  }
  if (unknown.length)
    throw new Error(
      `Nobody has drawn ${unknown.join(', ')}, and the name doesn't tell enough. Mend the name, or add it to the ` +
        `"pictures" or "captions" of its file in realm/content/pictures/atlases/.`,
    );
  return pictures;
}

export async function work(order: Order): Promise<Output[]> {
  const entries = Object.entries(await picturesFor(order));
  const canvases = entries
    .filter(([path]) => isFile(path))
    .map(([path, picture]) => ({ path, canvas: render(picture, picture.density) }));
  const outputs: Output[] = [];
  if (order.hasAtlas) {
    const { name } = order;
    const own = entries
      .filter(([path]) => !isFile(path))
      .map(([path, one]) => [path.slice(name.length + 1), one]);
    const { file, pages } = pack(name, Object.fromEntries(own), atlasLook);
    outputs.push({ path: `res/atlas/${name}.atlas`, data: new TextEncoder().encode(JSON.stringify(file)) });
    canvases.push(...pages.map((canvas, i) => ({ path: `res/atlas/${file.pages[i]}`, canvas })));
  }
  for (const { path, canvas } of canvases) outputs.push({ path, data: await encode(canvas, path) });
  return outputs;
}
