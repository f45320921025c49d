// The interface kit: the first download, a long list and a full screen.
import { gzipSync } from 'node:zlib';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import type { bench as Bench } from './kitPage';
import { openPage } from './openPage';
import type { Figures } from './run';

declare const bench: typeof Bench;

/** Compressed bytes of the scripts that arrive before the login screen shows. */
async function firstDownload() {
  const outDir = join(import.meta.dirname, '../build/bench-client');
  await build({ logLevel: 'error', build: { outDir, emptyOutDir: true, manifest: true } });
  const manifest = JSON.parse(readFileSync(join(outDir, '.vite/manifest.json'), 'utf8')) as Record<
    string,
    { file: string; imports?: string[] }
  >;
  const files = new Set<string>();
  const add = (key: string) => {
    const { file, imports = [] } = manifest[key];
    if (files.has(file)) return;
    files.add(file);
    imports.forEach(add);
  };
  add('index.html');
  add('src/modules/login/LoginGameMediator.ts');
  return [...files].reduce((sum, file) => sum + gzipSync(readFileSync(join(outDir, file))).length, 0);
}

export async function run(): Promise<Figures> {
  const bytes = await firstDownload();
  return openPage('kit.html', async ({ page, allocated }) => {
    const fling = await page.evaluate(() => bench.fling());
    // What code leaves behind when it first runs doesn't count.
    await page.evaluate(() => bench.scroll(200));
    const grown = await allocated(() => page.evaluate(() => bench.scroll(50)));
    const screen = await page.evaluate(() => bench.fullScreen());
    return {
      'script before the login screen (KB, compressed)': (bytes / 1024).toFixed(0),
      'list of 10,000 rows: cells built': fling.cells,
      'list of 10,000 rows flung: script per frame (ms)': fling.time.toFixed(2),
      'list of 10,000 rows scrolled: bytes allocated per frame': Math.round(grown / 50),
      '300 labels and 200 pictures: draw calls': screen.calls,
      '300 labels and 200 pictures: script per frame (ms)': screen.time.toFixed(2),
    };
  });
}
