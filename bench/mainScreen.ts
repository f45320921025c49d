// What the main screen costs in a frame in which nothing changes: a veteran's, with the world put aside.
import { join } from 'node:path';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { inventSystems } from '../e2e/harness/inventSystems';
import { playAs } from '../e2e/harness/playAs';
import { veteran } from '../e2e/harness/veteran';
import { startRealm } from '../realm/server/main';
import { GameEnum } from '../src/core/GameEnum';
import type * as kit from '../src/kit/stage/Stage';
import type * as manager from '../src/ui/UIManager';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import type { Figures } from './run';

const STAGE = '/src/kit/stage/Stage.ts';
const FRAMES = 600;
/** They fill both lines of the top menu, whatever the tables hold. */
const icons = 'copy boss arena tower market siege welfare activity vip luck charge noble'.split(' ');

/**
 * A node of the heap profile: selfSize holds the bytes taken by the function itself, and children
 * are the functions called from it.
 */
interface Sampled {
  callFrame: { functionName: string };
  selfSize: number;
  children: Sampled[];
}

/** Bytes that were taken inside the frames: messages that arrive meanwhile don't count. */
function bytesOf({ callFrame, selfSize, children }: Sampled, isInFrame = false): number {
  // Once a node counts, so does all below it. If a root with 100 bytes calls playFrames with 20,
  // which calls something with 30, the sum is 50. It goes by the names of the functions, so
  // renaming playFrames here, or frame on the stage, would lose bytes.
  const counts = isInFrame || ['frame', 'playFrames'].includes(callFrame.functionName);
  return children.reduce((sum, child) => sum + bytesOf(child, counts), counts ? selfSize : 0);
}

/**
 * Runs in the page by way of player.use(), so it may use only its arguments and what the page has
 * globally, no constants of this module.
 */
function playFrames({ stage }: typeof kit, frames: number) {
  const { gl } = stage.renderer;
  const { drawElements, drawArrays } = gl;
  let calls = 0;
  gl.drawElements = gl.drawArrays = () => calls++;
  const start = performance.now();
  for (let i = 0; i < frames; i++) stage.frame(performance.now());
  const time = (performance.now() - start) / frames;
  Object.assign(gl, { drawElements, drawArrays });
  return { calls: calls / frames, time };
}

export async function run(): Promise<Figures> {
  const folder = join(import.meta.dirname, '../build/bench-main-screen');
  await bundleClient(folder);
  const realm = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': folder }) });
  try {
    const { player } = await playAs(realm, { ...veteran, seat: { draws: true } });
    const menu = (i: number) => ({ posType: GameEnum.POS_TYPE_TOP, lines: 1 + (i % 2) });
    await inventSystems(
      player,
      icons.map((icon, i) => ({ system: { id: 9000 + i, icon }, menu: menu(i) })),
    );
    await player.settle();
    await player.ask(({ systems }) => (systems.ready = false));
    // With the stage's own loop stopped, playFrames() sets the pace. Of the layers only the one
    // with the main screen stays visible.
    await player.use(STAGE, ({ stage }: typeof kit) => {
      stage.stop();
      for (const layer of stage.children) layer.visible = layer.name === 'layHudContainer';
    });
    const devTools = await player.page.context().newCDPSession(player.page);
    // Time and bytes come from separate rounds, because sampling the heap slows the script down.
    const measure = async () => {
      // What code leaves behind until it is optimised doesn't count.
      await player.use(STAGE, playFrames, 5 * FRAMES);
      const { calls, time } = await player.use(STAGE, playFrames, FRAMES);
      // Without these two flags the profile would hold only what is still alive at the end, and
      // the short-lived objects of a frame would be missing.
      const all = { includeObjectsCollectedByMajorGC: true, includeObjectsCollectedByMinorGC: true };
      await devTools.send('HeapProfiler.startSampling', { samplingInterval: 64, ...all });
      await player.use(STAGE, playFrames, FRAMES);
      const { profile } = await devTools.send('HeapProfiler.stopSampling');
      return { calls, time, bytes: bytesOf(profile.head) / FRAMES };
    };
    const shown = await measure();
    // The empty stage has to be measured second, since the main screen isn't brought back. Its
    // figures are printed beside the others, not subtracted from them.
    await player.use('/src/ui/UIManager.ts', ({ UIManager }: typeof manager) => UIManager.hideMainUI());
    const empty = await measure();
    return {
      'draw calls': Math.round(shown.calls),
      'script per frame, and of an empty stage (ms)': `${shown.time.toFixed(3)}, ${empty.time.toFixed(3)}`,
      'bytes allocated per frame, and by an empty stage': `${Math.round(shown.bytes)}, ${Math.round(empty.bytes)}`,
    };
  } finally {
    await closeBrowser();
    await realm.stop();
  }
}
