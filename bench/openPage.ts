import { join } from 'node:path';
import { chromium, type Page } from 'playwright';
import { createServer } from 'vite';
import { chromiumPath, HANGING, softwareGl } from '../tools/chromium.ts';

export interface BenchPage {
  page: Page;
  /** Bytes that a call in the page allocates, without what asking alone costs. */
  allocated: (work: () => Promise<unknown>) => Promise<number>;
}

const browserArguments = [
  ...softwareGl,
  '--ignore-gpu-blocklist',
  // Room for what some frames allocate, so that no collection runs while it is counted.
  '--js-flags=--min-semi-space-size=64 --max-semi-space-size=128',
];

/** Opens a page of this folder in Chromium, once it has put `bench`, or what `global` names, on its window. */
export async function openPage<T>(
  file: string,
  work: (page: BenchPage) => Promise<T>,
  global = 'bench',
): Promise<T> {
  const server = await createServer({
    root: join(import.meta.dirname, '..'),
    logLevel: 'error',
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
    executablePath: chromiumPath,
    args: browserArguments,
  });
  try {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    // Without a bundle, a page with the game's world takes a thousand files.
    page.setDefaultTimeout(HANGING);
    page.on('pageerror', (error) => console.error(error));
    await page.goto(new URL(`bench/${file}`, server.resolvedUrls!.local[0]).href);
    await page.waitForFunction((name) => name in window, global);
    const devTools = await page.context().newCDPSession(page);
    const growth = async (call: () => Promise<unknown>) => {
      await devTools.send('HeapProfiler.collectGarbage');
      const before = await devTools.send('Runtime.getHeapUsage');
      await call();
      return (await devTools.send('Runtime.getHeapUsage')).usedSize - before.usedSize;
    };
    const idle = () => growth(() => page.evaluate(() => 0));
    await idle();
    return await work({ page, allocated: async (call) => (await growth(call)) - (await idle()) });
  } finally {
    await browser.close();
    await server.close();
  }
}
