import { Global } from '../../../core/Global';
import { checkIsEnough } from '../../../core/helpers/requirements';
import type { TbLotteryCount, TbLotteryExchange, TbLotteryRecycle } from '../tables';
import { nobleFor, wishStage } from '../terms';
import { TreasureModel as Used } from '../TreasureModel';

/** `TreasureModel` with the rewards of the day, and with the exchange that no window has. */
export class TreasureModel extends Used {
  private _exchanges: { pool: number; rows: readonly TbLotteryExchange[] } | undefined;

  /** The next reward for the day's draws; after the last, that one, marked as received. */
  get curDayData(): TbLotteryCount | undefined {
    const rows = Global.model.tabBase.tbLotteryCountList;
    const next = rows.find(({ key }) => key > this.todayRewardId);
    const row = next ?? rows.at(-1);
    if (row) row.isReceive = !next;
    return row;
  }

  get curProID(): number {
    return wishStage(this.getConfig('probability') ?? '', this.wishValue);
  }

  /** Its conditions are looked at once for each pool. */
  get exchangeList(): readonly TbLotteryExchange[] {
    if (this._exchanges?.pool !== this.curID) {
      const rows = Object.values(Global.model.tabBase.tbLotteryExchangeData)
        .filter(({ termTypes, termValues }) => checkIsEnough(termTypes, termValues, false))
        .sort((a, b) => a.sort - b.sort);
      this._exchanges = { pool: this.curID, rows };
    }
    return this._exchanges.rows;
  }

  get recyclingList(): readonly TbLotteryRecycle[] | undefined {
    const rows = Object.values(Global.model.tabBase.tbLotteryRecycleData).filter(
      ({ tab }) => tab === this.curID,
    );
    return rows.length ? rows : undefined;
  }

  get exchangeNeedNoble(): number | undefined {
    return nobleFor(Global.model.noble.NobleConfigObj, 'digPrecious');
  }
}
