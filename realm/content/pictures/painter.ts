/*
 * Carries out an order: gathers its pictures, renders them and answers the encoded files. Pictures
 * whose path counts as a file are encoded one by one; the others are packed into one or two
 * atlases, whose pages are written at full and at half size. The atlas description is serialised
 * after its links and flags are set, so later changes to it would be lost.
 */
import { halfPage } from '../../../src/kit/stage/AtlasFile';
import type { Output } from '../building/Job';
import { encode, encodeHalf, encodePage } from './encode';
import { imagine } from './imagine';
import type { Order } from './orders';
import { pack, render } from './pack';
import { reduce } from './paint/board';
import { isFile, type Picture, type Pictures } from './Picture';
import { buttonsOf, type PictureList, picturesOf, titlesOf } from './PictureList';

/**
 * The stage is enlarged on most screens: 1.5 times on phones and at 1920 x 1080. Twice the density in WebP takes no
 * more bytes than once in PNG.
 */
const atlasLook = { scale: 2, format: 'webp' } as const;

/** The pictures of an order, by their paths. */
export async function picturesFor({ name, list, replaced, requests }: Order): Promise<Pictures> {
  const pictures = list ? picturesOf(name, await import(list)) : {};
  // Removal comes before the requests, so a path that is both replaced and requested ends up with
  // the newly imagined picture.
  for (const path of replaced) delete pictures[path];
  // Collected rather than thrown at once, so that one failure names all the missing pictures.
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

type Entry = [name: string, picture: Picture];

/** One, or two where a list says what is seen early. */
async function atlasesOf({ name, list, buttons }: Order, own: Entry[]) {
  const { early }: PictureList = list ? await import(list) : {};
  const borrowed = buttonsOf(buttons);
  const pictures = [...own, ...borrowed];
  // Without an early list everything belongs to the first atlas. Borrowed buttons go there in any
  // case, and are recognised by identity, so the entries must not be copied in between.
  const isEarly = (one: Entry) => !early || early.includes(one[0]) || borrowed.includes(one);
  const unknown = early?.filter((one) => !pictures.some(([known]) => known === one)) ?? [];
  if (unknown.length)
    throw new Error(`${name} is to show early what nobody has drawn: ${unknown.join(', ')}`);
  // Entries become an object here, so of two with the same name the later wins: a borrowed button
  // replaces an own picture.
  const make = (file: string, entries: Entry[]) => ({
    ...pack(name, Object.fromEntries(entries), { ...atlasLook, file }),
    address: `res/atlas/${file}.atlas`,
  });
  const first = make(name, pictures.filter(isEarly));
  // An empty early list still splits: the first atlas then holds just the borrowed buttons.
  if (!early) return [first];
  const rest = `${name}.rest`;
  // Links the first atlas to the second: for an order named Bag, Bag.atlas points to
  // Bag.rest.atlas.
  first.file.rest = `${rest}.atlas`;
  return [
    first,
    make(
      rest,
      pictures.filter((one) => !isEarly(one)),
    ),
  ];
}

export async function work(order: Order): Promise<Output[]> {
  const entries = Object.entries(await picturesFor(order));
  const canvases = entries
    .filter(([path]) => isFile(path))
    .map(([path, picture]) => ({ path, canvas: render(picture, picture.density) }));
  const outputs: Output[] = [];
  if (order.hasAtlas) {
    const { name, titles } = order;
    // Names inside an atlas lack the order's own prefix: in Bag, the path Bag/slot becomes slot.
    const own = [
      ...entries
        .filter(([path]) => !isFile(path))
        .map(([path, one]): Entry => [path.slice(name.length + 1), one]),
      ...Object.entries(titles)
        .flatMap(([window, pages]) => titlesOf(window, pages))
        .filter(([path]) => !path.includes('gray')),
    ];
    for (const { file, pages, address } of await atlasesOf(order, own)) {
      file.hasHalves = true;
      outputs.push({ path: address, data: new TextEncoder().encode(JSON.stringify(file)) });
      for (const [i, canvas] of pages.entries()) {
        const path = `res/atlas/${file.pages[i]}`;
        const half = reduce(canvas, canvas.width / 2, canvas.height / 2);
        outputs.push(
          { path: halfPage(path), data: await encodeHalf(half) },
          { path, data: await encodePage(canvas, path) },
        );
      }
    }
  }
  for (const { path, canvas } of canvases) outputs.push({ path, data: await encode(canvas, path) });
  return outputs;
}
