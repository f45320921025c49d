// 100 animated characters, drawn by the client's engine and by three.js in one run.
import { join } from 'node:path';
import { chromium, type Page } from 'playwright';
import { createServer } from 'vite';
import type { Bench } from './charactersPage.ts';

declare const bench: Bench;

const browserArguments = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  // Room for what 50 frames allocate, so that no collection runs while it is counted.
  '--js-flags=--min-semi-space-size=64 --max-semi-space-size=128',
];

export async function run(): Promise<Record<string, string | number>> {
  const server = await createServer({
    configFile: false,
    root: join(import.meta.dirname, '..'),
    cacheDir: 'build/vite-bench',
    logLevel: 'error',
    optimizeDeps: { entries: ['bench/characters.html'] },
    // Isolated pages have the finer clock.
    server: {
      port: 0,
      hmr: false,
      watch: null,
      headers: {
        'Cross-Origin-Opener-Policy': 'same-origin',
        'Cross-Origin-Embedder-Policy': 'require-corp',
      },
    },
  });
  await server.listen();
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: browserArguments,
  });
  try {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    page.on('pageerror', (error) => console.error(error));
    await page.goto(new URL('bench/characters.html', server.resolvedUrls!.local[0]).href);
    await page.waitForFunction(() => 'bench' in window);
    const first = await page.evaluate(() => bench.firstFrame());
    const own = await figures(page, 'own');
    const three = await figures(page, 'three');
    const ms = (time: number) => `${time.toFixed(2)} ms`;
    return {
      'script time per frame': `${ms(own.time)} (three.js ${ms(three.time)})`,
      'GL calls per character': `${own.calls / 100} (three.js ${three.calls / 100})`,
      'bytes allocated per frame': `${own.bytes} (three.js ${three.bytes})`,
      'from a role of 15 actions to its first frame': `${ms(first.time)}, ${first.frames} frames`,
    };
  } finally {
    await browser.close();
    await server.close();
  }
}

async function figures(page: Page, who: 'own' | 'three') {
  await page.evaluate((who) => bench.show(who), who);
  const time = await page.evaluate(() => bench.scriptTime());
  const devTools = await page.context().newCDPSession(page);
  const allocated = async (frames: number) => {
    await devTools.send('HeapProfiler.collectGarbage');
    const before = await devTools.send('Runtime.getHeapUsage');
    await page.evaluate((count) => bench.frames(count), frames);
    const after = await devTools.send('Runtime.getHeapUsage');
    return after.usedSize - before.usedSize;
  };
  await allocated(0);
  // What asking alone allocates doesn't count.
  const bytes = Math.round(((await allocated(50)) - (await allocated(0))) / 50);
  return { time, bytes, calls: await page.evaluate(() => bench.glCalls()) };
}

if (process.argv[1] === import.meta.filename) console.table(await run());
