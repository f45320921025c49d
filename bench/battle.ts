// A battle under the whole main screen: 100 fighters in view, 30 casts a second with their effects, numbers and drops.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { playAs } from '../e2e/harness/playAs';
import { veteran } from '../e2e/harness/veteran';
import { qingye } from '../realm/content/maps/layout/qingye';
import { startRealm } from '../realm/server/main';
import { tileOf } from '../realm/server/scene/places';
import { sceneOf } from '../realm/server/scene/Scene';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { type Battle, joinBattle } from './battlePage';
import { battleScript } from './battleScript';
import type { Bench } from './charactersPage';
import { openPage } from './openPage';
import { printTop, timesOf } from './printTop';
import type { Figures } from './run';

declare const battle: Battle;
declare const bench: Bench;

/** Frames. */
const WARM_UP = 1200;
const TIMED = 600;
const WEIGHED = 300;
/** The middle one counts: now and then somebody chats, or a minute ends. */
const WEIGHINGS = 3;
/** Bytes between two samples of the heap's profiler. */
const SAMPLING = 256;

interface HeapNode {
  callFrame: { functionName: string };
  selfSize: number;
  children: HeapNode[];
}

export async function run(): Promise<Figures> {
  const figures = await fight();
  const bare = await openPage('characters.html', async ({ page }) => {
    await page.evaluate(() => bench.show('three'));
    return page.evaluate(() => bench.scriptTime());
  });
  return { ...figures, 'three.js, for 100 bare bodies (ms)': bare.toFixed(2) };
}

async function fight(): Promise<Figures> {
  const folder = join(import.meta.dirname, '../build/bench-battle');
  await bundleClient(folder);
  const realm = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': folder }) });
  try {
    // The realm only lets the player in: the battle is a script of its messages, so that every run is the same.
    const field = tileOf(qingye.monsters[1].at);
    sceneOf(realm.game).map(qingye.id)!.sprites.clear();
    const { player } = await playAs(realm, {
      ...veteran,
      seat: { draws: true },
      prepare(character) {
        veteran.prepare?.(character);
        Object.assign(character.common, { mapId: qingye.id, point: create(SpritePointSchema, field) });
      },
    });
    const { page } = player;
    await page.evaluate(
      joinBattle,
      battleScript(qingye.id, field, WARM_UP + TIMED + (3 * WEIGHINGS + 2) * WEIGHED),
    );
    await page.evaluate((frames) => battle.playUntimed(frames), WARM_UP);
    const devTools = await page.context().newCDPSession(page);
    const { times, parts, drawCalls } = await page.evaluate((frames) => battle.play(frames), TIMED);

    const weigh = async () => {
      await devTools.send('HeapProfiler.startSampling', {
        samplingInterval: SAMPLING,
        includeObjectsCollectedByMajorGC: true,
        includeObjectsCollectedByMinorGC: true,
      });
      await page.evaluate((frames) => battle.playUntimed(frames), WEIGHED);
      return (await devTools.send('HeapProfiler.stopSampling')).profile;
    };
    // A collection of all garbage takes compiled code along whose objects have gone, and until that is compiled again
    // every number takes memory. The browser has one when it likes, a weighing at its end: so all runs are alike.
    await weigh();
    const afterCollection: Weighing[] = [];
    const usual: Weighing[] = [];
    while (usual.length < WEIGHINGS) {
      afterCollection.push(weighingOf(await weigh()));
      await page.evaluate((frames) => battle.playUntimed(frames), WEIGHED);
      usual.push(weighingOf(await weigh()));
    }
    const { profile, heap, bytes } = middle(usual);
    if (process.env.PROFILE) {
      writeFileSync(`${folder}.heapprofile`, JSON.stringify(profile));
      printTop('bytes', heap);
      // Last, as it throws away compiled code.
      await devTools.send('Profiler.enable');
      await devTools.send('Profiler.start');
      await page.evaluate((frames) => battle.play(frames), WEIGHED);
      printTop('ms', timesOf((await devTools.send('Profiler.stop')).profile, WEIGHED));
    }
    if (player.errors.length) throw new Error(player.errors.join('\n'));

    const sorted = times.toSorted((a, b) => a - b);
    const perFrame = (sum: number) => (sum / TIMED).toFixed(2);
    return {
      'script per frame, mean and median (ms)': `${perFrame(sum(times))}, ${sorted[TIMED / 2].toFixed(2)}`,
      ...Object.fromEntries(
        Object.entries(parts).map(([part, time]) => [`of it ${part} (ms)`, perFrame(time)]),
      ),
      'the slowest frame in a hundred (ms)': sorted[Math.floor(TIMED * 0.99)].toFixed(2),
      'draw calls per frame': Math.round(drawCalls / TIMED),
      'bytes allocated per frame': Math.round(bytes),
      'the same after a collection of garbage': Math.round(middle(afterCollection).bytes),
    };
  } finally {
    await closeBrowser();
    await realm.stop();
  }
}

interface Weighing {
  profile: { head: HeapNode };
  heap: [string, number][];
  bytes: number;
}

function weighingOf(profile: Weighing['profile']): Weighing {
  const heap = allocations(profile.head);
  return { profile, heap, bytes: sum(heap.map(([, bytes]) => bytes)) };
}

const middle = (weighings: Weighing[]) =>
  weighings.toSorted((a, b) => a.bytes - b.bytes)[weighings.length >> 1];

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);

/** Bytes a frame, by function and its caller. */
function allocations(
  { callFrame: { functionName }, selfSize, children }: HeapNode,
  caller = '',
): [string, number][] {
  return [
    [`${functionName} < ${caller}`, selfSize / WEIGHED],
    ...children.flatMap((child) => allocations(child, functionName)),
  ];
}
