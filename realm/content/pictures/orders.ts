import { dirname } from 'node:path/posix';
import { modulesIn } from '../building/modulesIn';
import { wordsOf } from './captions';
import { isFile } from './Picture';
import { captionsOf, type PageTitle, type PictureList, picturesOf, type SystemIcons } from './PictureList';
import type { PictureRequest, Wishes } from './requests';

/** What one painter is to paint: a list, and what layouts ask for beside it. */
export interface Order {
  name: string;
  /** Whether there is an atlas of this name; a window doesn't open without its own, if only an empty one. */
  hasAtlas: boolean;
  /**
   * Titles of the tabbed windows that load this atlas: all that open tabs show comes with it. They are files, too, for
   * windows that borrow them.
   */
  titles: Record<string, PageTitle[]>;
  /** Those that come with this atlas. They are files, too. */
  buttons: SystemIcons;
  /** Address of the file with the list. */
  list?: string;
  /** Paths of that list which a feature draws in its own way. */
  replaced: string[];
  /** To be drawn from their names. */
  requests: PictureRequest[];
}

/** The client puts the module folder before names like "common/img_boom.png". */
function placeOf(path: string): string {
  const inAtlas = /^([^a-z]|prevLoad\/)/.test(path);
  return inAtlas || isFile(path) ? path : `assets/ui/module/${path}`;
}

/** Shares out all pictures: one order for each atlas, each file in files/, and each other folder that is asked for. */
export async function planOrders(wishes: Wishes, paintings: string[]): Promise<Order[]> {
  const [atlases, shared] = await Promise.all([
    modulesIn<PictureList>(new URL('./atlases/', import.meta.url)),
    modulesIn<PictureList>(new URL('./files/', import.meta.url)),
  ]);
  const orders = new Map<string, Order>();
  const orderOf = (name: string, hasAtlas: boolean): Order => {
    if (!orders.has(name))
      orders.set(name, { name, hasAtlas, titles: {}, buttons: {}, replaced: [], requests: [] });
    return orders.get(name)!;
  };
  const asked = new Map(wishes.pictures.map((request) => [placeOf(request.path), request]));
  const drawn = new Set(paintings);
  // The features come first, so that theirs go before the shared ones.
  for (const found of [...atlases, ...shared]) {
    const isFeature = atlases.includes(found);
    const order = orderOf(found.name, isFeature);
    order.list = found.url.href;
    for (const path of Object.keys(picturesOf(found.name, found.exports))) {
      if (drawn.has(path) && !isFeature) order.replaced.push(path);
      drawn.add(path);
    }
    for (const [path, text] of Object.entries(captionsOf(found.name, found.exports))) {
      order.requests.push({ control: '', ...asked.get(path), path, text });
      drawn.add(path);
    }
  }
  for (const name of wishes.atlases) orderOf(name, true);
  for (const [path, request] of asked) {
    if (drawn.has(path)) continue;
    const order = isFile(path) ? orderOf(dirname(path), false) : orderOf(path.split('/')[0], true);
    order.requests.push({ ...request, text: wordsOf(path), path });
  }
  const all = [...shared, ...atlases];
  const titles = Object.assign({}, ...all.map(({ exports }) => exports.titles)) as Record<
    string,
    PageTitle[]
  >;
  for (const [window, pages] of Object.entries(titles)) {
    const order = orders.get(window.split('_')[0]);
    if (order?.hasAtlas) order.titles[window] = pages;
  }
  const icons = Object.assign({}, ...all.map(({ exports }) => exports.systemIcons)) as SystemIcons;
  for (const { name, exports } of atlases) {
    for (const button of exports.buttons ?? []) {
      if (!icons[button]) throw new Error(`${name} is to show a button that nobody has drawn: ${button}`);
      orderOf(name, true).buttons[button] = icons[button];
    }
  }
  return [...orders.values()];
}
