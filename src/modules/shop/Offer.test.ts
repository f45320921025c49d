import { beforeEach, expect, test, vi } from 'vitest';
import { cellsFor, type Load } from '../../core/helpers/room';
import type { Row } from '../../core/tables/record';
import { giveModels } from '../../core/testModels';
import { Offer } from '../../ui/widgets/Offer';
import { exchangeTerms } from '../dailypreferential/exchangeTerms';
import { TbDailyPreExchange } from '../dailypreferential/tables';
import { LimitGiftModel } from '../limitGift/LimitGiftModel';
import { goodOffer } from './goodOffer';
import { FastShopVo } from './tables';

const showTip = vi.fn();
const send = vi.fn();
/** All its cells are taken, one by tokens; `hasRoom` adds another. */
const bag = { hasRoom: true, tokens: 0 };

giveModels({
  user: { userData: { gold: 250, familyMoney: 250, points: 0 }, diamondNotEnoughTip: () => showTip(153) },
  tips: { showTip },
  shopProxy: { buyGoodsRqst: send },
  props: {
    cellsFor: (gains: Load[], costs: Load[]) =>
      cellsFor(gains, [{ id: 'I1', count: bag.tokens, bind: true }], () => 99, costs),
    checkBagCellNum: (cells: number) => cells <= Number(bag.hasRoom),
    getPropCount: () => bag.tokens,
    getPropVoByID: () => ({ name: '令牌' }),
  },
  tabBase: {
    tbDailyPreExchangeData: {
      1: Object.assign(new TbDailyPreExchange(), {
        id: 1,
        costPar: 'I1,2',
        award: 'e_AddItem',
        awardPar: 'I2,1',
        receiveCount: 3,
      }),
    },
  },
  dailyPreferentialProxy: { sendDailyPreExchange: send },
});

beforeEach(() => {
  vi.clearAllMocks();
  bag.hasRoom = true;
});

type Terms = Row<typeof FastShopVo>;
const plain = { shopId: 'good', itemId: 'I3', count: 1, moneyType: 1, price: 100, maxBuyCount: 99 };
const offer = (terms: Terms, bought = 0) => goodOffer(Object.assign(new FastShopVo(), plain, terms), bought);
const tips = () => showTip.mock.calls.map(([id]) => id);

test.for<[string, Terms, number, number]>([
  ['the money', {}, 0, 2],
  ['one purchase', { price: 0 }, 0, 99],
  ['the limit', { personNum: 5 }, 4, 1],
  ['a limit that was passed', { personNum: 5 }, 6, 0],
  ['rising prices', { price: 1, isGuiZhu: 1, dailycount: '1,2,50;3,9,100' }, 1, 3],
])('the count is capped by %s', ([, terms, bought, cap]) => {
  expect(offer(terms, bought).cap).toBe(cap);
});

test.for<[Terms, number, boolean, number[]]>([
  [{}, 2, false, []],
  [{}, 3, false, [1]],
  [{}, 3, true, []],
  [{ moneyType: 4 }, 3, false, [92]],
  [{ moneyType: 6 }, 1, true, [856]],
  [{ price: 1, maxBuyCount: 2 }, 3, false, [99]],
])('with %j, asking for %i (by the max button: %s) tells %j', ([terms, wanted, isMax, told]) => {
  offer(terms).explain(wanted, isMax);
  expect(tips()).toEqual(told);
});

test.for<[string, Terms, number, number]>([
  ['is not for sale', { maxBuyCount: 0 }, 0, 903],
  ['is sold out', { personNum: 1 }, 0, 139],
  ['is too dear', { price: 251 }, 0, 153],
  ['is too dear in that number', {}, 3, 153],
])('a good that %s is refused with its own tip', ([, terms, count, tip]) => {
  offer(terms, 1).buy(count);
  expect(tips()).toEqual([tip]);
  expect(send).not.toHaveBeenCalled();
});

test('a purchase is sent only with room in the bag', () => {
  offer({}).buy(2);
  bag.hasRoom = false;
  offer({}).buy(1);
  expect(send.mock.calls).toEqual([['good', 2]]);
});

test('an exchange is paid in items, and a gift counts what was bought of it', () => {
  bag.tokens = 9;
  const exchange = new Offer(exchangeTerms('1')!);
  expect(exchange.cap).toBe(3);
  bag.tokens = 1;
  exchange.buy(0);
  expect(showTip).toHaveBeenCalledWith(697, null, '令牌');

  bag.hasRoom = false;
  for (bag.tokens of [4, 2]) exchange.buy(1);
  expect(send.mock.calls, 'the last tokens make room').toEqual([[1, 1]]);

  const gifts = new LimitGiftModel();
  const row = { id: 1, price: 10, moneyType: 1, maxBuyCount: 5, personNum: 1 };
  Object.defineProperty(gifts, 'limitgiftshop', { value: { 1: row } });
  expect(new Offer(gifts.termsOf('1')!).cap).toBe(1);
  Object.assign(gifts, { buyTimeList: { 1: { value: 2 } } });
  expect(new Offer(gifts.termsOf('1')!).cap).toBe(3);
});
