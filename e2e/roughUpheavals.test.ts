// Every page of the tour is open during each upheaval, many at once. `CROWD=1` gives each its own: see the README.
import { expect, test } from 'vitest';
import { SC23_ZeroRefreshTimeSchema } from '#proto/common';
import { type Guest, inviteAll, nameOf, takeCrowd } from './harness/crowds';
import { Ruffian } from './harness/Ruffian';
import { upheavals } from './harness/upheavals';
import { openRealm, veteran } from './playAs';

/** Milliseconds that the windows get to show what an upheaval has done to them. */
const AFTERMATH = 2000;

/** A few close by themselves. Many more would mean that the run proves nothing. */
const MOST_ABSENT = 1 / 10;

const realm = await openRealm();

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
  expect(absent.length / guests.length).toBeLessThan(MOST_ABSENT);
});
