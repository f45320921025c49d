import type { Emblem } from './parts/emblems';
import { itemIcon, monsterHead, spellIcon, systemIcon } from './parts/icons';
import { caption } from './parts/makers';
import { pathOf, type Picture, type Pictures } from './Picture';

export type ItemIcons = Record<string, Emblem>;
/** A shape on a stormy ground of one colour. */
export type TintedIcons = Record<string, Emblem & { tint: string }>;
/** A round sign with its word below it. */
export type SystemIcons = Record<string, Emblem & { text: string }>;

/** The words of a page, for its tab and for the frame's head. */
export type PageTitle = string | { tab: string; head: string };

/** What a file in atlases/ or files/ may export. */
export interface PictureList {
  /** By their name in the atlas ("bg.png"), or as files of their own by their path ("bigImage/…", "assets/…"). */
  pictures?: Pictures;
  /** Lettering, named like `pictures` but without ".png". It fits itself to the layout that shows it. */
  captions?: Record<string, string>;
  /** The pages of tabbed windows, by the window's name. */
  titles?: Record<string, PageTitle[]>;
  systemIcons?: SystemIcons;
  itemIcons?: ItemIcons;
  skillIcons?: TintedIcons;
  buffIcons?: TintedIcons;
  monsterHeads?: TintedIcons;
  /**
   * The pictures of an atlas that everybody sees in the first minutes, by their names. The others go to an atlas of
   * their own, `….rest.atlas`, which the client loads when it shows one of them.
   */
  early?: string[];
  /**
   * Buttons that the atlas's screen shows from the beginning, by their names in any list's `systemIcons`: they come
   * with its early pictures. They are files, too, for whoever shows them larger.
   */
  buttons?: string[];
}

const lists = new Set<string>([
  'pictures',
  'captions',
  'titles',
  'systemIcons',
  'itemIcons',
  'skillIcons',
  'buffIcons',
  'monsterHeads',
  'early',
  'buttons',
] satisfies (keyof PictureList)[]);

/** The words of a list's captions, by their paths. */
export function captionsOf(atlas: string, { captions = {} }: PictureList): Record<string, string> {
  return Object.fromEntries(
    Object.entries(captions).map(([name, text]) => [pathOf(atlas, `${name}.png`), text]),
  );
}

/** All that a list draws but its captions, by their paths. */
export function picturesOf(atlas: string, list: PictureList): Pictures {
  const strange = Object.keys(list).filter((name) => !lists.has(name));
  if (strange.length)
    throw new Error(`${atlas}.ts exports ${strange}, which is none of ${[...lists].join(', ')}`);
  return Object.fromEntries([
    ...Object.entries(list.titles ?? {}).flatMap(([window, pages]) => titlesOf(window, pages)),
    ...buttonsOf(list.systemIcons),
    ...icons('assets/icon/icon', list.itemIcons, itemIcon),
    ...icons('assets/icon/skill', list.skillIcons, (look, i) => spellIcon(look, i, true)),
    ...icons('assets/icon/buff', list.buffIcons, (look, i) => spellIcon(look, i, false)),
    ...icons('assets/icon/bossHead', list.monsterHeads, monsterHead),
    ...icons('assets/ui/monster/head', list.monsterHeads, monsterHead),
    ...Object.entries(list.pictures ?? {}).map(([name, picture]) => [pathOf(atlas, name), picture]),
  ]);
}

type Entry = [path: string, picture: Picture];

function icons<T>(
  folder: string,
  looks: Record<string, T> | undefined,
  draw: (look: T, index: number) => Picture,
) {
  return Object.entries(looks ?? {}).map(([name, look], i): Entry => [
    `${folder}/${name}.png`,
    draw(look, i),
  ]);
}

export const buttonsOf = (looks?: SystemIcons): Entry[] =>
  icons('assets/ui/sysIconMobile', looks, systemIcon);

/** Each page has a picture for the frame's head and one for its tab, the latter also in grey. */
export function titlesOf(window: string, pages: PageTitle[]): Entry[] {
  const folder = `assets/ui/commonModule/${window}`;
  return pages.flatMap((title, page): Entry[] => {
    const { tab, head } = typeof title === 'string' ? { tab: title, head: title } : title;
    return [
      [`${folder}/title/${page}.png`, caption(head, 33, { spacing: 6 })],
      [`${folder}/tab/${page}.png`, caption(tab, 22)],
      [`${folder}/tab/gray${page}.png`, caption(tab, 22, { material: 'bronze' })],
    ];
  });
}
