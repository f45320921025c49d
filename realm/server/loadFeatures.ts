import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Feature } from './feature';

/** Every file in `game/` is a feature, and so is every folder there with an `index.ts`. */
export function loadFeatures(): Promise<Feature[]> {
  const folder = join(import.meta.dirname, 'game');
  const files = readdirSync(folder)
    .sort()
    .map((name) => (name.endsWith('.ts') ? join(folder, name) : join(folder, name, 'index.ts')))
    .filter((file) => !file.endsWith('.test.ts') && existsSync(file));
  return Promise.all(files.map((file) => import(pathToFileURL(file).href) as Promise<Feature>));
}
