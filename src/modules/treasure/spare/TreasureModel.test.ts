/*
 * Tests what the treasure model derives from its tables and the server's values: the reward of the
 * day, the exchange and recycling lists, the stage of the wish and the nobility needed. Each test
 * makes its own model and supplies just the tables it needs.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../../core/testModels';
import { TreasureModel } from './TreasureModel';

test('the rewards of the day follow each other, and the last one stays as received', () => {
  const treasure = new TreasureModel();
  giveModels({ treasure, tabBase: { tbLotteryCountList: [{ key: 10 }, { key: 50 }] } });
  const next = (claimed: number) => {
    treasure.todayRewardId = claimed;
    return [treasure.curDayData?.key, treasure.curDayData?.isReceive];
  };
  // With 0 claimed the reward 10 is next, after 10 comes 50; after 50 nothing follows, so 50 stays
  // and counts as received.
  expect([0, 10, 50].map(next)).toEqual([
    [10, false],
    [50, false],
    [50, true],
  ]);
});

test('the exchange is looked at once for each pool, the recycling shows what the pool takes', () => {
  const treasure = new TreasureModel();
  const free = { termTypes: [''], termValues: [''] };
  giveModels({
    tabBase: {
      tbLotteryExchangeData: { 1: { id: 1, sort: 2, ...free }, 2: { id: 2, sort: 1, ...free } },
      tbLotteryRecycleData: { 7: { id: 7, tab: 2 } },
    },
  });
  const first = treasure.exchangeList;
  // Sorted by sort, not id; the same array coming back shows that the list is kept while the pool
  // stays.
  expect([first.map(({ id }) => id), treasure.exchangeList === first]).toEqual([[2, 1], true]);
  expect(treasure.recyclingList).toBeUndefined();
  treasure.curID = 2;
  expect([treasure.exchangeList === first, treasure.recyclingList?.length]).toEqual([false, 1]);
});

test('the wish grows by stages, and the first nobility that may exchange is told', () => {
  const treasure = new TreasureModel();
  vi.spyOn(treasure, 'getConfig').mockReturnValue('100,1;150,2;200,4');
  const stage = (wishValue: number) => Object.assign(treasure, { wishValue }).curProID;
  // Stage 1 lasts below 100, 2 begins at 100, 199 lies past 150 and gives 3, and 200 gives 1
  // again.
  expect([0, 99, 100, 199, 200].map(stage)).toEqual([1, 1, 2, 3, 1]);
  const NobleConfigObj = {
    1: { lv: 1, digPrecious: 0 },
    2: { lv: 2, digPrecious: 1 },
    3: { lv: 3, digPrecious: 1 },
  };
  giveModels({ noble: { NobleConfigObj } });
  expect(treasure.exchangeNeedNoble).toBe(2);
});
