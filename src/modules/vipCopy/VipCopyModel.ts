import type { VipTrialData } from '#proto/vip';
import { Global } from '../../core/Global';

/** The floors of the VIP trial. */
export class VipCopyModel {
  private readonly _floors = new Map<number, VipTrialData>();

  updateVipTrialInfo(list: readonly VipTrialData[]) {
    for (const floor of list) this._floors.set(floor.ceng, floor);
  }

  getVipTrialInfo(ceng: number): VipTrialData | undefined {
    return this._floors.get(ceng);
  }

  /** Stages cleared on all floors. */
  getVipTotalLv(): number {
    const { vipCopyCengs } = Global.model.tabBase;
    return vipCopyCengs.reduce((sum, ceng) => sum + (this._floors.get(ceng)?.guanka ?? 0), 0);
  }
}
