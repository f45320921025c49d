import { atlases } from './atlases';
import { encode } from './encode';
import { files } from './files';
import { imagine } from './imagine';
import { pack, render } from './pack';
import { paintings } from './paintings';
import type { Pictures } from './Picture';
import type { PictureRequest, Wishes } from './requests';

/** One piece of the work, done by one worker: an atlas, a group of files or a big painting. */
export interface Job {
  kind: 'atlas' | 'files' | 'painting';
  name: string;
  /** Pictures that the client's layouts ask for here. */
  requests: PictureRequest[];
}

export interface Output {
  path: string;
  data: Uint8Array;
}

export interface Result {
  outputs: Output[];
  /** Pictures that nobody drew by hand. */
  imagined: string[];
}

/**
 * The stage is enlarged on most screens: 1.5 times on phones and at 1920 x 1080. Twice the density in WebP takes no
 * more bytes than once in PNG.
 */
const atlasLook = { scale: 2, format: 'webp' } as const;

/** Where a requested picture lies: in an atlas, or as a file of its own below one of these folders. */
export function placeOf(path: string): { atlas?: string; name: string } {
  if (/^(bigImage|assets|res|content)\//.test(path)) return { name: path };
  const [folder, ...rest] = path.split('/');
  // The client puts the module folder before names like "common/img_boom.png".
  if (/^[a-z]/.test(folder) && folder !== 'prevLoad') return { name: `assets/ui/module/${path}` };
  return { atlas: folder, name: rest.join('/') };
}

function drawnFiles(): Set<string> {
  return new Set([...Object.values(files).flatMap((group) => Object.keys(group)), ...Object.keys(paintings)]);
}

export function planJobs(wishes: Wishes): Job[] {
  const drawn = drawnFiles();
  const byAtlas = new Map<string, PictureRequest[]>(
    [...Object.keys(atlases), ...wishes.atlases].map((name) => [name, []]),
  );
  const loose: PictureRequest[] = [];
  for (const request of wishes.pictures) {
    const { atlas, name } = placeOf(request.path);
    if (atlas) {
      if (!byAtlas.has(atlas)) byAtlas.set(atlas, []);
      if (!atlases[atlas]?.[name]) byAtlas.get(atlas)!.push(request);
    } else if (!drawn.has(name)) loose.push(request);
  }
  return [
    ...Object.keys(paintings).map((name): Job => ({ kind: 'painting', name, requests: [] })),
    ...Object.keys(files).map((name): Job => ({ kind: 'files', name, requests: [] })),
    ...[...byAtlas].map(([name, list]): Job => ({ kind: 'atlas', name, requests: list })),
    ...(loose.length ? [{ kind: 'files', name: 'requested', requests: loose } satisfies Job] : []),
  ];
}

export async function run({ kind, name, requests }: Job): Promise<Result> {
  if (kind === 'painting') {
    return { outputs: [{ path: name, data: await encode(paintings[name](), name) }], imagined: [] };
  }
  const wanted = Object.fromEntries(
    requests.map((request) => [placeOf(request.path).name, imagine(request)]),
  );
  const imagined = requests.map((request) => request.path);
  if (kind === 'atlas') {
    const { file, pages } = pack(name, { ...atlases[name], ...wanted }, atlasLook);
    const outputs = await Promise.all(
      pages.map(async (page, i) => {
        const path = `res/atlas/${file.pages[i]}`;
        return { path, data: await encode(page, path) };
      }),
    );
    const text = new TextEncoder().encode(JSON.stringify(file));
    return { outputs: [{ path: `res/atlas/${name}.atlas`, data: text }, ...outputs], imagined };
  }
  const pictures: Pictures = { ...files[name], ...wanted };
  const outputs = await Promise.all(
    Object.entries(pictures).map(async ([path, picture]) => ({
      path,
      data: await encode(render(picture), path),
    })),
  );
  return { outputs, imagined };
}
