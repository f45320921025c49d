// What a page says before a press is what there is after it, and a second press strikes the same thing.
import { expect, test } from 'vitest';
import { equipId } from '../realm/content/tables/rows/equipment';
import { wing } from '../realm/server/game/wing';
import { inventoryOf } from '../realm/server/items/Inventory';
import { dress } from '../realm/server/items/looks';
import { baseSwords, swordPositions } from '../src/modules/sword/tables';
import type { Role } from './harness/playAs';
import { Ruffian } from './harness/Ruffian';
import { openRealm, veteran } from './playAs';

const realm = await openRealm();
/** Of a page whose list grows with each press. */
const MOST_PRESSES = 30;

/** He wears what can be raised. */
const dressed: Role = {
  ...veteran,
  prepare(hero) {
    const slots = Array.from({ length: 10 }, (_, i) => i + 1);
    const gear = slots.map((slot): [number, string] => [slot, equipId(1, slot, 4)]);
    inventoryOf(hero).transaction(() => (dress(hero, [...gear, [swordPositions[0], baseSwords[0]]]), true));
    wing.moveTo(hero, wing.steps.length - 5);
  },
};

test('every page takes and gives what it says, and a second press strikes the same', async () => {
  const ruffian = await Ruffian.enter(realm, dressed);
  let kept = 0;
  const faults: string[] = [];
  for (const stop of ruffian.stops) {
    await ruffian.attempt(stop.name, async () => {
      await ruffian.prepare(stop.commands, 'empty');
      const places = await ruffian.placesOf(stop);
      for (const place of places) {
        await ruffian.tidy();
        let presses = 0;
        for await (const done of ruffian.presses(stop, place, () => ruffian.does('keepWord', place))) {
          if (done.hasAsked) kept++;
          faults.push(...done.faults.map((fault) => `${stop.name} ${place.page ?? ''}: ${fault}`));
          if (++presses === MOST_PRESSES) break;
        }
      }
    });
  }
  console.log(`${kept} buttons have said what they take or give`);
  expect([...ruffian.faults, ...faults]).toEqual([]);
  if (!process.env.ONLY) expect(kept).toBeGreaterThan(40);
});
