/*
 * Tests buying and exchanging from the client's side: a case starts a realm, sends requests as a
 * seeded hero and compares the messages, balances and bag that result. Purchases do not carry over
 * between cases, because each realm is new, but the content tables are shared by the whole file.
 * Many expected prices, limits and levels are those of the content tables, so a change there can
 * break a case though the shop's code stays the same.
 */
import { expect, test } from 'vitest';
import { CS3020_FastExchangeOpenSchema, SC3020_FastExchangeOpenSchema } from '#proto/exchange';
import { CS1155_FashionActiveOrUpSchema } from '#proto/fashion';
import { CS1171_HorseActivateSchema, CS1175_SkinActivateSchema } from '#proto/horse';
import {
  CS303_ItemsUseSchema,
  CS304_EquipPutOnSchema,
  CS307_BatchItemsUseSchema,
  CS313_BuyItemSchema,
  CS326_BuyGoodsSchema,
  CS349_LimitShopListSchema,
  ItemContainerTypeEnum,
  SC326_BuyGoodsSchema,
  SC332_UseRandomItemResultSchema,
  SC349_LimitShopListSchema,
} from '#proto/item';
import { CS524_PetActivateSchema } from '#proto/pet';
import { CS508_SecretPutOnSchema } from '#proto/secret';
import {
  CS1142_ShowShopIdListSchema,
  SC1138_EverydayShopInfoSchema,
  SC1142_ShowShopIdListSchema,
  ShopTypeEnum,
} from '#proto/shop';
import { CS1680_WingEquipUpSchema } from '#proto/wings';
import { MoneyType } from '../../../src/core/helpers/goods';
import { DAY } from '../../../src/core/timeUnits';
import { FastShopVo, shopTables } from '../../../src/modules/shop/tables';
import { goddessPieces } from '../../content/tables/goddess';
import { quickBuy } from '../../content/tables/shelves';
import { inventoryOf, templateOf } from '../items/Inventory';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

const { BACKPACK } = ItemContainerTypeEnum;
const GOLD_BOX = 'I0300003';
/**
 * The count of DAILY lapses with the day, that of WEEKLY with the week and that of ONCE not at
 * all; the test of the limits rests on these three differing.
 */
const DAILY = `SHOP_${GOLD_BOX}`;
const WEEKLY = 'SHOP_I0400002';
const ONCE = 'SHOP_STONES';

/**
 * Gives back the client, so that calls can be chained. Its `tips` are then those of this request
 * alone: a refusal followed by a purchase that succeeds reads as [139], then [].
 */
const buy = (hero: TestClient, id: string, count = 1) => hero.ask(CS326_BuyGoodsSchema, { id, count });

/**
 * With `active` true the look is activated, with false an active one gains a star.
 */
const activateLook = (hero: TestClient, fashionId: string, active = true) =>
  hero.ask(CS1155_FashionActiveOrUpSchema, { fashionId, active });

/**
 * Asks the server anew instead of reading the last message, so it also shows that a refused
 * purchase left no count behind. Goods that were never bought have no key, hence {} for a new
 * hero.
 */
function counts(hero: TestClient) {
  const { idCount } = hero.ask(CS349_LimitShopListSchema).last(SC349_LimitShopListSchema)!;
  return Object.fromEntries(idCount.map(({ key, value }) => [key, value]));
}

test('a purchase is paid, delivered, counted and earns points', () => {
  const { price } = rowsOf(shopTables.mallVos)[DAILY];
  const hero = testRealm().play({ gold: 2 * price + 24 });
  // The starting bag may already hold some, so only the difference counts.
  const boxes = hero.count(GOLD_BOX);
  expect(buy(hero, DAILY, 2).last(SC326_BuyGoodsSchema)).toMatchObject({ itemId: GOLD_BOX });
  // Not asked for: the server sends the new counts by itself after a purchase.
  expect(hero.last(SC349_LimitShopListSchema)?.idCount).toMatchObject([{ key: DAILY, value: 2 }]);
  expect(hero.state).toMatchObject({ gold: 24, points: Math.floor((2 * price) / 10) });
  expect(hero.count(GOLD_BOX)).toBe(boxes + 2);
});

