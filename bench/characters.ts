// 100 animated characters, drawn by the client's own engine and by three.js in one run.
import type { Bench } from './charactersPage';
import { openPage, type BenchPage } from './openPage';
import type { Figures } from './run';

/**
 * It exists in the page alone: only functions handed to evaluate may use it.
 */
declare const bench: Bench;

const WARM_UP = 1000;
const FRAMES = 50;

/**
 * The first frame is measured before either crowd is shown, so no scene of a hundred has run in
 * the page by then.
 */
export function run(): Promise<Figures> {
  return openPage('characters.html', async (open) => {
    const first = await open.page.evaluate(() => bench.firstFrame());
    const own = await measure(open, 'own');
    const three = await measure(open, 'three');
    return {
      'script time per frame (ms)': `${own.time} (three.js ${three.time})`,
      'GL calls per character': `${own.calls} (three.js ${three.calls})`,
      'bytes allocated per frame': `${own.bytes} (three.js ${three.bytes})`,
      'from a role of 15 actions to its first frame (ms)': first.time.toFixed(0),
      'frames until then': first.frames,
    };
  });
}

/**
 * The scene has to be shown first, as the other calls use whatever was shown last. Memory is
 * weighed only after the warm-up.
 */
async function measure({ page, allocated }: BenchPage, who: 'own' | 'three') {
  await page.evaluate((who) => bench.show(who), who);
  const time = await page.evaluate(() => bench.scriptTime());
  // What is not compiled yet takes memory for its numbers.
  await page.evaluate((frames) => bench.frames(frames), WARM_UP);
  const bytes = await allocated(() => page.evaluate((frames) => bench.frames(frames), FRAMES));
  const calls = await page.evaluate(() => bench.glCalls());
  // The 100 is the page's COUNT and has to change with it. Bytes are for one frame of the whole
  // crowd.
  return { time: time.toFixed(2), bytes: Math.round(bytes / FRAMES), calls: (calls / 100).toFixed(1) };
}
