// What it costs the page's thread to open each window in the running game and draw its first frame: the first time,
// and again. `ONLY=Shop,Bag` limits it.
import { join } from 'node:path';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { playAs } from '../e2e/harness/playAs';
import { veteran } from '../e2e/harness/veteran';
import { startRealm } from '../realm/server/main';
import type * as guide from '../src/app/gallery/tourGuide';
import type * as log from '../src/core/Trace';
import type * as kit from '../src/kit/stage/Stage';
import { UIEnum } from '../src/ui/UIEnum';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import type { Figures } from './run';

const GUIDE = '/src/app/gallery/tourGuide.ts';
const STAGE = '/src/kit/stage/Stage.ts';
const SLOWEST = 8;
/** Milliseconds. */
const FRAME = 1000 / 60;
const wanted = new RegExp((process.env.ONLY ?? '').replaceAll(',', '|'), 'i');
/** Open before the game is, so their first time is long past. */
const early: string[] = [UIEnum.LOADING, UIEnum.CREATE_ROLE];

export async function run(): Promise<Figures> {
  const folder = join(import.meta.dirname, '../build/bench-windows');
  await bundleClient(folder);
  const realm = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': folder }) });
  try {
    const { player } = await playAs(realm, veteran);
    const stops = await player.use(GUIDE, (module: typeof guide) => module.stops);
    await player.settle();
    // The world's frames would be counted too.
    await player.use(STAGE, ({ stage }: typeof kit) => stage.stop());
    // As for players: only a developer's page logs every message.
    await player.use('/src/core/Trace.ts', ({ Trace }: typeof log) => (Trace.isLocal = false));
    // Or most frames would not be drawn.
    await player.use(STAGE, ({ stage }: typeof kit) => Reflect.deleteProperty(stage, 'draw'));
    const devTools = await player.page.context().newCDPSession(player.page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const busy = async () =>
      (await devTools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!
        .value * 1000;
    const frame = () => player.use(STAGE, ({ stage }: typeof kit) => stage.frame(performance.now()));
    const timeOf = async (work: () => Promise<void>) => {
      const before = await busy();
      await work();
      return (await busy()) - before;
    };
    const opening = async (name: string) => {
      await frame();
      const time = await timeOf(() =>
        player.use(GUIDE, ({ openWhole }: typeof guide, one: string) => openWhole(one), name),
      );
      // What the realm answers, and the pictures that this asks for, are there by the next opening.
      await player.settle();
      await frame();
      await player.use(GUIDE, ({ close }: typeof guide) => close());
      await frame();
      return time;
    };

    const times: { name: string; first: number; second: number }[] = [];
    const idle: number[] = [];
    for (const { name, commands, clicks } of stops) {
      if (commands.length || clicks.length || early.includes(name) || !wanted.test(name)) continue;
      times.push({ name, first: await opening(name), second: await opening(name) });
      idle.push(await timeOf(frame));
    }
    const middle = (list: number[]) => list.toSorted((a, b) => a - b)[list.length >> 1].toFixed(1);
    const slowest = (which: 'first' | 'second') =>
      times
        .toSorted((a, b) => b[which] - a[which])
        .slice(0, SLOWEST)
        .map((one) => `${one.name} ${one[which].toFixed(1)}`)
        .join(', ');
    return {
      windows: times.length,
      'a frame without an opening, median (ms)': middle(idle),
      'first opening, median (ms)': middle(times.map(({ first }) => first)),
      'the slowest first openings (ms)': slowest('first'),
      'second opening, median (ms)': middle(times.map(({ second }) => second)),
      'the slowest second openings (ms)': slowest('second'),
      'second openings that take longer than a frame': times.filter(({ second }) => second > FRAME).length,
    };
  } finally {
    await closeBrowser();
    await realm.stop();
  }
}
