// The interface kit: a long list and a full screen.
import type { bench as Bench } from './kitPage';
import { openPage } from './openPage';
import type { Figures } from './run';

declare const bench: typeof Bench;

export async function run(): Promise<Figures> {
  return openPage('kit.html', async ({ page, allocated }) => {
    const fling = await page.evaluate(() => bench.fling());
    // What code leaves behind when it first runs doesn't count.
    await page.evaluate(() => bench.scroll(200));
    const grown = await allocated(() => page.evaluate(() => bench.scroll(50)));
    const screen = await page.evaluate(() => bench.fullScreen());
    return {
      'list of 10,000 rows: cells built': fling.cells,
      'list of 10,000 rows flung: script per frame (ms)': fling.time.toFixed(2),
      'list of 10,000 rows scrolled: bytes allocated per frame': Math.round(grown / 50),
      '300 labels and 200 pictures: draw calls': screen.calls,
      '300 labels and 200 pictures: script per frame (ms)': screen.time.toFixed(2),
    };
  });
}