test('small purchases earn their points together', () => {
  const hero = testRealm().play({ lv: 80, gold: 100 });
  // At 5 gold a purchase is worth half a point. Goods tied to the nobility are left out, since
  // their limit could refuse one of the four purchases.
  const good = Object.values(rowsOf(shopTables.fastShopVos)).find(
    ({ price, moneyType, isGuiZhu }) => price === 5 && moneyType === MoneyType.GOLD && !isGuiZhu,
  )!;
  // The gold short of a whole point is carried over: 5 gives 0 points, 10 gives 1 and leaves
  // nothing, then 5 and 10 again, for 1 and 2 in all.
  expect([1, 2, 3, 4].map(() => buy(hero, good.shopId).state.points)).toEqual([0, 1, 1, 2]);
});

test('whatever quick buy uses at once does what the item does', () => {
  const goods = Object.values(rowsOf(shopTables.fastShopVos)).filter(({ isUse }) => isUse);
  // Without this an empty selection would pass, as the loop below would check nothing.
  expect(goods.length).toBeGreaterThan(0);
  for (const { shopId } of goods) {
    const hero = testRealm().play({ lv: 200, gold: 9999 });
    // The id stands on both sides only so that a failure names the good.
    expect([shopId, buy(hero, shopId).heard(SC326_BuyGoodsSchema).length]).toEqual([shopId, 1]);
  }
});

// Each row breaks one rule and names the tip that this rule gives. The id `constructor` is one
// that plain objects inherit, so a lookup that finds it there must still end as an unknown good.
test.for([
  ['beyond the limit', DAILY, 4, { gold: 9999 }, 139],
  ['beyond the money', DAILY, 2, { gold: 175 }, 153],
  ['with a full bag', WEEKLY, 1, { gold: 9999, packIndex: 1 }, 121],
  ['below its level', 'SHOP_I0300002', 1, { gold: 9999, lv: 19 }, 25_002],
  ['of a negative count', DAILY, -1, { gold: 9999 }, 99],
  ['of an unknown good', 'constructor', 1, { gold: 9999 }, 25_002],
] as const)('a purchase %s is refused and changes nothing', ([, id, count, seed, tip]) => {
  const hero = testRealm().play(seed);
  expect(buy(hero, id, count).tips).toEqual([tip]);
  expect(hero.heard(SC326_BuyGoodsSchema)).toEqual([]);
  expect(hero.state).toMatchObject({ gold: seed.gold, points: 0 });
  // A purchase is counted only once it has been paid, so none of the refusals may use up a part of
  // the limit.
  expect(counts(hero)).toEqual({});
});

test('what was bought before counts for the limit', () => {
  const hero = testRealm().play({ gold: 9999 });
  // The limit is 3. After two purchases of one, the order for two is refused as a whole and not
  // cut down to the one that is left; a single one then still fits, and the last is too many.
  const tips = [1, 1, 2, 1, 1].map((count) => buy(hero, DAILY, count).tips);
  expect([tips, counts(hero)]).toEqual([[[], [], [139], [], [139]], { [DAILY]: 3 }]);
});

test('a shop sells nothing before its tab has opened', () => {
  const hero = testRealm().play({ lv: 9, points: 8 });
  expect(buy(hero, 'POINTS_I0200001').state.points).toBe(8);
  // The good costs all 8 points. The same request that did nothing at level 9 goes through at
  // level 10, so the level alone made the difference.
  expect(buy(hero.command('@level 10'), 'POINTS_I0200001').state.points).toBe(0);
});

