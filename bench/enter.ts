// From the login check to standing in the world, in the built client with an empty browser cache: somebody new, from
// his first look at the page until nothing more comes, and somebody who comes back.
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, preview } from 'vite';
import { closeBrowser } from '../e2e/harness/browser.ts';
import { Player, type Seat } from '../e2e/Player.ts';
import { startRealm } from '../realm/server/main.ts';
import { PictureCount } from './PictureCount.ts';
import type { Figures } from './run.ts';

/** In the page: when the client reached each step, in milliseconds. */
declare const steps: Record<string, number>;

/** Milliseconds without a file after which all are taken to be there. */
const QUIET = 6000;
const MEGA = 1e6;
const LARGEST = 12;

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

/** A screen that enlarges the stage, as most do, gets atlases with twice the density. */
const phone: Seat = { viewport: { width: 844, height: 390 }, deviceScaleFactor: 3 };

async function open(address: string, seat: Seat = {}) {
  const player = await Player.sitDown({ draws: true, ...seat });
  await player.page.addInitScript(() => {
    const steps: Record<string, number> = {};
    // The client tells the page that hosts it how far it is.
    const api_post = (...told: string[]) => (steps[told[4]] ??= performance.now());
    Object.assign(window, { steps, api_post });
  });
  await player.page.addInitScript(`globalThis.pictureCount = new (${PictureCount})();`);
  const files: File[] = [];
  player.page.on('response', (response) => {
    const address = response.url();
    // The second time it comes from the browser's cache.
    if (!files.some((file) => file.address === address))
      files.push({
        name: new URL(address).pathname.replace('/web/', ''),
        address,
        asked: response.request().timing().startTime,
      });
  });
  await player.page.goto(address);
  return { player, files };
}

interface File {
  name: string;
  address: string;
  /** Milliseconds since 1970. */
  asked: number;
}

/** Asked of the site again: the browser has soon forgotten what a worker has decoded. */
async function bodyOf({ address }: File): Promise<Buffer> {
  return Buffer.from(await (await fetch(address)).arrayBuffer());
}

/** Compressed, where that helps. */
async function bytesOf(files: File[]): Promise<number> {
  const bodies = await Promise.all(files.map(bodyOf));
  return bodies.reduce((sum, body) => sum + Math.min(gzipSync(body).length, body.length), 0);
}

/** Waits until he stands in the world, and answers with the files that were asked for until then. */
async function stands({ page }: Player, files: File[]): Promise<File[]> {
  await page.waitForFunction(() => 'TYPE_ENTER_GAME' in steps);
  // This process may learn of it late.
  const time = await page.evaluate(() => performance.timeOrigin + steps.TYPE_ENTER_GAME);
  return files.filter(({ asked }) => asked < time);
}

async function beNew(address: string, name: string, seat?: Seat): Promise<Figures> {
  const { player, files } = await open(address, seat);
  const { page } = player;
  await player.enterAsNewcomer(name, 'secret1');
  const first = await stands(player, files);
  // On a slow machine he sets out before all is there: what that brings doesn't count.
  const setsOut = page.waitForFunction(() => 'TYPE_START_GAME' in steps).catch(() => {});
  for (let count = 0; count < files.length;) {
    count = files.length;
    await Promise.race([page.waitForTimeout(QUIET), setsOut]);
  }
  const { inMemory, onCard } = await page.evaluate(() => {
    const { inMemory, onCard } = pictureCount;
    return { inMemory, onCard };
  });
  const names = new Map(
    await Promise.all(files.map(async (file) => [(await bodyOf(file)).length, file.name] as const)),
  );
  const pixelsOf = (list: typeof onCard) => list.reduce((sum, { pixels }) => sum + pixels, 0) / MEGA;
  const megabytes = async (list: File[]) => ((await bytesOf(list)) / 2 ** 20).toFixed(1);
  const result = {
    'loaded until he stands in the town, until it is complete (MB, compressed)': `${await megabytes(first)}, ${await megabytes(files)}`,
    'files loaded until then': `${first.length}, ${files.length}`,
    'pictures in memory, on the graphics card (megapixels)': `${pixelsOf(inMemory).toFixed(1)}, ${pixelsOf(onCard).toFixed(1)}`,
    'the largest on the card': onCard
      .slice(0, LARGEST)
      .map(({ bytes, pixels }) => `${names.get(bytes) ?? 'drawn'} ${(pixels / MEGA).toFixed(1)}`)
      .join(', '),
  };
  if (process.env.FILES) {
    const sizes = await Promise.all(
      files.map(async (file) => ({
        name: `${first.includes(file) ? 'before' : 'later'} ${file.name}`,
        bytes: await bytesOf([file]),
      })),
    );
    for (const { name, bytes } of sizes.sort((a, b) => b.bytes - a.bytes)) console.log(bytes, name);
    for (const { bytes, pixels } of inMemory) console.log((pixels / MEGA).toFixed(2), names.get(bytes));
  }
  await page.context().close();
  return result;
}

const toldOf = (who: string, figures: Figures): Figures =>
  Object.fromEntries(Object.entries(figures).map(([name, value]) => [`${who}: ${name}`, value]));

export async function run(): Promise<Figures> {
  const realm = await startRealm({ client: false });
  const site = await serveClient(realm.address);
  const address = site.resolvedUrls!.local[0];
  try {
    const newcomer = {
      ...toldOf('somebody new', await beNew(address, 'walker')),
      ...toldOf('somebody new with a phone', await beNew(address, 'caller', phone)),
    };
    const { player, files } = await open(address);
    await player.type('input_account', 'walker');
    await player.type('input_password', 'secret1');
    await player.click('btn_enter');
    await player.see('btn_enterGame');
    files.length = 0;
    await player.click('btn_enterGame');
    const loaded = await stands(player, files);
    const { TYPE_LOGIN_CHECK: start, TYPE_ENTER_GAME: end } = await player.page.evaluate(() => steps);
    return {
      ...newcomer,
      'somebody who comes back: from the login check to standing in the world (ms)': (end - start).toFixed(0),
      'loaded for it (KB, compressed)': ((await bytesOf(loaded)) / 1024).toFixed(0),
      'files loaded for it': loaded.length,
    };
  } finally {
    await closeBrowser();
    await site.close();
    await realm.stop();
  }
}
