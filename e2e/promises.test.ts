// What a page says before a press is what there is after it, and a second press strikes the same thing.
import { expect, test } from 'vitest';
import type { Place } from '../gallery/rough/desk';
import { lastingAttributesOf } from '../realm/server/rules/attributes';
import { Ruffian, type Stop } from './harness/Ruffian';
import { purse, seasoned } from './harness/seasoned';
import { openRealm } from './playAs';

const realm = await openRealm();
/** What sums of shares may differ by. */
const TINY = 1e-9;

const nameOf = ({ name, page }: Place) => (page === undefined ? name : `${name} ${page}`);

/** Pages that have raised something. */
const raising = new Set<string>();

/** Presses, and holds what the page says of his attributes against those that he has. */
async function press(ruffian: Ruffian, place: Place) {
  const { inRealm } = ruffian;
  const [before, power] = [lastingAttributesOf(inRealm), inRealm.state.power];
  const done = await ruffian.does('keepWord', place);
  if (!done?.sheets) return done;
  const gains = Object.entries(lastingAttributesOf(inRealm))
    .map(([key, value = 0]) => ({ key, value: value - (before[key] ?? 0) }))
    .filter(({ value }) => Math.abs(value) > TINY);
  if (gains.length) raising.add(nameOf(place));
  // What he gets by it stands on the page.
  if (gains.length && Object.keys(done.sheets[0]).length) done.hasAsked = true;
  done.faults.push(...(await ruffian.does('brokenGrowth', done.sheets, gains, inRealm.state.power - power)));
  return done;
}

test('every page takes and gives what it says, and a second press strikes the same', async () => {
  const ruffian = await Ruffian.enter(realm, seasoned);
  /** By page, how many buttons have said what they take or give. */
  const kept = new Map<string, number>();
  const faults: string[] = [];
  /** What a page offers, and the realm refuses. */
  const refusals = new Set<string>();
  /** By page, why nothing of it was held to its word. */
  const silences = new Map<string, Awaited<ReturnType<typeof ruffian.does<'silenceOf'>>>>();
  /** Several windows may show one page. */
  const heldPages = new Set<string | undefined>();
  const keepWord = async (stop: Stop, place: Place) => {
    const name = nameOf(place);
    kept.set(name, kept.get(name) ?? 0);
    await ruffian.tidy();
    for await (const done of ruffian.presses(stop, place, () => press(ruffian, place))) {
      kept.set(name, kept.get(name)! + Number(done.hasAsked));
      if (done.hasAsked) done.pages?.forEach((page) => heldPages.add(page));
      if (done.refusal !== undefined) refusals.add(`${name}: ${done.path}: ${done.refusal}\n`);
      faults.push(...done.faults.map((fault) => `${name}: ${done.path} ${fault}`));
    }
    if (!kept.get(name)) silences.set(name, await ruffian.does('silenceOf', place));
  };
  for (const stop of ruffian.stops) {
    if (stop.isMadeUp) continue;
    await ruffian.attempt(stop.name, async () => {
      await ruffian.prepare([...purse, ...stop.commands], 'empty');
      for (const place of await ruffian.placesOf(stop)) await keepWord(stop, place);
    });
  }
  const sum = [...kept.values()].reduce((all, count) => all + count, 0);
  const pages = [...kept.values()].filter(Boolean).length;
  console.log(
    `${sum} buttons on ${pages} pages have said what they give, ${raising.size} pages what they raise`,
  );
  expect([...ruffian.faults, ...faults]).toEqual([]);
  // A promise that is no longer kept, or no longer made, would drop out unseen.
  const isRefused = (name: string) => [...refusals].some((one) => one.startsWith(`${name}: `));
  const isHeld = (name: string) => !!kept.get(name) || isRefused(name);
  const silent = [...silences].flatMap(([name, { why, page }]) =>
    isHeld(name) || heldPages.has(page) ? [] : [[name, why]],
  );
  if (process.env.ONLY) return console.log(...refusals, ...silent.map((one) => `${one.join(': ')}\n`));
  await expect([...refusals].join('')).toMatchFileSnapshot('./refusedPresses.txt');
  // Which buttons a page has may change with who is there.
  const reasons = silent.map(([name, why]) => `${name}: ${why.replace(/ of .*/, '')}\n`);
  await expect(reasons.join('')).toMatchFileSnapshot('./silentPages.txt');
});
