// What the built client downloads: before the login screen, and for the game behind it.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, type Manifest } from 'vite';
import type { Figures } from './run';

const outDir = join(import.meta.dirname, '../build/bench-client');

export async function run(): Promise<Figures> {
  await build({ logLevel: 'error', build: { outDir, emptyOutDir: true, manifest: true } });
  const manifest = JSON.parse(readFileSync(join(outDir, '.vite/manifest.json'), 'utf8')) as Manifest;
  const counted = new Set<string>();
  /** Compressed bytes of a script and its imports, without those that have come before. */
  const bytesOf = (key: string): number => {
    const { file, imports = [] } = manifest[key];
    if (counted.has(file) || !file.endsWith('.js')) return 0;
    counted.add(file);
    return imports.reduce(
      (sum, one) => sum + bytesOf(one),
      gzipSync(readFileSync(join(outDir, file))).length,
    );
  };
  const kilobytes = (...keys: string[]) =>
    (keys.reduce((sum, key) => sum + bytesOf(key), 0) / 1024).toFixed(0);
  return {
    'script before the login screen (KB, compressed)': kilobytes(
      'index.html',
      'src/modules/login/LoginGameMediator.ts',
    ),
    "the game's own script (KB, compressed)": kilobytes('src/app/game/startGame.ts'),
    'script that comes on demand, windows above all (KB, compressed)': kilobytes(...Object.keys(manifest)),
  };
}
