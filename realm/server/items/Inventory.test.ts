/*
 * Plays a hero on a test realm and checks what giving, trading, sorting, moving, wearing and
 * expiry leave in the bag. Before each test the hero gets a bag of three cells, emptied of
 * whatever he brought along, so that positions and fullness can be foreseen. Some tests call the
 * inventory directly, others ask by client message; both then read the cells, and where it matters
 * the message that the client was sent.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  CS304_EquipPutOnSchema,
  CS316_ItemsMoveSchema,
  CS318_ItemsClearUpSchema,
  ItemContainerTypeEnum,
  SC308_ItemChangeSchema,
} from '#proto/item';
import type { Items } from '../../../src/core/helpers/goods';
import { MINUTE } from '../../../src/core/timeUnits';
import { equipId } from '../../content/tables/rows/equipment';
import { seeded } from '../audit/Forger';
import { trade } from '../rules/trade';
import { type TestClient, testRealm } from '../testRealm';
import { type Gift, inventoryOf } from './Inventory';

const { BACKPACK, WAREHOUSE, HeroEquip1 } = ItemContainerTypeEnum;
/** 99 to a cell; the pill is the better. */
const [POTION, PILL] = ['I0100001', 'I0100005'];
/**
 * The slot that the helmet fits, which the client names as `position` when putting it on.
 */
const HEAD = 2;
const HELMET = equipId(0, HEAD, 0);

let hero: TestClient;

/** Cells of the bag: what they hold, and how many. */
const bag = () =>
  inventoryOf(hero.player)
    .cells(BACKPACK)
    .map(([at, { id, count }]) => [at, id, count]);
const ids = () => bag().map(([, id]) => id);
const give = (...gifts: Gift[]) => inventoryOf(hero.player).give(...gifts);

beforeEach(() => {
  hero = testRealm().play({ packIndex: 3, storeIndex: 2 });
  const inventory = inventoryOf(hero.player);
  // `cells` answers a new list, so cells can be emptied while it is walked.
  for (const [position] of inventory.cells(BACKPACK)) inventory.set(BACKPACK, position, undefined);
});

test('gifts fill stacks first, and what does not fit comes not at all', () => {
  give({ id: POTION, count: 8 });
  // The gift is split into 99 and 93. The 99 fill the first cell from 8 to 99 and leave 8 for the
  // second; of the 93, 91 fill that one up and 2 go to the third.
  expect(give({ id: POTION, count: 192 })).toBe(true);
  expect(bag()).toEqual([
    [0, POTION, 99],
    [1, POTION, 99],
    [2, POTION, 2],
  ]);
  const { add, change } = hero.last(SC308_ItemChangeSchema)!;
  expect([add.length, change.length]).toEqual([2, 1]);
  hero.forget();
  // The 5 potions alone would fit the third cell, but the pill finds no free one. The transaction
  // then undoes the potions too, so 2 remain and nothing is sent.
  expect(give({ id: POTION, count: 5 }, { id: PILL })).toBe(false);
  expect([bag().at(-1), hero.order]).toEqual([[2, POTION, 2], []]);
  // Unbound ones don't mix with bound ones.
  expect(give({ id: POTION, bind: false })).toBe(false);
});

// `hasRoom` reckons without touching the bag, `trade` really pays and gives. Over random bags,
// costs and gains the two must agree each time.
test('what is told to find room does so, also in place of what is paid; nothing else does', () => {
  const { player } = testRealm().play({ packIndex: 6 });
  const inventory = inventoryOf(player);
  const random = seeded(7);
  const upTo = (most: number) => Math.ceil(random() * most);
  const some = (): Items[] =>
    Array.from({ length: upTo(3) }, () => {
      const id = [POTION, PILL, HELMET][upTo(3) - 1];
      // Up to 150 can exceed the 99 of one cell and need a second, while each helmet takes a cell
      // of its own.
      return { of: 'item', id, count: upTo(id === HELMET ? 3 : 150), bind: random() < 0.5 };
    });
  const answers = { yes: 0, no: 0 };
  for (let round = 0; round < 120; round++) {
    for (const [position] of inventory.cells(BACKPACK)) inventory.set(BACKPACK, position, undefined);
    inventory.give(...some());
    // Keeps only what he can pay, and each template once: 100 potions cover a cost of 60, but not
    // two such costs. So a trade can fail for want of room alone.
    const costs = some().filter(({ id, count }, i, all) => {
      const isFirst = all.findIndex((one) => one.id === id) === i;
      return isFirst && inventory.count(id) >= count;
    });
    const gains = some();
    const hasRoom = inventory.hasRoom(gains, costs);
    // The round stands on both sides only so that a failure shows which one it was.
    expect([round, trade(player, costs, gains)]).toEqual([round, hasRoom]);
    answers[hasRoom ? 'yes' : 'no']++;
  }
  // Agreement means little unless both answers come up often enough.
  expect(Math.min(answers.yes, answers.no)).toBeGreaterThan(20);
});