test('limits start anew with their day or their week, or never', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 90, gold: 9999 });
  for (const id of [DAILY, WEEKLY, ONCE]) buy(hero, id);
  expect(buy(hero, 'SPECIAL_FREE').last(SC1138_EverydayShopInfoSchema)?.buyCount[0].value).toBe(1);
  realm.pass(DAY);
  // Nothing is asked here: the turn of the day itself has to send the specials with their counts
  // back at 0.
  expect(hero.last(SC1138_EverydayShopInfoSchema)?.buyCount[0].value).toBe(0);
  // Passes only while the next day lies in the same week as the start of the test realm.
  expect(counts(hero)).toEqual({ [WEEKLY]: 1, [ONCE]: 1 });
  realm.pass(7 * DAY);
  expect(counts(hero)).toEqual({ [ONCE]: 1 });
});

test('entries cost more with each of the day, as far as the nobility grants them', () => {
  const [row] = quickBuy('I0200005', 10, { noble: 'arenaBuy', rise: 5, extraItems: 'I0200006,3' }).rows;
  // The shop tells kinds of goods apart with `instanceof`, so a plain row would not be treated as
  // quick buy. The row is then put into the shared table and stays there for the tests that
  // follow.
  const good = Object.assign(new FastShopVo(), row);
  rowsOf(shopTables.fastShopVos)[good.shopId] = good;
  const hero = testRealm().play({ gold: 100 });
  const hides = hero.count('I0200006');
  expect(buy(hero, good.shopId, 4).tips).toEqual([139]);
  buy(hero, good.shopId, 2);
  // The first costs 10 and the second 5 more, 25 together. The refused order for four before it
  // has not moved the price.
  expect(hero.state.gold).toBe(100 - 10 - 15);
  // Three extra items come with each of the two purchases.
  expect(hero.count('I0200006')).toBe(hides + 6);
  expect(buy(hero, good.shopId, 2).tips).toEqual([139]);
  hero.player.data.nobleLv = 1;
  // The third of the day costs 10 + 2 * 5 = 20. The higher nobility widens the limit but does not
  // start the price anew.
  expect(buy(hero, good.shopId).state.gold).toBe(75 - 20);
});

test('the coins of quick buy arrive as money', () => {
  const hero = testRealm().play({ gold: 20, bindMoney: 0 });
  // Each of the two costs 10 gold and brings 10,000.
  expect(buy(hero, 'FASTBUY_I0102004', 2).state).toMatchObject({ gold: 0, bindMoney: 20_000 });
});

test('an exchange that cannot be paid is not counted, and none goes beyond the limit', () => {
  const hero = testRealm().play({ gold: 0, bindMoney: 99_000, heavenlyCoin: 0 });
  // This request makes an exchange and does not merely ask: each call of `left` tries one and
  // returns what is left afterwards.
  const left = (type: number) =>
    hero.ask(CS3020_FastExchangeOpenSchema, { id: '1', type }).last(SC3020_FastExchangeOpenSchema)?.leftCount;
  // The double exchange fails for want of gold and leaves all 3. Three plain ones use them up, and
  // the fifth call is refused at 0.
  expect([2, 1, 1, 1, 1].map(left)).toEqual([3, 2, 1, 0, 0]);
  // Three exchanges were paid, at 10,000 for 100 coins each: 99,000 - 30,000 and 3 * 100.
  expect(hero.state).toMatchObject({ bindMoney: 69_000, heavenlyCoin: 300 });

  // With gold it brings twice as much.
  hero.realm.pass(DAY);
  hero.command('@money gold 10');
  // The 10 gold pay for one double exchange, which brings 200 coins; the second cannot be paid and
  // leaves the count at 2.
  expect([left(2), left(2)]).toEqual([2, 2]);
  expect(hero.state).toMatchObject({ gold: 0, bindMoney: 59_000, heavenlyCoin: 500 });
});

test('quick buy also sells what the mall has yet to offer him', () => {
  const id = 'I1512131';
  // A new realm for each purchase, so that having bought it in one shop cannot make it needless in
  // the other.
  const isSold = (lv: number) =>
    ['SHOP', 'FASTBUY'].map((shop) => buy(testRealm().play({ lv, gold: 9 }), `${shop}_${id}`).count(id));
  expect([64, 65].map(isSold)).toEqual([
    [0, 1],
    [1, 1],
  ]);
});

