// Every page of the tour is open during each upheaval, many at once. `CROWD=1` gives each its own: see the README.
import { expect, test } from 'vitest';
import type { Place } from '../src/app/gallery/rough/desk';
import { Ruffian, type Stop } from './harness/Ruffian';
import { upheavals } from './harness/upheavals';
import { openRealm, veteran } from './playAs';

interface Guest {
  stop: Stop;
  place: Place;
}

const CROWD = Number(process.env.CROWD ?? 60);
/** Milliseconds that the windows get to show what an upheaval has done to them. */
const AFTERMATH = 2000;

/** A few close by themselves, such as those of an event that has ended. */
const MOST_ABSENT = 10;

const realm = await openRealm();

const nameOf = ({ place }: Guest) => `${place.name} ${place.page ?? ''}`.trim();

/** Takes out those that can be open together: one look at each window, and first the one that needs clicks. */
function takeCrowd(waiting: Guest[]): Guest[] {
  const crowd = waiting.splice(Math.max(waiting.findIndex(({ stop }) => stop.clicks.length), 0), 1);
  for (const guest of [...waiting]) {
    const { clicks, path } = guest.stop;
    if (crowd.length < CROWD && !clicks.length && crowd.every(({ stop }) => stop.path !== path))
      crowd.push(...waiting.splice(waiting.indexOf(guest), 1));
  }
  return crowd;
}

/** Who is driven out by another gets into a later crowd. Answers those that do not stay open even alone. */
async function inCrowds(
  ruffian: Ruffian,
  guests: Guest[],
  { what, open, befall }: { what: string; open(guest: Guest): Promise<unknown>; befall(): Promise<unknown> },
): Promise<string[]> {
  const waiting = [...guests];
  const absent: string[] = [];
  while (waiting.length) {
    const crowd = takeCrowd(waiting);
    await ruffian.attempt(`${what} over ${crowd.map(nameOf).join(', ')}`, async () => {
      await ruffian.does('allowCrowds');
      for (const guest of crowd) {
        if (guest.stop.commands.length) await ruffian.prepare(guest.stop.commands);
        await open(guest);
      }
      const areOpen = await ruffian.does('areOpen', crowd.map(({ place }) => place));
      const gone = crowd.filter((_, at) => !areOpen[at]);
      if (!areOpen.at(-1)) absent.push(nameOf(gone.pop()!));
      waiting.push(...gone);
      await befall();
      await ruffian.does('wait', AFTERMATH);
    });
  }
  return absent;
}

test('every window survives what befalls the player', { timeout: 120 * 60_000 }, async () => {
  const ruffian = await Ruffian.enter(realm, veteran);
  const guests: Guest[] = [];
  for (const stop of ruffian.stops) {
    await ruffian.attempt(stop.name, async () => {
      await ruffian.prepare(stop.commands);
      guests.push(...(await ruffian.placesOf(stop)).map((place) => ({ stop, place })));
    });
  }

  await inCrowds(ruffian, guests, {
    what: 'a connection that was dead already',
    open: ({ place }) => ruffian.does('openUnheard', place),
    befall: async () => ruffian.player.errors.push(...(await ruffian.does('leftWaiting'))),
  });
  for (const [what, befall] of Object.entries(upheavals)) {
    const absent = await inCrowds(ruffian, guests, {
      what,
      open: ({ stop, place }) => ruffian.open(stop, place.page),
      befall: async () => befall(ruffian),
    });
    expect.soft(absent.length, `not open during ${what}: ${absent.join()}`).toBeLessThan(MOST_ABSENT);
  }
  expect(ruffian.faults).toEqual([]);
});
