/*
 * Kills a realm in a child process again and again, and checks after each kill that its store
 * agrees with what the players were told. `live` starts the child on a file, counts the deeds it
 * prints and ends it with SIGKILL; `read` then opens the same file and sums up both players and
 * the open listings. The file and the counts in `told` go on from round to round, so the sums
 * cover all rounds so far. `read` has to wait for the end of `live`, because a store refuses to
 * open while another process holds it.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { expect, test } from 'vitest';
import { MarketTerms } from '../../../src/modules/market/terms';
import { userTables } from '../../../src/modules/user/tables';
import type { Listing } from '../game/market/listings';
import { Store } from '../Store';
import { rowsOf } from '../tables';
import { newFile } from '../testFile';
import { goods, PRICE, purse, STOCK, WARE } from './merchants';

/** `KILLS=100 npm test -- killed` searches further. */
const KILLS = Number(process.env.KILLS ?? 5);
/** What the players are told before the realm is killed, at most. */
const MOST_NEWS = 60;
/** Milliseconds after the last of it, at most. */
const MOST_DELAY = 200;

type News = Record<'bought' | 'swapped' | 'sold', number>;

/** Plays until it is killed, and counts what the players were told. */
async function live(file: string, told: News) {
  const realm = spawn(
    process.execPath,
    ['--import', 'tsx', join(import.meta.dirname, 'merchants.ts'), file],
    { stdio: ['ignore', 'pipe', 'inherit'] },
  );
  // Awaited only at the end, but listened for from the start. 'close' comes after the output has
  // ended too, unlike 'exit'.
  const closed = once(realm, 'close');
  // From 1 to 60 lines: a draw of 0.5 gives 31. Lines that come during the delay still count as
  // told, and `left` goes below zero, so no second timer starts.
  let left = 1 + Math.floor(Math.random() * MOST_NEWS);
  createInterface(realm.stdout).on('line', (line) => {
    // Tried until the first purchase has been counted; as `told` outlives the round, later rounds
    // skip it.
    if (!told.bought) expect(() => new Store(file)).toThrow(`process ${realm.pid}`);
    told[line as keyof News]++;
    if (--left === 0) setTimeout(() => realm.kill('SIGKILL'), Math.random() * MOST_DELAY);
  });
  // A child that ended by itself or crashed has another signal or none, and fails here.
  const [, signal] = (await closed) as [number, string];
  expect(signal).toBe('SIGKILL');
}

async function read(file: string) {
  const store = new Store(file);
  const [ann, bob] = [...store.characters.values()]
    .filter(({ id }) => id.startsWith('test'))
    .map(({ state, kept }) => {
      const { places } = kept.inventory as {
        places: Record<string, Record<string, { id: string; count: number }>>;
      };
      const cells = Object.values(places).flatMap((cells) => Object.values(cells));
      const count = (id: string) => cells.reduce((sum, cell) => sum + (cell.id === id ? cell.count : 0), 0);
      const { money = 0, points = 0 } = state as { money?: number; points?: number };
      return { money, points, count };
    });
  const offered = [...store.kept].filter(
    ([name, value]) => name.startsWith('market ') && (value as Listing).sellerId.startsWith('test'),
  ).length;
  await store.close();
  return { ann, bob, offered };
}

test('a realm killed amid purchases, swaps and sales has lost nothing that was told, and doubled nothing', async () => {
  const file = newFile();
  const told: News = { bought: 0, swapped: 0, sold: 0 };
  const fee = new MarketTerms((key) => rowsOf(userTables.gameSet)[key]?.value).feeOf(PRICE);
  for (let kills = 1; kills <= KILLS; kills++) {
    await live(file, told);
    const { ann, bob, offered } = await read(file);
    // Each count is worked out from one side of the deed alone, such as the points that Ann has
    // spent; the other sides are then held against it.
    const done: News = {
      bought: (purse.points - ann.points) / WARE.price,
      swapped: bob.count(goods.given),
      sold: bob.count(goods.sold),
    };
    // Nothing may vanish or appear twice. After two sales Ann has two prices less two fees, Bob
    // has paid two full prices, and what she still holds and what is on offer make up the stock
    // less two.
    expect({
      wares: ann.count(WARE.id) - WARE.atFirst,
      swapped: [ann.count(goods.given), ann.count(goods.taken), bob.count(goods.taken)],
      unsold: ann.count(goods.sold) + offered,
      money: [ann.money, bob.money],
    }).toEqual({
      wares: done.bought,
      swapped: [STOCK - done.swapped, done.swapped, STOCK - done.swapped],
      unsold: STOCK - done.sold,
      money: [done.sold * (PRICE - fee), purse.money - done.sold * PRICE],
    });
    // With 40 told after the third kill, 40 to 43 may be done. Fewer would mean that something
    // told was lost.
    for (const deed of ['bought', 'swapped', 'sold'] as const) {
      expect(done[deed], deed).toBeGreaterThanOrEqual(told[deed]);
      // Each death may have come before one of them was told.
      expect(done[deed], deed).toBeLessThanOrEqual(told[deed] + kills);
    }
  }
});
