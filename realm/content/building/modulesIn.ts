import { existsSync, readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

export interface Found<T> {
  /** The file's name without its ending. */
  name: string;
  url: URL;
  exports: T;
}

/** Loads every file of a folder but its tests, in the order of their names: a new one needs no entry anywhere. */
export async function modulesIn<T>(folder: URL): Promise<Found<T>[]> {
  const path = fileURLToPath(folder);
  const files = existsSync(path) ? readdirSync(path).filter((name) => /(?<!\.test)\.ts$/.test(name)) : [];
  return Promise.all(
    files.sort().map(async (file) => {
      const url = pathToFileURL(join(path, file));
      const exports: T = await import(/* @vite-ignore */ url.href);
      return { name: basename(file, '.ts'), url, exports };
    }),
  );
}
