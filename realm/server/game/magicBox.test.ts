/*
 * Runs the magic box through a test realm: look at the offer, start the draw, finish it. Box and
 * key are spent at the start but the prize is paid later, so the tests check that it arrives
 * exactly once, whichever way the run ends, and by mail if the bag is full. The last test checks
 * the weighted draw on its own, under a fixed seed.
 */
import { expect, test } from 'vitest';
import * as item from '#proto/item';
import { inventoryOf } from '../items/Inventory';
import { drawByWeight, seedDraws } from '../rules/draws';
import { mailboxOf } from '../rules/post';
import { type TestClient, testRealm } from '../testRealm';

const BOX = 'I2510001';
const KEY = 'I2510002';

/**
 * Finds the box in the bag by its id, so the hero must own one. The answer lists what the draw may
 * give, with item ids as keys and counts as values.
 */
function look(hero: TestClient) {
  const { realId, position } = inventoryOf(hero.player)
    .all()
    .find(({ id }) => id === BOX)!;
  return hero.ask(item.CS2000_MagicBoxOpenSchema, { realId, position }).last(item.SC2000_MagicBoxOpenSchema)!;
}
const start = (hero: TestClient) =>
  hero.ask(item.CS2001_MagicBoxStartSchema).last(item.SC2001_MagicBoxStartSchema);
const end = (hero: TestClient) => hero.ask(item.CS2002_MagicBoxEndSchema);

test.for<[string, (hero: TestClient) => unknown]>([
  ['at the end of the run', end],
  ['when the player leaves', (hero) => hero.logOut()],
  ['before the next draw', (hero) => (look(hero), start(hero))],
])('box and key go at the start; the prize comes once, %s', ([, finish]) => {
  // Two boxes but a single key: when the third case starts again, the first prize is paid and the
  // second box stays.
  const hero = testRealm().play({ bindMoney: 0, items: { [BOX]: 2, [KEY]: 1 } });
  const { itemList, bindMoney } = look(hero);
  // Eleven different items, so the lookup by key below finds one clear count.
  expect(new Set(itemList.map(({ key }) => key)).size).toBe(11);
  const { itemId } = start(hero)!;
  // Counted after the start, when box and key are gone but the prize isn't paid yet.
  const before = hero.count(itemId);
  expect([hero.count(BOX), hero.count(KEY), hero.state.bindMoney]).toEqual([1, 0, 0]);
  finish(hero);
  // He began with no bound money, so afterwards he holds just the amount offered.
  const paid = [before + itemList.find(({ key }) => key === itemId)!.value, bindMoney, 1];
  const held = () => [hero.count(itemId), hero.state.bindMoney, hero.count(BOX)];
  expect(held()).toEqual(paid);
  // Asking for the end again after a new login must not pay a second time.
  end(hero.logOut().logIn());
  expect(held()).toEqual(paid);
});

test('a prize that finds no room comes by mail', () => {
  const hero = testRealm().play({ items: { [BOX]: 2, [KEY]: 2 } });
  // Fills the bag: the loop has no body and stops at the first item that isn't taken.
  while (inventoryOf(hero.player).give({ id: 'E0020000' }));
  look(hero);
  const { itemId } = start(hero)!;
  // Ended twice on purpose; the list below has to match in length, so a second mail would fail the
  // test.
  end(end(hero));
  expect(mailboxOf(hero.player).mails.filter(({ title }) => title.includes('魔盒'))).toMatchObject([
    { reward: [{ id: itemId }, { of: 'bindMoney' }] },
  ]);
});

test('draws follow their weights, and repeat with their seed', () => {
  const { game } = testRealm();
  const prizes = [{ weight: 0 }, { weight: 1 }, { weight: 3 }];
  const run = () => {
    // Seeding inside run starts the same sequence afresh, so both runs can be compared draw by
    // draw.
    seedDraws(game, 7);
    return Array.from({ length: 2000 }, () => drawByWeight(game, prizes)!.weight);
  };
  const drawn = run();
  expect(drawn).not.toContain(0);
  // Weight 3 of 0 + 1 + 3 is 0.75 of the draws. One digit of precision allows a difference of less
  // than 0.05, and weight 0 must not come up at all.
  expect(drawn.filter((weight) => weight === 3).length / drawn.length).toBeCloseTo(0.75, 1);
  expect(run()).toEqual(drawn);
});
