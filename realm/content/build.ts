// Builds the game's content into build/content/, the folder that the client knows as "web/".
// Each builder runs again only when its sources have changed.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

const root = join(import.meta.dirname, '../..');
export const contentFolder = join(root, 'build/content');

/** Writes one file of the content; the path is relative to the content folder. */
export type WriteFile = (path: string, data: Uint8Array | string) => void;

interface Builder {
  name: string;
  /** Files and folders whose change makes the builder run again, besides its own folder. */
  inputs: string[];
  /** Further text that counts as a source: what a builder reads out of files too many to hash whole. */
  extra?: () => Promise<string>;
  load: () => Promise<{ build: (write: WriteFile) => Promise<void> | void }>;
}

const builders: Builder[] = [
  {
    name: 'pictures',
    inputs: [],
    extra: async () => JSON.stringify((await import('./pictures/requests')).clientWishes()),
    load: () => import('./pictures/build'),
  },
  {
    name: 'effects',
    inputs: [
      'realm/content/pictures/pack.ts',
      'realm/content/pictures/encode.ts',
      'realm/content/pictures/paint',
    ],
    load: () => import('./effects/build'),
  },
  {
    name: 'models',
    inputs: ['src/kv3d/files'],
    load: () => import('./models/build'),
  },
  {
    name: 'tables',
    inputs: [
      'src/core',
      'src/world',
      'src/modules',
      'realm/content/maps/layout',
      'realm/content/pictures/icons.ts',
    ],
    load: () => import('./tables/build'),
  },
  {
    name: 'maps',
    inputs: ['src/world/map/MapConfigFile.ts', 'src/world/nav/traceOutlines.ts'],
    load: () => import('./maps/build'),
  },
  {
    // Stays last: it reads what the others wrote.
    name: 'versions',
    inputs: ['realm/content/tables/versions.ts'],
    extra: async () => stampsOf(builders.map((builder) => builder.name)),
    load: () => import('./tables/versions'),
  },
];

/** Changes whenever one of those builders has run with other sources. */
function stampsOf(names: string[]): string {
  return names
    .filter((name) => name !== 'versions')
    .map((name) => join(root, 'build/stamps', name))
    .map((stamp) => (existsSync(stamp) ? readFileSync(stamp, 'utf8') : ''))
    .join();
}

function hashTree(hash: ReturnType<typeof createHash>, path: string) {
  if (!existsSync(path)) return;
  if (statSync(path).isDirectory()) {
    for (const name of readdirSync(path).sort()) hashTree(hash, join(path, name));
  } else if (!path.endsWith('.test.ts')) {
    hash.update(relative(root, path)).update(readFileSync(path));
  }
}

const write: WriteFile = (path, data) => {
  const file = join(contentFolder, path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, data);
};

/** Runs the builders whose sources changed since their last run; `only` limits it to those names. */
export async function buildContent(only: string[] = []) {
  for (const builder of builders) {
    if (only.length && !only.includes(builder.name)) continue;
    const hash = createHash('sha256');
    for (const input of [`realm/content/${builder.name}`, ...builder.inputs])
      hashTree(hash, join(root, input));
    if (builder.extra) hash.update(await builder.extra());
    const digest = hash.digest('hex');
    const stamp = join(root, 'build/stamps', builder.name);
    if (existsSync(stamp) && readFileSync(stamp, 'utf8') === digest) continue;
    const start = performance.now();
    const { build } = await builder.load();
    await build(write);
    mkdirSync(dirname(stamp), { recursive: true });
    writeFileSync(stamp, digest);
    console.log(`Built ${builder.name} in ${((performance.now() - start) / 1000).toFixed(1)} s`);
  }
}

if (process.argv[1] === import.meta.filename) await buildContent(process.argv.slice(2));
