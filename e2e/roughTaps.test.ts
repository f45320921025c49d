// Random taps through every window of the tour. `SEED=7 TAPS=60` searches further: see the README.
import { expect, test } from 'vitest';
import type { Role } from './harness/playAs';
import { type Bag, randomFor, Ruffian, SEED, type Stop } from './harness/Ruffian';
import { upheavals } from './harness/upheavals';
import { openRealm, veteran } from './playAs';

const { AS = '', LIVELY } = process.env;
/** For each window. */
const TAPS = Number(process.env.TAPS ?? 3);
/** After so many, the window is opened anew, at another tab and with the other bag. */
const TAPS_IN_A_ROW = 15;
/** The main screen is worth so many windows. */
const MAIN_SCREEN = 5;
const UPHEAVAL_ODDS = 1 / 3;
const LARGEST_SEED = 2 ** 31 - 2;

const roles: Record<string, Role> = { newcomer: {}, veteran };
const lively: Role = { actsWhenIdle: true, popups: true, guides: true, notices: true, targetPacks: true };

const realm = await openRealm();

async function tapThrough(ruffian: Ruffian, stop: Stop | undefined, taps: number) {
  const name = stop?.name ?? 'The main screen';
  const random = randomFor(name);
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  let bag: Bag = pick(['empty', 'full']);
  for (let left = taps; left > 0; bag = bag === 'full' ? 'empty' : 'full') {
    const row = Math.min(left, TAPS_IN_A_ROW);
    left -= row;
    await ruffian.attempt(`${name}, bag ${bag}, seed ${SEED}`, async () => {
      await ruffian.prepare(stop?.commands ?? [], bag);
      const place = stop && pick(await ruffian.placesOf(stop));
      if (place?.page !== undefined) await ruffian.does('open', place);
      const tap = (count: number) =>
        ruffian.does('tapAbout', { place, taps: count, seed: 1 + Math.floor(random() * LARGEST_SEED) });
      // What is not spent because the window has closed itself goes to its next opening.
      if (!LIVELY) return (left += await tap(row));
      await tap(row / 2);
      await ruffian.does('draw');
      const [kind, befall] = pick(Object.entries(upheavals));
      if (random() < UPHEAVAL_ODDS) {
        await ruffian.does('note', kind);
        await befall(ruffian);
        await ruffian.does('quiet');
      }
      await tap(row / 2);
    });
  }
}

test.for(Object.keys(roles).filter((role) => role.includes(AS)))(
  'every window bears the random taps of a %s',
  { timeout: (30 + TAPS) * 60_000 },
  async (role) => {
    const ruffian = await Ruffian.enter(realm, { ...roles[role], ...(LIVELY && lively) });
    for (const stop of ruffian.stops) await tapThrough(ruffian, stop, TAPS);
    await tapThrough(ruffian, undefined, TAPS * MAIN_SCREEN);
    expect(ruffian.faults).toEqual([]);
  },
);
