// A name that no code of the window speaks never comes onto the stage: whoever waits for it learns that at once.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { codeOf, found } from '../../realm/server/audit/sources';
import { UIEnum } from '../../src/ui/UIEnum';
import { kept } from './kept';

const STEP = /^(\w+)(?:\[.*\])?$/;
/** Some nodes bear the number of a row, or the id of their item. */
const ID = /^[IE]?\d+$/;
const MOST_HINTS = 4;
/** The main screen, to which every feature adds. */
const OPEN_TO_ALL = 'main';
/** Its arrow stands in any window. */
const GUEST_OF_ALL = 'guide';

/** What a folder's code can call a node. */
export interface Speech {
  words: Set<string>;
  /** `btn_${kind}_award` */
  made: { head: string; tail: string }[];
}

export interface Names {
  /** By feature; the layers below them have the empty name. */
  speech: Map<string, Speech>;
  /** The feature to which a window, a page or a class belongs. */
  homes: Map<string, string>;
  /** The pages of others that a feature's windows show. */
  guests: Map<string, string[]>;
}

/** Reading the code takes a second. The tour also opens windows that wait for a use, and samples. */
function readNames(): Names {
  const foldersIn = (folder: string) =>
    readdirSync(join(import.meta.dirname, '../..', folder), { withFileTypes: true })
      .filter((entry) => entry.isDirectory())
      .map(({ name }) => name);
  const read = (folder: string) => codeOf(folder, { hasSamples: true });
  const layers = foldersIn('src').filter((layer) => layer !== 'modules');
  const code = new Map([['', layers.map((layer) => read(`src/${layer}`)).join('\n')]]);
  for (const feature of foldersIn('src/modules')) code.set(feature, read(`src/modules/${feature}`));

  const homes = new Map<string, string>();
  const guests = new Map<string, string[]>();
  for (const [feature, text] of code) {
    guests.set(feature, found(text, /\blentPage\('(\w+)'\)/g));
    const windows = found(text, /^ {2}\[UIEnum\.(\w+)\]: async/gm).map((key) =>
      String(UIEnum[key as keyof typeof UIEnum]),
    );
    for (const name of [...windows, ...found(text, /(?:\bclass |^export const \w+ = ')(\w+)/gm)])
      homes.set(name, homes.has(name) || feature === OPEN_TO_ALL ? '' : feature);
  }
  const speech = Array.from(code, ([feature, text]): [string, Speech] => {
    const made = Array.from(text.matchAll(/`(\w{3,})\$\{[^`{}]+\}(\w*)`/g), ([, head, tail]) => ({
      head,
      tail,
    }));
    return [feature, { words: new Set(text.match(/\w+/g)), made }];
  });
  return { speech: new Map(speech), homes, guests };
}

const speakersOf = (name: string): string[] =>
  [...kept.names!.speech].filter(([, speech]) => speaks(speech, name)).map(([feature]) => feature);

const isWord = (part: string) => [...kept.names!.speech.values()].some(({ words }) => words.has(part));

function speaks({ words, made }: Speech, name: string): boolean {
  if (words.has(name) || words.has(name.replace(/\d+$/, ''))) return true;
  return made.some(({ head, tail }) => {
    if (!name.startsWith(head) || !name.endsWith(tail)) return false;
    const part = name.slice(head.length, name.length - tail.length);
    return ID.test(part) || isWord(part);
  });
}

/** Letters that two names share at their beginning and at their end, less those that one has more. */
function likeness(one: string, other: string): number {
  const [least, most] = [one.length, other.length].toSorted((a, b) => a - b);
  let [head, tail] = [0, 0];
  while (head < least && one[head] === other[head]) head++;
  while (tail < least - head && one.at(-1 - tail) === other.at(-1 - tail)) tail++;
  return head + tail - (most - least);
}

function hintsFor(name: string): string {
  const words = new Set([...kept.names!.speech.values()].flatMap((one) => [...one.words]));
  return Array.from(words, (word) => ({ word, likeness: likeness(name, word) }))
    .filter((one) => one.likeness > name.length / 2)
    .toSorted((a, b) => b.likeness - a.likeness)
    .slice(0, MOST_HINTS)
    .map(({ word }) => word)
    .join(', ');
}

/** Throws for a step that is neither a node's name, nor a window's, nor a class's; or not one of the window before it. */
export function checkNames(path: string) {
  const { homes, guests } = (kept.names ??= readNames());
  let [window, home]: (string | undefined)[] = [];
  for (const step of path.split(' > ')) {
    const name = STEP.exec(step)?.[1];
    if (!name || ID.test(name)) continue;
    const speakers = speakersOf(name);
    if (!speakers.length)
      throw new Error(`Nothing is called ${name}, of ${path}. Near it: ${hintsFor(name) || 'nothing'}`);
    const known = home && ['', GUEST_OF_ALL, home, ...guests.get(home)!.map((page) => homes.get(page)!)];
    if (known && !speakers.some((feature) => known.includes(feature)))
      throw new Error(`${window} has no ${name}, of ${path}. It is known to: ${speakers.join(', ')}`);
    const own = homes.get(name);
    if (own !== undefined) [window, home] = [name, own];
  }
}

/** Whose a name is that nothing on the page bears, as `Eyes` tells it. */
export function hintOn(outcome: string): string {
  const name = / shows no (\w+)/.exec(outcome)?.[1];
  const speakers = name ? speakersOf(name).filter(Boolean) : [];
  return speakers.length ? `${name} is known to: ${speakers.slice(0, MOST_HINTS).join(', ')}` : '';
}