test('every good on sale is an item that exists', () => {
  // The rows of the exchange have no `itemId` to check. The other tables may be lists or keyed by
  // id; `Object.values` reads both.
  const { fastExchangeVos: _, ...tables } = shopTables;
  const goods = Object.values(tables).flatMap((use) => Object.values(rowsOf<object>(use)));
  expect(goods.filter(({ itemId }) => !templateOf(itemId))).toEqual([]);
});

test('the automatic fight buys potions one by one, and nothing else, while the money lasts', () => {
  const hero = testRealm().play({ bindMoney: 120 });
  const before = hero.count('I0100001');
  // The first id is not among the potions and is refused. Each potion costs 50, so 120 pays for
  // two and the third request changes nothing.
  for (const id of ['I0200004', 'I0100001', 'I0100001', 'I0100001'])
    hero.ask(CS313_BuyItemSchema, { id: `SUISHEN_${id}` });
  expect([hero.count('I0100001') - before, hero.count('I0200004'), hero.state.bindMoney]).toEqual([2, 0, 20]);
});

test.each([
  ['a pet', 'I2310002', (hero) => hero.ask(CS524_PetActivateSchema, { petId: 2 })],
  ['a mount', 'I2312002', (hero) => hero.ask(CS1171_HorseActivateSchema, { horseId: 200 })],
  ['a skin', 'I2312011', (hero) => hero.ask(CS1175_SkinActivateSchema, { skinId: 1 })],
  ['an appearance without stars', 'E2313012', (hero) => activateLook(hero, 'E2313012')],
  ['a slot of the wing', 'E919010', (hero) => hero.ask(CS1680_WingEquipUpSchema, { pos: 190 })],
] satisfies [string, string, (hero: TestClient) => unknown][])(
  'what activates %s is on sale until he holds or has used one',
  (_, id, activate) => {
    const hero = testRealm().play({ lv: 80, gold: 9000, bindMoney: 99_999 }).command('@wing 4');
    // Returns the gold left after the attempt, so an unchanged number means that nothing was sold.
    const purchase = (shop: string) => buy(hero, `${shop}_${id}`).state.gold;
    const isShown = () =>
      hero
        .ask(CS1142_ShowShopIdListSchema, { shopType: ShopTypeEnum.MALLSHOP })
        .last(SC1142_ShowShopIdListSchema)!
        .showIdList.includes(`SHOP_${id}`);
    expect(isShown()).toBe(true);
    const paid = purchase('SHOP');
    expect(paid).toBeLessThan(9000);
    // Refused because one already lies in the bag, not for lack of gold.
    expect(purchase('SHOP')).toBe(paid);
    activate(hero);
    // The item is used up by now, so what it activated must keep it off the shelf, and out of
    // quick buy as well.
    expect(isShown()).toBe(false);
    expect(purchase('FASTBUY')).toBe(paid);
  },
);