// Plain objects inherit `constructor`, so a careless lookup would find a template for it. The
// counts are zero, negative, broken, not a number, and too large to be a safe integer.
test.each([
  { id: 'I404' },
  { id: 'constructor' },
  ...[0, -1, 0.5, NaN, 1e300].map((count) => ({ id: POTION, count })),
])('nobody is given %o', (gift) => {
  expect([give(gift), bag()]).toEqual([false, []]);
});

test('sorting joins stacks and puts equipment and the best first', () => {
  give({ id: POTION, count: 4 }, { id: PILL }, { id: HELMET });
  hero.ask(CS318_ItemsClearUpSchema, { itemContainerType: BACKPACK });
  expect(ids()).toEqual([HELMET, PILL, POTION]);
});

test('things swap places with what lies there, and only their owner can move them', () => {
  give({ id: POTION }, { id: PILL });
  // The `realId` of the potions in the first cell, which each move below names unless told
  // otherwise.
  const [, { realId }] = inventoryOf(hero.player).cells(BACKPACK)[0];
  const move = (more: object) =>
    hero.ask(CS316_ItemsMoveSchema, {
      itemContainerType: BACKPACK,
      targetItemContainerType: BACKPACK,
      realId,
      targetPosition: 1,
      ...more,
    });
  // Three refusals: an id that he doesn't hold, a container for worn gear, and cell 2 of a
  // warehouse that has only cells 0 and 1.
  move({ realId: 'somebody else' });
  move({ targetItemContainerType: HeroEquip1 });
  move({ targetItemContainerType: WAREHOUSE, targetPosition: 2 });
  expect(ids()).toEqual([POTION, PILL]);
  move({});
  expect(ids()).toEqual([PILL, POTION]);
});

test.each([
  ['fits', HELMET, HEAD, true],
  ['needs a higher level', equipId(0, HEAD, 1), HEAD, false],
  ['is for another job', equipId(3, 1, 0), 1, false],
  ['belongs elsewhere', HELMET, 1, false],
  ['is an appearance', 'E2313001', 202, false],
  ['is a card', 'E9401', 0, false],
])('a piece that %s', (_name, id, position, isWorn) => {
  const inventory = inventoryOf(hero.player);
  give({ id });
  const [[, { realId }]] = inventory.cells(BACKPACK);
  // Read before the request, since the power may rise only if the piece is really put on.
  const { power } = hero.state;
  hero.ask(CS304_EquipPutOnSchema, { heroIndex: HeroEquip1, position, realId });
  expect(inventory.at(HeroEquip1, position)?.realId === realId).toBe(isWorn);
  expect(bag()).toHaveLength(isWorn ? 0 : 1);
  expect(hero.state.power > power).toBe(isWorn);
});

test('what lasts for a while only vanishes in time, also while its owner is away', () => {
  give({ id: POTION, lasts: MINUTE }, { id: HELMET }, { id: PILL, lasts: 3 * MINUTE });
  // One millisecond short of the first end, all is still there; at the very moment itself the
  // potion goes.
  hero.realm.pass(MINUTE - 1);
  expect(bag()).toHaveLength(3);
  hero.realm.pass(1);
  expect([ids(), hero.last(SC308_ItemChangeSchema)!.remove.length]).toEqual([[HELMET, PILL], 1]);
  // The pill's three minutes run out while no alarm is set for him, so it must be gone once he is
  // back.
  hero.logOut().realm.pass(2 * MINUTE);
  hero.logIn();
  expect(ids()).toEqual([HELMET]);
});
