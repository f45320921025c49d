import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

export class TbDailyPreBuy extends record({
  id: i32,
  /** The good of the top-up table. */
  rechargeId: names('topUp', i32),
  awardPar: str,
}) {}

/** An exchange of the daily offers. */
export class TbDailyPreExchange extends record(
  {
    id: i8,
    cost: str,
    /** Item and count. */
    costPar: str,
    award: str,
    /** Item and count. */
    awardPar: str,
    /** 0 for no limit. */
    receiveCount: i32,
  },
  {
    awardParInfo: (row) => row.awardPar.split(','),
    costParInfo: (row) => row.costPar.split(','),
  },
) {
  /** How often the player has bought it; the server tells. */
  buyCount = 0;
  /** And how often he can still put it to use. */
  useful = Infinity;

  get price() {
    return Number(this.costParInfo[1]);
  }

  get left() {
    return this.receiveCount ? this.receiveCount - this.buyCount : Infinity;
  }

  get maxBuyCount() {
    return Math.min(this.left, this.useful);
  }
}

export const dailypreferentialTables = {
  tbDailyPreBuyData: byKey('dailyPreferential_1', TbDailyPreBuy),
  tbDailyPreExchangeData: byKey('dailyPreferential_2', TbDailyPreExchange),
  tbDailyPreSetData: byKey('dailyPreferential_3', TbValue),
};
