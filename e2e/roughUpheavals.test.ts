// Every page of the tour is open during each upheaval, many at once. `CROWD=1` gives each its own: see the README.
import { expect, test } from 'vitest';
import { SC23_ZeroRefreshTimeSchema } from '#proto/common';
import { runOf } from '../realm/server/copies/CopyRun';
import { topUp } from '../realm/server/game/topUp';
import { HOUR } from '../src/core/timeUnits';
import { type Guest, inviteAll, nameOf, takeCrowd } from './harness/crowds';
import type { Role } from './harness/playAs';
import { IS_SEARCH, randomFor, Ruffian } from './harness/Ruffian';
import { type Upheaval, upheavals } from './harness/upheavals';
import { openRealm, veteran } from './playAs';

/** Milliseconds that the windows get to show what an upheaval has done to them. */
const AFTERMATH = 2000;

/** Milliseconds: the longest that a page is left alone with what it has begun. */
const LONGEST_START = 5000;
/** Milliseconds in which every run, result and count-down has come to its end. */
const RUN_OUT = 20_000;
/** So many buttons of a page are tried until one has asked the realm for something. */
const PRESSES = 4;
/** Windows with draws, fights and raises, for the suite; a search takes all. */
const BUSY =
  /^(MagicBox|Treasure|Turnplate|LuckyTurnplate|DoubleEdgedActivity|Daily|CopyHall|BattleBoss|Forging|Horse)$/;

/** A few close by themselves. Many more would mean that the run proves nothing. */
const MOST_ABSENT = 1 / 10;

const realm = await openRealm();
const gift = (itemId: string) => `@item ${itemId} 200`;

/** Who is driven out by another gets into a later crowd. Answers those that do not stay open at all. */
async function inCrowds(
  ruffian: Ruffian,
  guests: Guest[],
  mishaps: typeof upheavals,
  open = ({ stop, place }: Guest): Promise<unknown> => ruffian.open(stop, place.page),
): Promise<string[]> {
  const missing = async (crowd: Guest[]) => {
    const places = crowd.map(({ place }) => place);
    const areOpen = await ruffian.does('areOpen', places);
    return crowd.filter((_, at) => !areOpen[at]);
  };
  const waiting = [...guests];
  const absent: string[] = [];
  while (waiting.length) {
    const crowd = takeCrowd(waiting);
    const gone = new Set<Guest>();
    await ruffian.attempt(crowd.map(nameOf).join(', '), async () => {
      await ruffian.does('allowCrowds');
      for (const [what, befall] of Object.entries(mishaps)) {
        for (const guest of await missing(crowd)) {
          if (guest.stop.commands.length) await ruffian.prepare(guest.stop.commands);
          await open(guest);
        }
        for (const guest of await missing(crowd)) gone.add(guest);
        await ruffian.does('note', what);
        await befall(ruffian);
        await ruffian.does('wait', AFTERMATH);
      }
    });
    if (gone.size < crowd.length) waiting.push(...gone);
    else if (crowd.length === 1) absent.push(nameOf(crowd[0]));
    // They drive each other out, as those with a guild and without do.
    else for (const guest of crowd) absent.push(...(await inCrowds(ruffian, [guest], mishaps, open)));
  }
  return absent;
}

/** He can pay for every draw, whatever else a press needs is given when it asks. */
const gambler: Role = {
  ...veteran,
  commands: [...veteran.commands!, '@item I3000001 99', '@item I0500021 99', '@item I2510002 99'],
  prepare(player) {
    topUp(player, '3');
    player.state.fuwentaMaxIndex = 40;
  },
};

interface Interrupted {
  /** Of the button. */
  path: string;
  stale: Record<string, string>;
}

interface Start {
  /** A seed, or the path of the button. */
  button: number | string;
  /** Milliseconds until the upheaval. */
  time: number;
  outcome: 'won' | 'lost';
}

