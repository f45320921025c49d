/*
 * Plays the auction market through its protocol messages: clients put goods up, browse, buy and
 * take back, and the checks read the bags, purses, letters and tips that result. Most tests begin
 * with `offer`, which sets up a seller with one listing and hands back its id for other clients to
 * act on. `realm.pass` moves the realm's clock, so expiry, letters and the daily restock come
 * about without waiting. Each test builds its own realm, so no listing carries over from one to
 * the next.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import * as auction from '#proto/auction';
import { ItemContainerTypeEnum } from '#proto/item';
import { TIP_MONEY_SHORT } from '../../../../src/core/commonWords';
import { moneyTypes } from '../../../../src/core/helpers/goods';
import { HOUR, SECOND } from '../../../../src/core/timeUnits';
import { shopTables } from '../../../../src/modules/shop/tables';
import { type Gift, inventoryOf } from '../../items/Inventory';
import { mailboxOf } from '../../rules/post';
import { rowsOf } from '../../tables';
import { type TestClient, type TestRealm, testRealm } from '../../testRealm';

const { BACKPACK } = ItemContainerTypeEnum;
const STAR_STONE = 'I0200004';
const HELMET = 'E0020003';

/**
 * Gives the first backpack cell with that id, or undefined once the thing has left the bag, which
 * is how the tests see that listing it took it away.
 */
const cellOf = ({ player }: TestClient, id: string) =>
  inventoryOf(player)
    .all([BACKPACK])
    .find((cell) => cell.id === id);

const own = (client: TestClient) =>
  client.ask(auction.CS666_AuctionShowSchema, { type: 1 }).last(auction.SC668_AuctionMyInfoSchema)!.dataList;
/**
 * The parameter narrows the list. A helmet listed below is found under '1,2' and '1,0' but not
 * under '1,3' or '2,0', so a 0 in second place leaves that half open; the default asks for
 * everything.
 */
const browse = (client: TestClient, param = '0,0') =>
  client.ask(auction.CS666_AuctionShowSchema, { param }).last(auction.SC667_AuctionAllInfoSchema)!.dataList;
/**
 * `gold` is the most that the buyer agrees to add when his money falls short. The default of 99 is
 * more than these purchases need, so consent stands in the way only where a test passes less.
 */
const buy = (client: TestClient, id: string, singleprice: number, gold = 99) =>
  client.ask(auction.CS670_AuctionBuySchema, { id, singleprice, gold });

/** Somebody who got a gift and has offered so many of it at 1000 each. */
function offer(realm: TestRealm, gift: Gift, count = 1, price = 1000) {
  // He starts without money, so whatever he holds later is what the market has paid him.
  const seller = realm.play({ lv: 40, money: 0 });
  // The gift is spread last, so that a case can hand over a bound piece in spite of the default.
  inventoryOf(seller.player).give({ bind: false, ...gift });
  const indexY = cellOf(seller, gift.id)!.position;
  seller.ask(auction.CS671_AuctionSellSchema, { indexX: BACKPACK, indexY, count, price });
  // The seller is new, so his first listing is this one. The id is undefined when the market
  // refused the goods, and the tests of refusals rely on that.
  return { seller, id: own(seller)[0]?.id };
}

/**
 * Runs until `give` reports that nothing more fits, so the bag is full whatever its size.
 */
function fillBag({ player }: TestClient) {
  while (inventoryOf(player).give({ id: 'E0020000' }));
}

