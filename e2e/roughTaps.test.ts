// Random taps through every window of the tour. `SEED=7 TAPS=60` searches further: see the README.
import { expect, test } from 'vitest';
import type { Role } from './harness/playAs';
import { type Bag, randomFor, Ruffian, SEED, type Stop } from './harness/Ruffian';
import { upheavals } from './harness/upheavals';
import { openRealm, veteran } from './playAs';

interface Visit {
  bag: Bag;
  taps: number;
  random(): number;
}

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

/** Opens a window, or none, and taps about. Answers the taps that were not spent, because it has closed itself. */
async function visit(
  ruffian: Ruffian,
  stop: Stop | undefined,
  { bag, taps, random }: Visit,
): Promise<number> {
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  await ruffian.prepare(stop?.commands ?? [], bag, random);
  const place = stop && pick(await ruffian.placesOf(stop));
  if (place) await ruffian.does('turnTo', place);
  const tap = (count: number) =>
    ruffian.does('tapAbout', { place, taps: count, seed: 1 + Math.floor(random() * LARGEST_SEED) });
  if (!LIVELY) return tap(taps);

  await tap(taps / 2);
  await ruffian.does('draw');
  const [what, befall] = pick(Object.entries(upheavals));
  if (random() < UPHEAVAL_ODDS) {
    await ruffian.does('note', what);
    await befall(ruffian);
    await ruffian.does('quiet');
  }
  await tap(taps / 2);
  return 0;
}

async function tapThrough(ruffian: Ruffian, stop: Stop | undefined, allTaps: number) {
  const name = stop?.name ?? 'The main screen';
  // Of the two roles, one begins with each bag.
  let bag: Bag = randomFor(name)() < 1 / 2 === ruffian.isNewcomer ? 'empty' : 'full';
  for (let left = allTaps; left > 0; bag = bag === 'full' ? 'empty' : 'full') {
    const taps = Math.min(left, TAPS_IN_A_ROW);
    let unspent = 0;
    await ruffian.attempt(`${name}, bag ${bag}, seed ${SEED}`, async () => {
      unspent = await visit(ruffian, stop, { bag, taps, random: randomFor(`${name} ${left}`) });
    });
    left -= taps - unspent;
  }
}

test.for(Object.keys(roles).filter((role) => role.includes(AS)))(
  'every window bears the random taps of a %s',
  { timeout: (60 + TAPS) * 60_000 },
  async (role) => {
    const ruffian = await Ruffian.enter(realm, { ...roles[role], ...(LIVELY && lively) });
    for (const stop of ruffian.stops) await tapThrough(ruffian, stop, TAPS);
    await tapThrough(ruffian, undefined, TAPS * MAIN_SCREEN);
    expect(ruffian.faults).toEqual([]);
  },
);
