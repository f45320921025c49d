// What it costs the page's thread to open each registered window in the running game, the first time and again.
import { join } from 'node:path';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { playAs } from '../e2e/harness/playAs';
import { veteran } from '../e2e/harness/veteran';
import { startRealm } from '../realm/server/main';
import type * as guide from '../src/app/gallery/tourGuide';
import type * as kit from '../src/kit/stage/Stage';
import { UIEnum } from '../src/ui/UIEnum';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import type { Figures } from './run';

const GUIDE = '/src/app/gallery/tourGuide.ts';
const SLOWEST = 5;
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
    await player.use('/src/kit/stage/Stage.ts', ({ stage }: typeof kit) => stage.stop());
    const devTools = await player.page.context().newCDPSession(player.page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const busy = async () =>
      (await devTools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!
        .value * 1000;
    const opening = async (name: string) => {
      const before = await busy();
      await player.use(GUIDE, ({ openWhole }: typeof guide, wanted: string) => openWhole(wanted), name);
      const time = (await busy()) - before;
      await player.use(GUIDE, ({ close }: typeof guide) => close());
      return time;
    };

    const times: { name: string; first: number; second: number }[] = [];
    for (const { name, path, commands } of stops) {
      if (name !== path || commands.length || early.includes(name)) continue;
      times.push({ name, first: await opening(name), second: await opening(name) });
    }
    times.sort((a, b) => b.first - a.first);
    const middle = { ...times[times.length >> 1], name: `the middle one of ${times.length}` };
    return Object.fromEntries(
      [...times.slice(0, SLOWEST), middle].map(({ name, first, second }) => [
        `${name}: script of the first and the second opening (ms)`,
        `${first.toFixed(1)}, ${second.toFixed(1)}`,
      ]),
    );
  } finally {
    await closeBrowser();
    await realm.stop();
  }
}
