// From the login check to standing in the world: somebody comes back to the built client, with an empty browser cache.
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, preview } from 'vite';
import { closeBrowser } from '../e2e/harness/browser.ts';
import { Player } from '../e2e/Player.ts';
import { startRealm } from '../realm/server/main.ts';
import type { Figures } from './run.ts';

/** In the page: when the client reached each step, in milliseconds. */
declare const steps: Record<string, number>;

const outDir = join(import.meta.dirname, '../build/bench-enter');

/** Serves the built client and the game's content; asks the realm for the page's configuration. */
async function serveClient(realm: string) {
  await build({ logLevel: 'error', build: { outDir, emptyOutDir: true } });
  return preview({
    logLevel: 'error',
    build: { outDir },
    preview: { port: 0, proxy: { '/game_config.json': { target: realm, changeOrigin: true } } },
  });
}

async function open(address: string) {
  const player = await Player.sitDown({ draws: true });
  await player.page.addInitScript(() => {
    const steps: Record<string, number> = {};
    // The client tells the page that hosts it how far it is.
    const api_post = (...told: string[]) => (steps[told[4]] ??= performance.now());
    Object.assign(window, { steps, api_post });
  });
  await player.page.goto(address);
  return player;
}

export async function run(): Promise<Figures> {
  const realm = await startRealm({ client: false });
  const site = await serveClient(realm.address);
  const address = site.resolvedUrls!.local[0];
  try {
    const newcomer = await open(address);
    await newcomer.enterAsNewcomer('walker', 'secret1');
    await newcomer.page.context().close();

    const player = await open(address);
    const { page } = player;
    await player.type('input_account', 'walker');
    await player.type('input_password', 'secret1');
    await player.click('btn_enter');
    await player.see('btn_enterGame');
    const bodies: Promise<Buffer>[] = [];
    page.on('response', (response) => bodies.push(response.body()));
    await player.click('btn_enterGame');
    await page.waitForFunction(() => 'TYPE_ENTER_GAME' in steps);
    page.removeAllListeners('response');
    const { TYPE_LOGIN_CHECK: start, TYPE_ENTER_GAME: end } = await page.evaluate(() => steps);
    const loaded = await Promise.all(bodies);
    const bytes = loaded.reduce((sum, body) => sum + Math.min(gzipSync(body).length, body.length), 0);
    return {
      'from the login check to standing in the world (ms)': (end - start).toFixed(0),
      'loaded for it (KB, compressed)': (bytes / 1024).toFixed(0),
      'files loaded for it': loaded.length,
    };
  } finally {
    await closeBrowser();
    await site.close();
    await realm.stop();
  }
}
