/*
 * Plays test clients in a realm of their own and checks that trades, mailed rewards and nested
 * transactions happen whole or not at all. A test deals out goods, runs a trade, and compares
 * amounts, kept data and the messages that the client heard. Setup sends messages and deeds as
 * well, so tests that count them clear them first. The later tests let features add codes of their
 * own, and follow a reward through the mailbox until it is collected.
 */
import { describe, expect, test } from 'vitest';
import { ItemContainerTypeEnum, SC308_ItemChangeSchema } from '#proto/item';
import { SC807_NewMailSchema } from '#proto/mail';
import { readEntries, standIns } from '../../../src/core/helpers/goods';
import { equipId } from '../../content/tables/rows/equipment';
import { setAmounts } from '../amounts';
import { inventoryOf } from '../items/Inventory';
import { type TestClient, testRealm } from '../testRealm';
import { demand, meets } from './conditions';
import type { Deed } from './deeds';
import { award, collect, mailboxOf } from './post';
import { canPay, items, trade } from './trade';

const { BACKPACK } = ItemContainerTypeEnum;
/** Newcomers have none of these. */
const [STONE, STAR] = ['I0200003', 'I0200004'];
const WORN = equipId(1, 1, 0);
/**
 * Written out as numbers, so a changed constant in the rules, such as TIP_INVALID (1103), fails
 * here.
 */
const tip = { level: 13, short: 58, full: 121, gold: 153, notMet: 1102, invalid: 1103 };

/**
 * Cloned, because the live objects change in place: without that, before and after would be the
 * same objects and always equal.
 */
const all = ({ state, player }: TestClient) => structuredClone([state, player.character.kept]);
/**
 * Makes the bag just as large as what it holds, so it has to come after the items are dealt out.
 */
const fillBag = ({ player }: TestClient) =>
  setAmounts(player, { packIndex: inventoryOf(player).cells(BACKPACK).length });

test("a row's cost is taken and its reward given, so many times", () => {
  const hero = testRealm().play({ gold: 100, bindMoney: 0, heavenlyCoin: 0, items: { [STONE]: 7 } });
  // Three times this is 90 of 100 gold and 6 of 7 stones; a fourth would need 120 gold and 8
  // stones.
  const cost = readEntries('checkLevel;consumGold;consumItem', `1;30;${STONE},2`);
  const reward = readEntries('e_AddItem;e_AddMoney;e_AddItem', `_${STAR},1;50;${standIns.heavenlyCoin},4`);
  expect([canPay(hero.player, cost, 3), canPay(hero.player, cost, 4)]).toEqual([true, false]);
  expect(trade(hero.player, cost, reward, { times: 3 })).toBe(true);
  expect(hero.state).toMatchObject({ gold: 10, bindMoney: 150, heavenlyCoin: 12 });
  // A single message for the whole trade, not one for each entry or each time.
  expect(hero.heard(SC308_ItemChangeSchema)).toMatchObject([
    { add: [{ id: STAR, count: 3, bind: false }], change: [{ id: STONE, count: 1 }] },
  ]);
});

// Many cases fail only after an earlier entry has gone through, so that there is something to take
// back: of 100 gold the first 60 are paid and only the second 60 fall short, and the 9999
// experience is given before the star finds no room. In the cases of odd times the price is 0, so
// only the count can be the reason.
test.each([
  ['too little gold in all', 'consumGold;consumGold', '60;60', '', '', 1, tip.gold],
  ['too few items', 'consumGold;consumItem', `10;${STONE},8`, '', '', 1, tip.short],
  ['too low a level', 'consumGold;checkLevel', '10;2', '', '', 1, tip.level],
  ['a cost that nobody knows', 'consumLuck', '1', 'e_AddGold', '1', 1, tip.notMet],
  ['no room', 'consumGold', '10', 'e_AddPlayerExp;e_AddItem', `9999;${STAR},1`, 1, tip.full],
  ['an unknown item', 'consumGold', '10', 'e_AddItem', 'I404,1', 1, tip.invalid],
  ['an unknown reward', 'consumGold', '10', 'e_AddLuck', '1', 1, tip.invalid],
  ['a price below 0', 'consumGold', '-10', '', '', 1, tip.invalid],
  ['more than can be counted', '', '', 'e_AddGold', String(Number.MAX_SAFE_INTEGER), 1, tip.invalid],
  ...[0, -1, 0.5, NaN, 1e9].map(
    (n) => [`${n} times`, 'consumGold', '0', 'e_AddGold', '1', n, tip.invalid] as const,
  ),
] as const)('%s: a tip, and nothing else', (_why, costs, prices, rewards, amounts, times, expected) => {
  const deeds: Deed[] = [];
  const realm = testRealm({ features: [{ happened: (_, deed) => void deeds.push(deed) }] });
  const hero = realm.play({ gold: 100, items: { [STONE]: 7 } });
  fillBag(hero);
  hero.forget();
  // Setting up may have caused deeds; only those of the trade count.
  deeds.length = 0;
  const before = all(hero);
  expect(trade(hero.player, readEntries(costs, prices), readEntries(rewards, amounts), { times })).toBe(
    false,
  );
  // The one message that the client hears is the tip: no change of gold or items that were taken
  // back leaks out.
  expect([all(hero), deeds, hero.tips, hero.order.length]).toEqual([before, [], [expected], 1]);
});

