// Builds the game's content into build/content/. With names, only those builders: `npm run content -- tables`.
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ContentBuild } from './building/ContentBuild';
import * as folders from './building/folders';
import type { Builder } from './building/Job';

/** Every folder here that has a `build.ts` is a builder. */
const builders: Record<string, () => Promise<Builder>> = {};
for (const name of readdirSync(import.meta.dirname).sort()) {
  const file = join(import.meta.dirname, name, 'build.ts');
  if (existsSync(file)) builders[name] = () => import(pathToFileURL(file).href);
}

try {
  await new ContentBuild({ ...folders, log: console.log }).run(builders, process.argv.slice(2));
} catch (error) {
  console.error(error instanceof Error ? error.stack : error);
  process.exitCode = 1;
}
