import type { ItemInfo } from '#proto/item';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { rewards } from '../../core/tables/derived';
import { readLater } from '../../core/tables/readLater';
import type { TbTrialCopy } from '../trialCopy/TbTrialCopy';
import { type VIPVo, vipTables } from './tables';
import { ID_YUANBAOFUDAI } from './terms';

/** The player's VIP level with what it grants, and the goods of the top-up. */
export class VIPModel extends readLater(vipTables) {
  /** Trial experience towards the next level. */
  vipExp = 0;
  /** Blessing bags: how many were taken today, and the server time of the next; 0 while none is coming. */
  blessingBag = { taken: 0, endTime: 0 };

  get vipLv(): number {
    return Global.model.user.data.vipLv;
  }

  get curVipVo(): VIPVo | undefined {
    return this.VIPMainVo[this.vipLv];
  }

  getMaxLv(): number {
    return Math.max(0, ...Object.values(this.VIPMainVo).map(({ lv }) => lv));
  }

  /** What a trial gives once, for an A. */
  getTrialCopyAReward({
    id,
    ARewardMagic,
    ARewardParam,
  }: TbTrialCopy): { data: ItemInfo; received: boolean }[] {
    const received = Global.model.trialCopy.hasPassedTrial(id, GameEnum.TRIAL_CONDITION_A);
    return rewards(ARewardMagic, ARewardParam).map((data) => ({ data, received }));
  }

  /** What it gives for an S, and what the player's level adds to that. */
  getTrialCopySReward({ SRewardMagic, SRewardParam }: TbTrialCopy): ItemInfo[] {
    const { trialCopySRewardMagic = [], trialCopySRewardParam = [] } = this.curVipVo ?? {};
    return [...rewards(SRewardMagic, SRewardParam), ...rewards(trialCopySRewardMagic, trialCopySRewardParam)];
  }

  /** The button of the blessing bag shows while one is coming. */
  checkYuanbaofudaiOpen() {
    const { taken, endTime } = this.blessingBag;
    const isComing = taken < (this.curVipVo?.blessingBags ?? 0) && endTime > 0;
    Global.model.systemPrem.switchSysBtn(ID_YUANBAOFUDAI, isComing);
  }
}
