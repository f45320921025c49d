// 100 bursts of 50 particles, played by the client's own engine and by three.quarks in one run.
import type { Bench, Who } from './effectsPage';
import { openPage, type BenchPage } from './openPage';
import type { Figures } from './run';

/**
 * Writes one burst as an effect file, hands it to the page and measures three scenes there, one
 * after the other. `takeBurst` comes first because the own scene asks for that burst by its
 * address.
 */
declare const bench: Bench;

const WARM_UP = 2000;
/**
 * One full round in the page, so each of the 100 effects starts again exactly once while memory is
 * counted.
 */
const FRAMES = 60;

export async function run(): Promise<Figures> {
  const { burst } = await import('../realm/content/particles/recipes');
  const { effectFile } = await import('../realm/content/particles/writer');
  // Has to agree with `theirs` in the page, or the comparison means nothing: 50 particles of size
  // 16 that shrink to 0.3, with a life of 1000 ms here and 1 s there.
  const sparks = {
    picture: 'spark',
    count: 50,
    life: 1000,
    size: 16,
    growTo: 0.3,
    color: [0xffcc44, 0xdd3300],
  } as const;
  const file = effectFile([burst({ ...sparks, towards: [0, 1, 0], cone: 30, speed: 200, gravity: 300 })]);
  return openPage('effects.html', async (open) => {
    // The bytes travel as a plain list of numbers, which the page packs into a Uint8Array again.
    await open.page.evaluate((bytes) => bench.takeBurst(bytes), [...file]);
    const own = await measure(open, 'own');
    const start = await open.page.evaluate(() => bench.startAndEnd());
    const mixed = await measure(open, 'mixed');
    const quarks = await measure(open, 'quarks');
    return {
      'script time per frame (ms)': `${own.time} (three.quarks ${quarks.time})`,
      'GL calls per frame': `${own.calls} (three.quarks ${quarks.calls})`,
      'bytes allocated per frame': `${own.bytes} (three.quarks ${quarks.bytes})`,
      'starting and ending one (µs)': start.toFixed(1),
      '100 of all common effects, turned and moving': `${mixed.time} ms, ${mixed.calls} GL calls, ${mixed.bytes} bytes`,
    };
  });
}

async function measure({ page, allocated }: BenchPage, who: Who) {
  await page.evaluate((who) => bench.show(who), who);
  // What is not compiled yet takes memory for its numbers.
  await page.evaluate((frames) => bench.frames(frames), who === 'quarks' ? FRAMES : WARM_UP);
  const time = await page.evaluate(() => bench.scriptTime());
  const bytes = await allocated(() => page.evaluate((frames) => bench.frames(frames), FRAMES));
  const calls = await page.evaluate(() => bench.glCalls());
  return { time: time.toFixed(2), bytes: Math.round(bytes / FRAMES), calls };
}