test('a piece outlives a restart whole, sells once, and its seller is paid while away', () => {
  const folder = mkdtempSync(join(tmpdir(), 'market-'));
  // Registered before the realm opens its file, so the folder goes even if a later check fails.
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, 'realm.lmdb');
  const { seller, id } = offer(testRealm({ file }), { id: HELMET, star: 3 });
  expect(cellOf(seller, HELMET)).toBeUndefined();

  // A second realm on the same file stands for the restart: the listing, its stars and the seller
  // must all come from what the first one stored.
  const realm = testRealm({ file });
  const [first, second] = [realm.play({ lv: 40, money: 1000 }), realm.play({ lv: 40, money: 1000 })];
  expect(['1,2', '1,0', '1,3', '2,0'].map((key) => browse(first, key).some((one) => one.id === id))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  // The first buyer holds exactly the price and ends at 0. The second finds the listing gone and
  // keeps his 1000.
  buy(first, id, 1000);
  expect(cellOf(first, HELMET)).toMatchObject({ star: 3, bind: false });
  expect(buy(second, id, 1000).tips).toEqual([25_111]);
  expect([first.state.money, second.state.money]).toEqual([0, 1000]);

  // The seller comes back under his old id. Of the 1000 paid, 50 is held back and 950 reaches him,
  // and the purse, the letter and the record must agree on that.
  const back = realm.playAs(seller.player.id).ask(auction.CS666_AuctionShowSchema, { type: 2 });
  expect(back.state.money).toBe(950);
  expect(mailboxOf(back.player).mails).toMatchObject([{ content: expect.stringContaining('950铜钱') }]);
  expect(back.last(auction.SC669_AuctionRecordInfoSchema)!.dataList).toMatchObject([
    { type: 1, itemId: HELMET, buyPlayerName: first.player.id, params: ['1', '950', '50'] },
  ]);
  // He is told once.
  expect(mailboxOf(back.logOut().logIn().player).mails).toHaveLength(1);
});

test('who sells while his line is dead learns of it by letter; who hears it at once gets none', () => {
  const realm = testRealm();
  const buyer = realm.play({ lv: 40, money: 9000 });
  // Two sales run alike but for one request. The seller who sends something after the sale gets no
  // letter; the one who stays silent until he logs in again finds one.
  const letters = [true, false].map((isThere) => {
    const { seller, id } = offer(realm, { id: HELMET });
    realm.pass(SECOND);
    buy(buyer, id, 1000);
    realm.pass(SECOND);
    if (isThere) seller.ask(auction.CS666_AuctionShowSchema, { type: 2 });
    return mailboxOf(seller.logOut().logIn().player).mails.length;
  });
  expect(letters).toEqual([0, 1]);
});

test('gold makes up for missing money in whole units, as far as its owner has agreed', () => {
  const realm = testRealm();
  const { seller, id } = offer(realm, { id: STAR_STONE, count: 5 }, 2);
  // Two stones at 1000 cost 2000, so 501 coins are missing. At 500 coins for a piece of gold that
  // takes two pieces: consent to one is refused, and with two he keeps 1499 + 1000 - 2000 = 499
  // coins and 3 gold.
  const buyer = realm.play({ lv: 40, money: 1499, gold: 5 });
  expect(buy(buyer, id, 1000, 1).tips).toEqual([TIP_MONEY_SHORT]);
  expect(buyer.state).toMatchObject({ money: 1499, gold: 5 });
  buy(buyer, id, 1000, 2);
  expect(buyer.state).toMatchObject({ money: 499, gold: 3 });
  expect([seller.count(STAR_STONE), buyer.count(STAR_STONE)]).toEqual([3, 2]);
  // Only part of the pile was sold, so the buyer's stones need an identity of their own; a shared
  // one would make two cells pass for the same thing.
  expect(cellOf(buyer, STAR_STONE)!.realId).not.toBe(cellOf(seller, STAR_STONE)!.realId);
});

