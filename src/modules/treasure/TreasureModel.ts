import type { LotteryLogEnum, LotteryRecord } from '#proto/lottery';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import type { PropGridVo } from '../../ui/cells/PropGridVo';
import type {
  TbLotteryBase,
  TbLotteryCount,
  TbLotteryExchange,
  TbLotteryItem,
  TbLotteryRecycle,
} from './tables';
import { nobleFor, wishStage } from './terms';

/** The treasure hunt, as the server has told it. */
export class TreasureModel {
  /** The pool that is drawn from. */
  curID = 1;
  integral = 0;
  /** The player's draws in all. */
  myCount = 0;
  /** The `key` of the last reward for the day's draws that was claimed. */
  todayRewardId = 0;
  wishValue = 0;
  /** The newest first. */
  readonly recordData = new Map<LotteryLogEnum, readonly LotteryRecord[]>();
  /** False: missing keys are bought without asking. */
  alertBuy = true;
  private _exchanges: { pool: number; rows: readonly TbLotteryExchange[] } | undefined;

  get curBaseData(): TbLotteryItem | TbLotteryBase | undefined {
    const { tabBase } = Global.model;
    return tabBase.tbLotteryItemData[this.curID] ?? tabBase.tbLotteryBaseData[this.curID];
  }

  getConfig(key: string): string | undefined {
    return Global.model.tabBase.tbLotteryConfigData[key]?.content;
  }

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

  /** The level of nobility from which things can be taken out of the store. */
  get storeNeedNoble(): number | undefined {
    return nobleFor(Global.model.noble.NobleConfigObj, 'lotteryPackages');
  }

  get exchangeNeedNoble(): number | undefined {
    return nobleFor(Global.model.noble.NobleConfigObj, 'digPrecious');
  }

  get allTreasureStore(): PropGridVo[] {
    const { treasureStoreDic } = Global.model.props;
    const length = Number(this.getConfig('maxCapacity') ?? 0);
    return Array.from({ length }, (_, position) => ({ data: treasureStoreDic.get(position), lock: false }));
  }

  upDateRecord(type: LotteryLogEnum, records: readonly LotteryRecord[]) {
    for (const record of records) record.type = type;
  }
}
