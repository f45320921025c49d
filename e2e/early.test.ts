// The first look at each page, on a slow line.
import { expect, test } from 'vitest';
import { Ruffian } from './harness/Ruffian';
import { purse, seasoned } from './harness/seasoned';
import { openRealm } from './playAs';

const realm = await openRealm();
/** What the market asks has changed since he last looked. */
const MOVES = /^Market(_sale|Relist)/;

test('no page tells him what is not so before the realm has answered', async () => {
  const ruffian = await Ruffian.enter(realm, seasoned);
  const faults: string[] = [];
  for (const { name, commands, isMadeUp } of ruffian.stops) {
    if (isMadeUp || MOVES.test(name)) continue;
    await ruffian.attempt(name, async () => {
      // Each stop gets its purse and commands before the first look at it.
      await ruffian.prepare([...purse, ...commands], 'empty');
      const look = async (page?: number) => {
        const early = await ruffian.does('saidEarly', { name, page });
        faults.push(...early.faults.map((line) => `${name} ${page ?? ''}: ${line}`));
        await ruffian.tidy();
        return early.pages;
      };
      // The look without a page number covers the page that opens first and brings back the list
      // of all. With pages 0, 1 and 2, the loop then visits 1 and 2.
      const [, ...others] = await look();
      for (const page of others) await look(page);
    });
  }
  // Joined into one list, so that a failure prints every line found.
  expect([...ruffian.faults, ...faults]).toEqual([]);
});