// Each row has a name, the expected tip and a step that runs between the listing and the purchase.
test.for<[string, number, (buyer: TestClient, seller: TestClient, id: string) => unknown]>([
  [
    'a changed price',
    25_112,
    (_, seller, id) => seller.ask(auction.CS672_AuctionAgainSellSchema, { id, price: 900 }),
  ],
  ['what was taken off', 25_111, (_, seller, id) => seller.ask(auction.CS673_AuctionNoSellSchema, { id })],
  ['what has run out', 25_111, ({ realm }) => realm.pass(48 * HOUR)],
  ['a full bag', 121, fillBag],
  ['too little gold', 153, ({ state }) => (state.gold = 1)],
])('%s refuses a purchase, and nothing moves', ([, tip, spoil]) => {
  const realm = testRealm();
  const { seller, id } = offer(realm, { id: STAR_STONE });
  // Two pieces of gold make exactly the 1000 coins asked, so without the spoiling step the
  // purchase would go through.
  const buyer = realm.play({ lv: 40, money: 0, gold: 2 });
  spoil(buyer, seller, id);
  // Read after the spoiling step, because one of the cases changes the gold itself.
  const { gold } = buyer.state;
  expect(buy(buyer, id, 1000).tips).toEqual([tip]);
  expect([buyer.state.gold, buyer.state.money, buyer.count(STAR_STONE), seller.state.money]).toEqual([
    gold,
    0,
    0,
    0,
  ]);
  // The listing stays with its seller in each case, even when it is off sale or has run out, so
  // that he can still put it up again or fetch it.
  expect(own(seller)).toHaveLength(1);
});

test.for<[string, Gift, number, number]>([
  ['what is bound', { id: HELMET, bind: true }, 1, 10],
  ['what expires', { id: HELMET, lasts: HOUR }, 1, 10],
  ['more than there is', { id: STAR_STONE, count: 2 }, 3, 10],
  ['half a coin', { id: HELMET }, 1, 0.5],
  ['a price above the highest', { id: HELMET }, 1, 10_000_000],
])('%s is not listed', ([, gift, count, price]) => {
  // The count and price go to the market as they stand; a missing id together with an unchanged
  // number in the bag proves the refusal.
  const { seller, id } = offer(testRealm(), gift, count, price);
  expect([id, seller.count(gift.id)]).toEqual([undefined, gift.count ?? 1]);
});

test('only its seller takes a listing back: once, off sale, and into a free cell', () => {
  const realm = testRealm();
  const { seller, id } = offer(realm, { id: HELMET });
  // Returns how many helmets the client holds after asking, so a refusal reads as 0 and a repeated
  // success still as 1.
  const takeBack = (client: TestClient) =>
    client.ask(auction.CS674_AuctionGetBackSchema, { id }).count(HELMET);
  expect(buy(seller, id, 1000).tips).toEqual([25_113]);
  // While it is on sale the piece cannot be fetched; it has to be taken off first, which shows as
  // state 1.
  expect(takeBack(seller)).toBe(0);
  expect(own(seller.ask(auction.CS673_AuctionNoSellSchema, { id }))).toMatchObject([{ state: 1 }]);
  expect(takeBack(realm.play({ lv: 40 }))).toBe(0);
  fillBag(seller);
  expect(takeBack(seller)).toBe(0);
  // Makes room again after the refusal for want of a cell. The second of the two requests that
  // follow must not yield another helmet.
  inventoryOf(seller.player).transaction(() => inventoryOf(seller.player).remove('E0020000', 2));
  expect([takeBack(seller), takeBack(seller)]).toEqual([1, 1]);
});

test('what is put up again is on sale for the whole time again, at its new price', () => {
  const realm = testRealm();
  const { seller, id } = offer(realm, { id: STAR_STONE });
  const buyer = realm.play({ lv: 40, money: 900 });
  // The first step takes the goods off sale, the second lets them come within an hour of running
  // out at 48. Both are followed by the same request to sell again.
  for (const spoil of [
    () => seller.ask(auction.CS673_AuctionNoSellSchema, { id }),
    () => realm.pass(47 * HOUR),
  ]) {
    spoil();
    seller.ask(auction.CS672_AuctionAgainSellSchema, { id, price: 900 });
  }
  // By now 94 hours have gone by since the first renewal, so the stone is on sale only if the
  // second one started the time afresh.
  realm.pass(47 * HOUR);
  expect(buy(buyer, id, 900).count(STAR_STONE)).toBe(1);
});

