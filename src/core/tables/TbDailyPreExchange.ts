import { i32, i8, str } from './fieldTypes';
import { record } from './record';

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

  get price() {
    return Number(this.costParInfo[1]);
  }

  get maxBuyCount() {
    return this.receiveCount - this.buyCount;
  }
}
