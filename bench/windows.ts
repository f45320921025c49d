// What it costs the page's thread to open each window in the running game and draw its first frame: the first time,
// and again. The median of several players; `ROUNDS=1` sends one. `ONLY=Shop,Bag` limits the windows.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { playAs } from '../e2e/harness/playAs';
import { veteran } from '../e2e/harness/veteran';
import type * as guide from '../gallery/tourGuide';
import { type Realm, startRealm } from '../realm/server/main';
import type * as log from '../src/core/Trace';
import type * as kit from '../src/kit/stage/Stage';
import { UIEnum } from '../src/ui/UIEnum';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { printTop, timesOf } from './printTop';
import type { Figures } from './run';

const GUIDE = '/gallery/tourGuide.ts';
const STAGE = '/src/kit/stage/Stage.ts';
const SLOWEST = 8;
/** Milliseconds. */
const FRAME = 1000 / 60;
const { ONLY = '', PROFILE, ROUNDS = PROFILE ? 1 : 3 } = process.env;
const wanted = new RegExp(ONLY.replaceAll(',', '|'), 'i');
/** Open before the game is, so their first time is long past. */
const early: string[] = [UIEnum.LOADING, UIEnum.CREATE_ROLE];

interface Opening {
  name: string;
  first: number;
  second: number;
  /** A frame while the window is closed. */
  idle: number;
}

const folder = join(import.meta.dirname, '../build/bench-windows');

export async function run(): Promise<Figures> {
  await bundleClient(folder);
  const realm = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': folder }) });
  try {
    const rounds: Opening[][] = [];
    while (rounds.length < Number(ROUNDS)) rounds.push(await openAll(realm));
    const times = rounds[0].map(({ name }, i) => {
      const middleOf = (which: 'first' | 'second' | 'idle') => middle(rounds.map((round) => round[i][which]));
      return { name, first: middleOf('first'), second: middleOf('second'), idle: middleOf('idle') };
    });
    const slowest = (which: 'first' | 'second') =>
      times
        .toSorted((a, b) => b[which] - a[which])
        .slice(0, SLOWEST)
        .map((one) => `${one.name} ${one[which].toFixed(1)}`)
        .join(', ');
    const median = (which: 'first' | 'second' | 'idle') => middle(times.map((one) => one[which])).toFixed(1);
    return {
      windows: times.length,
      'a frame without an opening, median (ms)': median('idle'),
      'first opening, median (ms)': median('first'),
      'the slowest first openings (ms)': slowest('first'),
      'second opening, median (ms)': median('second'),
      'the slowest second openings (ms)': slowest('second'),
      'second openings that take longer than a frame': times.filter(({ second }) => second > FRAME).length,
    };
  } finally {
    await closeBrowser();
    await realm.stop();
  }
}

const middle = (list: number[]) => list.toSorted((a, b) => a - b)[list.length >> 1];

/** Somebody new to the page opens each window twice. */
async function openAll(realm: Realm): Promise<Opening[]> {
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
  const opening = async (name: string, around = (work: () => Promise<void>) => work()) => {
    await frame();
    const time = await timeOf(() =>
      around(() => player.use(GUIDE, ({ openWhole }: typeof guide, one: string) => openWhole(one), name)),
    );
    // What the realm answers, and the pictures that this asks for, are there by the next opening.
    await player.settle();
    await frame();
    await player.use(GUIDE, ({ close }: typeof guide) => close());
    await frame();
    return time;
  };

  const shares: [string, number][] = [];
  if (PROFILE) {
    await devTools.send('Profiler.enable');
    await devTools.send('Profiler.setSamplingInterval', { interval: 200 });
  }
  const profiled = async (work: () => Promise<void>) => {
    await devTools.send('Profiler.start');
    await work();
    const { profile } = await devTools.send('Profiler.stop');
    shares.push(...timesOf(profile, 1));
    writeFileSync(`${folder}.cpuprofile`, JSON.stringify(profile));
  };

  const openings: Opening[] = [];
  for (const { name, commands, clicks } of stops) {
    if (commands.length || clicks.length || early.includes(name) || !wanted.test(name)) continue;
    const first = await opening(name, PROFILE ? profiled : undefined);
    openings.push({ name, first, second: await opening(name), idle: await timeOf(frame) });
  }
  if (PROFILE)
    printTop(
      'ms',
      shares.map(([name, time]) => [name, time / openings.length]),
    );
  await player.page.context().close();
  return openings;
}
