import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { ClaimStatus, claimStatus } from '../../ui/widgets/ClaimButton';
import type { TbVipCopyVo } from './tables';
import { isEarned, progressOf } from './terms';

/** A floor as the player stands on it now. It holds nothing but its row. */
export class Floor {
  /** Every open floor, and the first locked one. */
  static listed(): Floor[] {
    const { tabBase, vipCopy } = Global.model;
    return vipCopy.canEnterVipCengs.map((id) => new Floor(tabBase.vipCopyVos[id]));
  }

  constructor(readonly row: TbVipCopyVo) {}

  get isOpen(): boolean {
    return checkIsEnough(this.row.openMagic.split(';'), this.row.openParam.split(';'));
  }

  get stages() {
    return Global.model.vipCopy.vipCopyLevelVos[this.row.id] ?? [];
  }

  get cleared(): number {
    return this.record?.guanka ?? 0;
  }

  get isCleared(): boolean {
    return this.cleared >= (this.stages.at(-1)?.id ?? 0);
  }

  /** Numbers of cleared stages that are rewarded. */
  get thresholds(): number[] {
    return this.row.awardCount.map(Number);
  }

  get progress(): number {
    return this.isCleared ? 1 : progressOf(this.cleared, this.thresholds);
  }

  get hasReward(): boolean {
    return this.thresholds.some((threshold) => this.statusOf(threshold) === ClaimStatus.CLAIMABLE);
  }

  /** Nothing is left to do on it. */
  get isDone(): boolean {
    return this.isOpen && !!this.record && this.isCleared && !this.hasReward;
  }

  statusOf(threshold: number): number {
    return claimStatus(isEarned(threshold, this.cleared), !!this.record?.receiveId.includes(threshold));
  }

  private get record() {
    return Global.model.vipCopy.getVipTrialInfo(this.row.id);
  }
}
