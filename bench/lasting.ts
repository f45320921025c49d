// An hour of automatic play, with map switches and every window opened again and again: does anything pile up?
// `MINUTES=20` makes it shorter.
import { join } from 'node:path';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { huntingGrounds, Outing } from '../e2e/harness/Outing';
import type { Stock } from '../e2e/harness/takeStock';
import type * as guide from '../gallery/tourGuide';
import { startRealm } from '../realm/server/main';
import { UIEnum } from '../src/ui/UIEnum';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import type { Figures } from './run';

/**
 * run.ts leaves such a benchmark out unless it is named on the command line.
 */
export const isLong = true;

/**
 * Unset, 0 and what is no number all give 60.
 */
const MINUTES = Number(process.env.MINUTES) || 60;
/** Stock is taken so often; the last is held against the first. The time that it takes is not counted as play. */
const STOCKS = 6;
/** Milliseconds on one hunting ground. */
const STAY = 25_000;
const NAMED = 12;
/** They belong to the way in. */
const early: string[] = [UIEnum.LOADING, UIEnum.CREATE_ROLE];

const megabytes = (bytes: number) => (bytes / 2 ** 20).toFixed(1);
/**
 * The census is left out: it would be too long for the log, and run() compares it by itself at the
 * end.
 */
const figuresOf = ({ heap, buffers, counts }: Stock): Figures => ({
  'heap (MB)': megabytes(heap),
  'array buffers (MB)': megabytes(buffers),
  ...counts,
});

/**
 * Plays in STOCKS stretches, takes stock after each, and reports the first against the last. What
 * the game loads in the first stretch is therefore in both and doesn't pass for growth.
 */
export async function run(): Promise<Figures> {
  const folder = join(import.meta.dirname, '../build/bench-lasting');
  await bundleClient(folder);
  const realm = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': folder }) });
  try {
    const outing = await Outing.begin(realm);
    const { player } = outing.playing;
    const stops = await player.use('/gallery/tourGuide.ts', (module: typeof guide) => module.stops);
    // Leaves the stops that need no commands first, since lookInto() is given nothing but a name.
    // At least one must remain, or the modulo below has nothing to choose from.
    const windows = stops.filter(({ name, commands }) => !commands.length && !early.includes(name));
    const stocks: Stock[] = [];
    let [hunts, opened] = [0, 0];
    while (stocks.length < STOCKS) {
      // Worked out before the push: with 60 minutes and no stock yet it is 1 × 60 / 6 = 10.
      const minute = ((stocks.length + 1) * MINUTES) / STOCKS;
      // Each stretch sets its own deadline after the last stock was taken, which keeps that time
      // out of the play. The deadline is looked at only between hunts, so a stretch may run over
      // by one round. Both counters go on across stretches, so the grounds and windows come round
      // in turn.
      for (const rest = Date.now() + (MINUTES / STOCKS) * 60_000; Date.now() < rest;) {
        await outing.hunt(huntingGrounds[hunts++ % huntingGrounds.length]);
        for (const end = Date.now() + STAY; Date.now() < end;)
          await outing.lookInto(windows[opened++ % windows.length].name);
      }
      const stock = await outing.rest();
      stocks.push(stock);
      const line = Object.entries({ hunts, opened, ...figuresOf(stock) }).map((one) => one.join(' '));
      console.log(`    minute ${minute.toFixed(0)}: ${line.join(', ')}`);
    }

    const [first, last] = [stocks[0], stocks[STOCKS - 1]];
    // A name that the first census lacks counts from 0, and one that is gone from the last isn't
    // listed. With 40 at first and 55 at last, `more` is 15.
    const grown = Object.entries(last.census)
      .map(([name, count]) => ({ name, more: count - (first.census[name] ?? 0) }))
      .sort((a, b) => b.more - a.more);
    return {
      'hunts, each after a map switch': hunts,
      [`openings of ${windows.length} windows`]: opened,
      ...Object.fromEntries(
        Object.entries(figuresOf(first)).map(([name, value]) => [
          `${name} after ${Math.round(MINUTES / STOCKS)} and ${MINUTES} minutes`,
          `${value}, ${figuresOf(last)[name]}`,
        ]),
      ),
      'what has grown most': grown
        .slice(0, NAMED)
        .map(({ name, more }) => `${name} +${more}`)
        .join(', '),
      errors: [...new Set(player.errors)].join('\n') || 'none',
    };
  } finally {
    // Also reached when the play fails, so that neither the browser nor the realm is left running.
    await closeBrowser();
    await realm.stop();
  }
}
