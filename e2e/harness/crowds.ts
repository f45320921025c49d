import type { Place } from '../../gallery/rough/desk';
import type { Ruffian, Stop } from './Ruffian';

/** A page of the tour, and the window that it belongs to. */
export interface Guest {
  stop: Stop;
  place: Place;
}

/** Pages that are open at once. Many more would find no room in memory. */
const CROWD = Number(process.env.CROWD ?? 60);

export const nameOf = ({ place }: Guest) => `${place.name} ${place.page ?? ''}`.trim();

/** Every page that stays open, with all that the windows' samples need. */
export async function inviteAll(ruffian: Ruffian): Promise<Guest[]> {
  const guests: Guest[] = [];
  for (const stop of ruffian.stops) {
    await ruffian.attempt(stop.name, async () => {
      await ruffian.prepare(stop.commands);
      guests.push(...(await ruffian.placesOf(stop)).map((place) => ({ stop, place })));
    });
  }
  return guests;
}

/** Takes out those that can be open together: one page of each window, and first the one that needs clicks. */
export function takeCrowd(waiting: Guest[]): Guest[] {
  const crowd = waiting.splice(
    Math.max(
      waiting.findIndex(({ stop }) => stop.clicks.length),
      0,
    ),
    1,
  );
  for (const guest of waiting.slice()) {
    const { clicks, path } = guest.stop;
    if (crowd.length < CROWD && !clicks.length && crowd.every(({ stop }) => stop.path !== path))
      crowd.push(...waiting.splice(waiting.indexOf(guest), 1));
  }
  return crowd;
}