/** Presses, and what that begins meets the upheaval on its way. Nothing when the press has asked the realm nothing. */
async function interrupt(
  ruffian: Ruffian,
  { stop, place }: Guest,
  start: Start,
  befall?: Upheaval,
): Promise<Interrupted | undefined> {
  const { inRealm } = ruffian;
  let begun;
  for (const wanted = [...stop.commands]; ; await ruffian.does('clear')) {
    await ruffian.prepare(wanted);
    await ruffian.open(stop, place.page);
    begun = await ruffian.does('begin', place, start.button);
    if (!begun?.lacks || wanted.includes(gift(begun.lacks))) break;
    wanted.push(gift(begun.lacks));
  }
  if (!begun?.hasAsked) return undefined;
  await ruffian.does('goOn', start.time);
  const run = runOf(inRealm);
  // A death decides it by itself.
  if (run && !run.outcome && befall !== upheavals['a death']) {
    await ruffian.does('quiet');
    inRealm.game.turn.run(() => run.finish(start.outcome));
    await ruffian.does('goOn', start.time);
  }
  await befall?.(ruffian);
  await ruffian.does('wait', RUN_OUT);
  const stale = await ruffian.does('findStale', place, begun.path);
  // The dead lie there for a while, by the realm's clock.
  if (run?.outcome && runOf(inRealm) === run && !inRealm.common.death)
    stale[run.map.facts.id] = 'still holds him after its end';
  return { path: begun.path, stale };
}

test('what a page has begun bears what befalls the player meanwhile', { timeout: HOUR }, async () => {
  const ruffian = await Ruffian.enter(realm, gambler);
  const { midnight: _, ...others } = upheavals;
  const mishaps = Object.entries<Upheaval>({
    ...others,
    newDay: () => realm.game.broadcast(SC23_ZeroRefreshTimeSchema),
  });
  if (!IS_SEARCH && !process.env.ONLY) ruffian.stops = ruffian.stops.filter(({ name }) => BUSY.test(name));
  let begun = 0;
  for (const guest of await inviteAll(ruffian)) {
    const chances = randomFor(nameOf(guest));
    const seed = 1 + Math.floor(chances() * 1e6);
    const start: Omit<Start, 'button'> = {
      time: Math.floor(chances() ** 2 * LONGEST_START),
      outcome: chances() < 1 / 2 ? 'won' : 'lost',
    };
    const [what, befall] = mishaps[Math.floor(chances() * mishaps.length)];
    await ruffian.attempt(`${nameOf(guest)}, ${what} ${start.time} ms after a press`, async () => {
      let found: Interrupted | undefined;
      for (let press = 0; press < PRESSES && !found; press++)
        found = await interrupt(ruffian, guest, { ...start, button: seed + press }, befall);
      begun += Number(!!found);
      if (!found || !Object.keys(found.stale).length) return;
      await ruffian.tidy();
      // What comes without an upheaval, too, is meant: rows that stay in their order until the page is opened again.
      const usual = (await interrupt(ruffian, guest, { ...start, button: found.path }))?.stale ?? {};
      const stale = Object.entries(found.stale).filter(([at]) => !usual[at]);
      if (stale.length)
        throw new Error([`${found.path} leaves`, ...stale.map((pair) => pair.join(': '))].join('\n    '));
    });
  }
  console.log(`${begun} presses have begun something`);
  expect(ruffian.faults).toEqual([]);
});

test('every window survives what befalls the player', async () => {
  const ruffian = await Ruffian.enter(realm, veteran);
  const guests = await inviteAll(ruffian);

  const deadConnection = async () => ruffian.player.errors.push(...(await ruffian.does('leftWaiting')));
  const plain = guests.filter(({ stop }) => !stop.clicks.length);
  await inCrowds(ruffian, plain, { deadConnection }, ({ place }) => ruffian.does('openUnheard', place));
  // Events end as the days go by, and their pages with them: before the real midnights, all hear of one.
  const { midnight, ...others } = upheavals;
  const newDay = () => realm.game.broadcast(SC23_ZeroRefreshTimeSchema);
  const absent = await inCrowds(ruffian, guests, { ...others, newDay });
  if (absent.length) console.log(`Did not stay open: ${absent.join(', ')}`);
  await inCrowds(ruffian, guests, { midnight });
  expect(ruffian.faults).toEqual([]);
  // Of a few that are named, all may be such.
  if (!process.env.ONLY) expect(absent.length / guests.length).toBeLessThan(MOST_ABSENT);
});
