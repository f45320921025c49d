import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** A picture that the client's sources name, with what its place in the layout tells of it. */
export interface PictureRequest {
  /** "Common/btn_close.png", "bigImage/Common/bg01.png" or "assets/…". */
  path: string;
  /** The layout function that it stands in: image, button, clip …; empty outside layouts. */
  control: string;
  w?: number;
  h?: number;
  states?: number;
  /** The layout stretches it by a nine-slice grid. */
  sliced?: boolean;
  /** Glyphs of a digit sheet. */
  sheet?: string;
  /** Its words, if it is lettering. */
  text?: string;
}

const sources = join(import.meta.dirname, '../../../src');
const literal = /(['"`])((?:[\w-]+\/)+[\w-]+\.(?:png|jpg))\1/g;

/** Steps back from a literal to the call around it; gives its name and the text of its options. */
function callAround(text: string, at: number): { name: string; options: string } {
  let depth = 0;
  let start = at;
  for (; start > 0 && at - start < 2000; start--) {
    const char = text[start - 1];
    if (char === '}' || char === ')' || char === ']') depth++;
    else if (char === '{' || char === '(' || char === '[') {
      if (depth-- === 0) break;
    }
  }
  const name =
    /([\w$]+)\s*(?:<[^<>()]*>)?\s*\(\s*\{?$/.exec(text.slice(Math.max(0, start - 80), start))?.[1] ?? '';
  let end = at;
  for (depth = 0; end < text.length && end - at < 2000; end++) {
    const char = text[end];
    if (char === '{' || char === '(' || char === '[') depth++;
    else if (char === '}' || char === ')' || char === ']') {
      if (depth-- === 0) break;
    }
  }
  return { name, options: name ? text.slice(start, end).replace(/\{[^{}]*\}/g, '') : '' };
}

/** All pictures that one source text names. */
export function requestsIn(text: string): PictureRequest[] {
  const found: PictureRequest[] = [];
  for (const match of text.matchAll(literal)) {
    const { name, options } = callAround(text, match.index);
    const number = (key: string) => {
      const value = new RegExp(`\\b${key}:\\s*(\\d+)`).exec(options)?.[1];
      return value ? Number(value) : undefined;
    };
    const request: PictureRequest = { path: match[2], control: name };
    const w = number('width');
    const h = number('height');
    const states = number('states') ?? number('stateNum');
    const sheet = /\bsheet:\s*(['"])(.+?)\1/.exec(options)?.[2];
    if (w) request.w = w;
    if (h) request.h = h;
    if (states) request.states = states;
    if (sheet) request.sheet = sheet;
    if (/\b(sizeGrid|grid)\b/.test(options)) request.sliced = true;
    found.push(request);
  }
  return found;
}

/** One request for each picture named anywhere in the client, in the order of their paths. */
function allRequests(): PictureRequest[] {
  const byPath = new Map<string, PictureRequest>();
  if (!existsSync(sources)) return [];
  const files = (readdirSync(sources, { recursive: true }) as string[])
    .filter((file) => file.endsWith('.ts') && !/\.(test|d)\.ts$|^kv3d/.test(file))
    .sort();
  for (const file of files)
    for (const request of requestsIn(readFileSync(join(sources, file), 'utf8'))) {
      const known = byPath.get(request.path);
      if (!known) byPath.set(request.path, request);
      else {
        // Several layouts may show one picture; the largest use decides its size.
        const larger = (request.w ?? 0) * (request.h ?? 0) > (known.w ?? 0) * (known.h ?? 0);
        byPath.set(request.path, larger ? { ...known, ...request } : { ...request, ...known });
      }
    }
  return [...byPath.values()].sort((a, b) => (a.path < b.path ? -1 : 1));
}

/** Atlases that opening a window loads: the window's name up to the first "_". */
function windowAtlases(): string[] {
  const file = join(sources, 'ui/UIEnum.ts');
  if (!existsSync(file)) return [];
  const shared = windowNames(readFileSync(file, 'utf8'));
  const names = [...shared.values()];
  // A feature names its own windows in one of its files, and registers them in its door.
  for (const feature of readdirSync(join(sources, 'modules'))) {
    const folder = join(sources, 'modules', feature);
    const door = join(folder, 'feature.ts');
    if (!existsSync(door)) continue;
    const files = (readdirSync(folder, { recursive: true }) as string[]).filter((name) =>
      name.endsWith('.ts'),
    );
    const own = windowNames(files.map((name) => readFileSync(join(folder, name), 'utf8')).join('\n'));
    const [, table = ''] = /windows = \{(.*?)\n?\};/s.exec(readFileSync(door, 'utf8')) ?? [];
    for (const [, constant, name] of table.matchAll(/(?:\[(\w+)\]|'?([A-Za-z]+)(?:_\w+)?'?): async/g))
      names.push(constant ? (own.get(constant) ?? '') : name);
  }
  return [...new Set(names)].filter(Boolean).sort();
}

const windowNames = (text: string) =>
  new Map(
    [...text.matchAll(/(\w+)(?::| =) '([A-Za-z]+)(?:_\w+)?'/g)].map(([, key, name]) => [key, name] as const),
  );

/** All that the client's sources ask of this builder. */
export interface Wishes {
  pictures: PictureRequest[];
  /** Every one of these must exist, if only empty: a window doesn't open without its atlas. */
  atlases: string[];
}

export function clientWishes(): Wishes {
  return { pictures: allRequests(), atlases: windowAtlases() };
}