test('who has sold nothing is told once, also when he was away', () => {
  const realm = testRealm();
  const { seller } = offer(realm, { id: STAR_STONE });
  // Filtered by title, so that other letters cannot disturb the count.
  const told = () => mailboxOf(seller.player).mails.filter(({ title }) => title === '寄售到期').length;
  seller.logOut();
  // 72 hours is well past the 48 for which goods are on sale, and he is away throughout; the
  // letter must wait for him, and a further 72 hours must not repeat it.
  realm.pass(72 * HOUR);
  seller.logIn();
  expect(told()).toBe(1);
  realm.pass(72 * HOUR);
  expect(told()).toBe(1);
});

test('listings end at the limit', () => {
  const { seller } = offer(testRealm(), { id: STAR_STONE, count: 20 });
  const request = { indexX: BACKPACK, indexY: cellOf(seller, STAR_STONE)!.position, count: 1, price: 1 };
  // One listing exists already. Of the eight further requests seven succeed, which makes eight
  // listings and leaves 20 - 8 = 12 stones; the last one earns the tip.
  for (let more = 0; more < 8; more++) seller.ask(auction.CS671_AuctionSellSchema, request);
  expect([seller.tips, seller.count(STAR_STONE)]).toEqual([[135], 12]);
  expect(seller.ask(auction.CS677_AuctionIsMaxSchema).last(auction.SC677_AuctionIsMaxSchema)!.isMax).toBe(
    true,
  );
});

test("all of the residents' wares can be bought, and are there again the next day", () => {
  const realm = testRealm();
  const buyer = realm.play({ lv: 40, money: 9_000_000 });
  const wares = browse(buyer);
  // A little dearer than in the mall, where a piece of gold is worth 500 coins.
  const parts = wares.flatMap(({ itemid, singleprice }) => {
    // Compares the price of as many pieces as the mall sells at once with the mall's own price in
    // coins. A ware at 600 coins that the mall sells ten for 10 gold gives 600 × 10 / 10 / 500 =
    // 1.2. Goods that the mall lacks or sells for something else are left out.
    const good = rowsOf(shopTables.mallVos)[`SHOP_${itemid}`];
    return good && moneyTypes[good.moneyType] === 'gold'
      ? [(singleprice * good.count) / good.price / 500]
      : [];
  });
  // Without this an empty list would pass the next check. The bound of 1.4 leaves room for
  // rounding: a least price of 60 can rise to 78, which becomes 80, or 1.33 times as much.
  expect(parts.length).toBeGreaterThan(4);
  expect(parts.filter((part) => part < 1 || part > 1.4)).toEqual([]);
  for (const { id, singleprice } of wares) expect(buy(buyer, id, singleprice).tips).toEqual([]);
  expect(browse(buyer)).toEqual([]);
  realm.pass(24 * HOUR);
  // Twenty are ten kinds of goods and ten pieces of gear, put up anew by the restock.
  expect(browse(buyer)).toHaveLength(20);
});

test("the realm's own people buy gear by night that isn't dear, and its seller sees the record at once", () => {
  const realm = testRealm();
  // The same helmet is offered at 1 and at a million, so only the price can explain why one goes
  // and the other stays.
  const [{ seller }, { seller: greedy }] = [1, 1_000_000].map((price) =>
    offer(realm, { id: HELMET }, 1, price),
  );
  const [{ id }] = own(seller);
  // The seller never asks for his records here, so one can be found only if the realm sent it
  // unasked.
  const record = () => seller.last(auction.SC669_AuctionRecordInfoSchema)?.dataList;
  // The purchase need not come on the first night, so up to nine days are tried. Renewing the
  // offer each day keeps it from running out at 48 hours.
  for (let day = 0; day < 9 && !record(); day++) {
    seller.ask(auction.CS672_AuctionAgainSellSchema, { id, price: 1 });
    realm.pass(24 * HOUR);
  }
  expect(record()).toMatchObject([{ type: 1, itemId: HELMET }]);
  expect(own(seller)).toEqual([]);
  expect(own(greedy)).toHaveLength(1);
});
