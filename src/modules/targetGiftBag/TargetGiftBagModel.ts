import { RewardStatusEnum } from '#proto/base';
import type { TargetGiftBagData } from '#proto/welfare';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { targetGiftBagTables } from './tables';
import { ID_TargetGiftBag, TargetGiftBag } from './terms';

export const isBought = (pack: TargetGiftBagData) => pack.rewardEnum === RewardStatusEnum.RECEIVE;

/** The packs that the server has offered for a time. */
export class TargetGiftBagModel extends readLater(targetGiftBagTables) {
  /** The soonest to end first. */
  dataList: TargetGiftBagData[] = [];
  /** Those that were on sale at the last sorting. */
  activeList: TargetGiftBagData[] = [];
  /** The packs' time stands still. */
  isRest = false;
  private _restTime = 0;

  /** When it leaves the sale, should the player come back now: during a rest no pack ages. */
  endOf({ expireTime }: TargetGiftBagData): number {
    return expireTime + (this.isRest ? Global.serverTime - this._restTime : 0);
  }

  isOnSale(pack: TargetGiftBagData): boolean {
    return !isBought(pack) && this.endOf(pack) > Global.serverTime;
  }

  /** When the next pack leaves the sale. */
  get nextEnd(): number | undefined {
    if (this.activeList.length && !this.isOnSale(this.activeList[0])) this.sortDataList();
    return this.activeList[0]?.expireTime;
  }

  /** A pack that is known already is replaced. */
  put(packs: readonly TargetGiftBagData[]) {
    this.dataList = [...new Map([...this.dataList, ...packs].map((pack) => [pack.id, pack])).values()];
    this.sortDataList();
    this.checkTargetGifgBagOpen();
  }

  sortDataList() {
    this.activeList = this.dataList
      .sort((a, b) => a.expireTime - b.expireTime)
      .filter((pack) => this.isOnSale(pack));
    HongdianManager.instance.changeHongDianValue(TargetGiftBag, this.activeList.length);
  }

  checkTargetGifgBagOpen() {
    Global.model.systemPrem.switchSysBtn(
      ID_TargetGiftBag,
      this.activeList.some((pack) => this.isOnSale(pack)),
    );
  }

  /** A rest is added to the time of the packs, up to their full time. */
  followRest() {
    const { isRest, serverTime: now } = Global;
    if (isRest === this.isRest || (isRest && !this.activeList.length)) return;
    Global.model.targetGiftBagProxy.sendStopTargetGiftBag(Number(isRest));
    this.isRest = isRest;
    if (isRest) return void (this._restTime = now);
    for (const pack of this.activeList) {
      const full = (this.targetGiftBagVos[pack.id]?.time ?? Infinity) * 1000;
      pack.expireTime = Math.min(pack.expireTime + now - this._restTime, now + full);
    }
  }
}