test('a guard is sold to who has none, and a box of books while one of them is of use', () => {
  const [GUARD, BOX, HELD] = ['SHOP_E9208', 'SHOP_I0420200', 'I0420200'];
  const realm = testRealm();
  // A newcomer's first gold buys nothing that he could not open.
  expect(buy(realm.play({ lv: 14, gold: 500 }), BOX).state.gold).toBe(500);
  const hero = realm.play({ lv: 90, gold: 9000 });
  const paid = (id: string) => {
    const { gold } = hero.state;
    return gold - buy(hero, id).state.gold;
  };
  expect([paid(GUARD), paid(GUARD)]).toEqual([388, 0]);
  // One box for each book that he lacks, however they are bought.
  expect(buy(hero, BOX, 5).count(HELD)).toBe(0);
  expect([1, 2, 3, 4, 5].map(() => paid(BOX))).toEqual([480, 480, 480, 480, 0]);
  for (const kind of [1, 2, 3, 4]) {
    // Looked up again for each box, since opening one changes what the bag holds.
    const [position, { realId }] = inventoryOf(hero.player)
      .cells(BACKPACK)
      .find(([, { id }]) => id === HELD)!;
    const { showRewardList } = hero
      .ask(CS303_ItemsUseSchema, { itemContainerType: BACKPACK, position, realId })
      .last(SC332_UseRandomItemResultSchema)!;
    // Each box holds another one: worn or not.
    if (kind < 3) hero.ask(CS508_SecretPutOnSchema, { itemId: showRewardList[0].key });
  }
  // The two that were put on have left the bag. Which kinds those are is up to chance, hence the
  // sorting.
  expect([1, 2, 3, 4].map((kind) => hero.count(`I042020${kind}`)).toSorted()).toEqual([0, 0, 1, 1]);
  // Nor does he need a lesser one of a kind that he has.
  expect([BOX, 'SHOP_I0420100'].map(paid)).toEqual([0, 0]);
});

test.each([
  ['I1510012', 188, ['E931', 'E932', 'E933', 'E934']],
  ['I2310009', 80, goddessPieces(1)],
])('boxes %s bring each piece of their set once, and no more are sold', (BOX, price, pieces) => {
  const hero = testRealm().play({ lv: 60, gold: 9000 });
  // The inner purchase goes first. The single box after it is refused, because the unopened ones
  // already cover the whole set: four at 188 cost 752 and no more is taken.
  const { gold } = buy(buy(hero, `SHOP_${BOX}`, pieces.length), `SHOP_${BOX}`).state;
  const [position, { realId }] = inventoryOf(hero.player)
    .cells(BACKPACK)
    .find(([, { id }]) => id === BOX)!;
  hero.ask(CS307_BatchItemsUseSchema, {
    itemContainerType: BACKPACK,
    position,
    realId,
    count: pieces.length,
  });
  expect([9000 - gold, ...pieces.map((id) => hero.count(id))]).toEqual([
    pieces.length * price,
    ...pieces.map(() => 1),
  ]);
  // Now the pieces themselves, no longer the boxes, make another one needless.
  expect(buy(hero, `SHOP_${BOX}`).state.gold).toBe(gold);
});

test('nobody is sold a piece for a place of the wings that wears a better one', () => {
  const [better, heroIndex] = ['E919012', ItemContainerTypeEnum.HeroEquip1];
  const hero = testRealm()
    .play({ lv: 80, gold: 9000, items: { [better]: 1 } })
    .command('@wing 4');
  const { realId } = inventoryOf(hero.player)
    .all()
    .find(({ id }) => id === better)!;
  hero.ask(CS304_EquipPutOnSchema, { heroIndex, position: 190, realId });
  // The 0 shows that the better piece is worn and no longer in the bag, so what is worn must be
  // compared, too.
  expect([hero.count(better), buy(hero, 'SHOP_E919010').state.gold]).toEqual([0, 9000]);
});

test('an appearance with stars is sold as often as its last ones take it, one that runs out always', () => {
  const [rising, passing] = ['E2313023', 'E2313021'];
  const hero = testRealm().play({ lv: 80, gold: 9000, items: { [rising]: 8, [passing]: 1 } });
  const isSold = (id: string, count = 1) => {
    const { gold } = hero.state;
    return buy(hero, `FASTBUY_${id}`, count).state.gold < gold;
  };
  activateLook(hero, passing);
  activateLook(hero, rising);
  // One call above activated it and these seven raise it, which takes the eight that he held.
  for (let star = 2; star < 9; star++) activateLook(hero, rising, false);
  // Two more are of use: three at once are refused whole, two are sold, and then not even one.
  expect([3, 2, 1].map((count) => isSold(rising, count))).toEqual([false, true, false]);
  expect(isSold(passing, 3)).toBe(true);
});
