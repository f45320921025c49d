// 100 people and monsters who walk in view, in the town with its ground, names and shadows.
import type { bench as Bench } from './crowdPage';
import { openPage } from './openPage';
import type { Figures } from './run';

declare const bench: typeof Bench;

const WARM_UP = 1000;
const FRAMES = 50;
const TRIES = 5;

export function run(): Promise<Figures> {
  return openPage('crowd.html', async ({ page, allocated }) => {
    const { total, systems, scene3d, stage2d } = await page.evaluate(() => bench.times());
    // What is not compiled yet takes memory for its numbers, and compiling takes some now and then.
    await page.evaluate((frames) => bench.frames(frames), WARM_UP);
    let bytes = Infinity;
    for (let i = 0; i < TRIES; i++) {
      const grown = await allocated(() => page.evaluate((frames) => bench.frames(frames), FRAMES));
      bytes = Math.min(bytes, grown);
    }
    return {
      'walking in view': await page.evaluate(() => bench.walking()),
      'script per frame (ms)': total.toFixed(2),
      'of it systems (ms)': systems.toFixed(2),
      'of it 2D stage (ms)': stage2d.toFixed(2),
      'of it 3D scene (ms)': scene3d.toFixed(2),
      'bytes allocated per frame': Math.round(bytes / FRAMES),
    };
  });
}