test('what the cost frees is room for the reward, and a worn piece counts where the row says so', () => {
  const hero = testRealm().play({ items: { [STONE]: 1 } });
  fillBag(hero);
  // The bag is full, but its only stone leaves before the star comes.
  expect(trade(hero.player, [items(STONE)], [items(STAR)])).toBe(true);
  const { power } = hero.state;
  // The piece is worn, not in the bag, and plain `consumItem` doesn't look there.
  expect(trade(hero.player, readEntries('consumItem', `${WORN},1`))).toBe(false);
  expect(trade(hero.player, readEntries('consumItemWear', `${WORN},1`))).toBe(true);
  expect(hero.state.power).toBeLessThan(power);
});

// The seller's transaction encloses trades of both players, so its end must also undo the buyer's,
// which had succeeded by itself.
test.each(['fails', 'throws'])(
  "a transaction that %s takes back both players' sides and the realm's",
  (end) => {
    const realm = testRealm();
    const [seller, buyer] = [realm.play({ items: { [STONE]: 1 } }), realm.play({ gold: 50 })];
    // He may have seen somebody make room for the buyer.
    seller.forget();
    // First called inside the transaction, and read anew afterwards: it has to give the list
    // without the stone.
    const sales = () => realm.game.keep('sales', () => ['earlier']);
    // Held by reference across the rollback, so the count must be restored in the object itself.
    const own = seller.player.keep('sold', () => ({ count: 0 }));
    const before = [all(seller), all(buyer)];
    const sell = () =>
      inventoryOf(seller.player).transaction(() => {
        own.count++;
        sales().push(STONE);
        trade(buyer.player, [{ of: 'gold', count: 50 }], [items(STONE)]);
        trade(seller.player, [items(STONE)], [{ of: 'gold', count: 50 }]);
        if (end === 'throws') throw new Error('late');
        return false;
      });
    // The error still reaches the caller once everything is taken back.
    if (end === 'throws') expect(sell).toThrow('late');
    else sell();
    expect([all(seller), all(buyer)]).toEqual(before);
    expect([own.count, sales(), seller.order, buyer.order]).toEqual([0, ['earlier'], [], []]);
  },
);

test('features bring codes of their own', () => {
  const luck = { left: 3 };
  // A reward's effect has to return true, or the trade is undone; here it returns whether any luck
  // is left after adding.
  const hero = testRealm({
    features: [
      {
        conditions: { checkLuck: (_, param) => luck.left >= Number(param) },
        rewards: { e_AddLuck: (_, [count], times) => !!(luck.left += Number(count) * times) },
      },
    ],
  }).play({ lv: 30 });
  // Level 30 is enough, but luck is 3 of 4. With `false` as the last argument one met condition
  // suffices, and `meets` tells no tip either way.
  expect(meets(hero.player, 'checkLv;checkLuck', '30;4')).toBe(false);
  expect(meets(hero.player, 'checkLv;checkLuck', '30;4', false)).toBe(true);
  expect(hero.tips).toEqual([]);
  trade(hero.player, [], readEntries('e_AddLuck', '1'));
  // The reward has raised luck from 3 to 4, just what is asked.
  expect(demand(hero.player, 'checkLuck;checkLv2', '4;10,30')).toBe(true);
});

describe('a reward that must not be lost', () => {
  const letter = { title: '奖励', content: '请查收' };

  test('comes by mail to a full bag, and is paid once', () => {
    const hero = testRealm().play({ gold: 0 });
    fillBag(hero);
    award(hero.player, [{ of: 'gold', count: 5 }, items(STAR, 2)], letter);
    const { id, items: attached } = hero.last(SC807_NewMailSchema)!.mail!;
    expect(attached).toMatchObject([
      { id: standIns.gold, count: 5 },
      { id: STAR, count: 2 },
    ]);
    // The gold would need no room, yet it isn't paid ahead of the stars: the letter stays whole
    // until all of it fits.
    expect([collect(hero.player, id), hero.state.gold]).toEqual([false, 0]);
    setAmounts(hero.player, { packIndex: 100 });
    // The second try finds nothing to pay, so gold stays at 5 and not 10.
    expect([collect(hero.player, id), collect(hero.player, id)]).toEqual([true, false]);
    expect([hero.state.gold, hero.count(STAR)]).toEqual([5, 2]);
  });

  test('waits for who is away', () => {
    const hero = testRealm().play().logOut();
    award(hero.realm.game.character(hero.player.id)!, [items(STAR)], letter);
    // Logging in comes first in the array and puts nothing into the bag: the star waits in the
    // letter.
    expect([hero.logIn().count(STAR), mailboxOf(hero.player).mails.length]).toEqual([0, 1]);
  });
});
