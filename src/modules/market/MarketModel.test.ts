/*
 * Checks the market's reckoning without server or windows: worth, sorting, the cells for sale and
 * the exchange of gold. Listings go in through the proxy's own handler, so their `quality` is
 * derived as in the game, and come out of `allData`. Model and bag are shared by all tests.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { AuctionDataSchema } from '#proto/auction';
import { itemInfo } from '../../core/helpers/itemInfo';
import { giveModels } from '../../core/testModels';
import { MarketModel } from './MarketModel';
import { MarketProxy } from './MarketProxy';
import { MarketTerms } from './terms';

// Vitest lifts these mocks above the imports. They are empty, so no test here may open a window or
// build the drop-downs.
vi.mock('../../ui/UIManager', () => ({}));
vi.mock('../../ui/widgets/UIComboBox', () => ({}));
vi.mock('../../net/ClientSocket', () => ({ ClientSocket: { listen() {}, send() {} } }));

const market = MarketModel.instance;
/**
 * With these ratios one gold is worth 500 of the market's money.
 */
const settings: Record<string, string> = { TreasureRatio: '500', DiamondRatio: '1' };
const gold = { moneyType: 1, count: 1 };
/**
 * Four copies of one item, told apart by `realId`, which the cell test compares.
 */
const bag = Array.from({ length: 4 }, (_, i) => ({ ...itemInfo('_I1'), realId: String(i) }));
const colours: Record<string, number> = { I1: 1, I2: 4, I3: 3 };
const props = {
  allBags: { values: bag },
  mixtureitem: {},
  getPropVoByID: () => ({ marketInfo: '2,1' }),
  getEquipVoById: (id: string) => (id.startsWith('E') ? { phase: 2 } : undefined),
  getItemVoById: (id: string) => ({ lv: 0, quality: colours[id] }),
};
giveModels({
  market,
  props,
  shop: {
    fastShopVosByPropId: { I1: { ...gold, price: 8, count: 4 } },
    shopVos: { SHOP_I1: { ...gold, price: 9 }, SHOP_I2: { ...gold, price: 88 } },
  },
  user: { getGameSetVo: (key: string) => ({ value: settings[key] }) },
});

test('a thing is worth what the shops ask for it, also where only the mall has it', () => {
  // I1 costs 8 for 4 in the fast shop, so 2 gold or 1000; that price goes before the 9 of
  // `SHOP_I1`. I2 has just the mall's 88, so 44,000. I3 has neither shop nor recipe and gives 0.
  expect(['I1', 'I2', 'I3'].map((id) => market.worthOf(id))).toEqual([1000, 44_000, 0]);
});

test('items without a level are ordered by their colours', () => {
  const dataList = ['I1', 'I2', 'E1', 'I3'].map((itemid) => create(AuctionDataSchema, { itemid }));
  // The brackets reach the private handler, which TypeScript would refuse with a dot.
  MarketProxy.instance['onAuctionAllInfoResult']({ typeStr: '0,0', dataList } as never);
  // Order 4 puts the highest first: I2 has 4, I3 has 3, E1 has its phase 2 and I1 has 1.
  expect(market.sortOnProps(market.allData['0,0']!, 4).map(({ itemid }) => itemid)).toEqual([
    'I2',
    'I3',
    'E1',
    'I1',
  ]);
});

test('all that can be sold has a cell, however few were asked for', () => {
  // An item that expires is not for sale, which leaves three of the four. Asked for 2 cells, the
  // model still gives 3; asked for 5, it adds two empty ones.
  bag[0].dispearTime = 1;
  expect([2, 5].map((least) => market.getForSaleArr(least))).toMatchObject(
    [
      ['1', '2', '3'],
      ['1', '2', '3', undefined, undefined],
    ].map((cells) => cells.map((realId) => ({ data: realId && { realId } }))),
  );
});

test.each([
  [1, ['I1', 'I3', 'I2']],
  [2, ['I2', 'I3', 'I1']],
  [3, ['I1', 'I3', 'I2']],
  [4, ['I2', 'I3', 'I1']],
])('order %i of prices and colours', (order, ids) => {
  // The prices rise in the same order as the colours, so 1 agrees with 3, and 2 with 4. They are
  // listed in an order that none of the results has.
  const prices = { I2: 90, I1: 10, I3: 50 };
  const dataList = Object.entries(prices).map(([itemid, singleprice]) =>
    create(AuctionDataSchema, { itemid, singleprice }),
  );
  MarketProxy.instance['onAuctionAllInfoResult']({ typeStr: '0,0', dataList } as never);
  expect(market.sortOnProps(market.allData['0,0']!, order).map(({ itemid }) => itemid)).toEqual(ids);
});

test.each([
  [1, { gold: 2, money: 500 }],
  [500, { gold: 2, money: 500 }],
  [501, { gold: 4, money: 1000 }],
])('who lacks %i money exchanges whole units of gold', (shortfall, expected) => {
  const terms = new MarketTerms((key) => ({ TreasureRatio: '500', DiamondRatio: '2' })[key]);
  // Here a unit is 2 gold for 500 money. Lacking 501 takes a second unit, so 4 gold for 1000.
  expect(terms.exchangeFor(shortfall)).toEqual(expected);
});
