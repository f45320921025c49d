import type { LotteryLogEnum, LotteryRecord } from '#proto/lottery';
import { Global } from '../../core/Global';
import type { PropGridVo } from '../../ui/cells/PropGridVo';
import type { TbLotteryBase, TbLotteryItem } from './tables';
import { nobleFor } from './terms';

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

  get curBaseData(): TbLotteryItem | TbLotteryBase | undefined {
    const { tabBase } = Global.model;
    return tabBase.tbLotteryItemData[this.curID] ?? tabBase.tbLotteryBaseData[this.curID];
  }

  getConfig(key: string): string | undefined {
    return Global.model.tabBase.tbLotteryConfigData[key]?.content;
  }

  /** The level of nobility from which things can be taken out of the store. */
  get storeNeedNoble(): number | undefined {
    return nobleFor(Global.model.noble.NobleConfigObj, 'lotteryPackages');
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
