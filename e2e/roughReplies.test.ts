// Answers that come too late or never, for every page of the tour and each of its buttons: see the README.
import { expect, test } from 'vitest';
import type { Place } from '../gallery/rough/desk';
import { Ruffian } from './harness/Ruffian';
import { openRealm, veteran } from './playAs';

const realm = await openRealm();

// Each window is first closed before its answer comes, then its buttons are pressed one after
// another. Failures gather in `ruffian.faults`, so one bad page does not keep the rest from being
// tried.
test('no button waits for ever, and no window minds a late answer', async () => {
  const ruffian = await Ruffian.enter(realm, veteran);
  let asking = 0;
  for (const stop of ruffian.stops) {
    // Declared outside the attempt, and left empty if that fails early; then no buttons are
    // pressed for this window.
    let places: Place[] = [];
    await ruffian.attempt(`${stop.name}, closed before its answer`, async () => {
      await ruffian.prepare(stop.commands, 'empty');
      await ruffian.does('closeEarly', { name: stop.name });
      await ruffian.tidy();
      places = await ruffian.placesOf(stop);
      await ruffian.tidy();
      // The first place is left out, as the window itself has just been closed early above.
      for (const place of places.slice(1)) await ruffian.does('closeEarly', place);
    });
    for (const place of places) {
      await ruffian.attempt(`${stop.name} ${place.page ?? ''}`, async () => {
        const presses = ruffian.presses(stop, place, () => ruffian.does('pressNext', place));
        for await (const { hasAsked } of presses) if (hasAsked) asking++;
      });
    }
  }
  console.log(`${asking} buttons have asked the realm`);
  expect(ruffian.faults).toEqual([]);
  // Without this, a run in which hardly any button reached the realm would pass.
  if (!process.env.ONLY) expect(asking).toBeGreaterThan(50);
});
