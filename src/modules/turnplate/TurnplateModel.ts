import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import { pointsAfter, TIP_NO_SPIN_LEFT, TIP_TOO_FEW_POINTS, TurnplateType } from './terms';

/** The wheel that is spun with the points of top-ups. */
export class TurnplateModel extends Single {
  static get instance(): TurnplateModel {
    return single(TurnplateModel);
  }

  /** All points ever got, the spent ones too. */
  haveIntegral = 0;
  /** The prizes won, one for each spin made. */
  receivedIds: readonly string[] = [];
  curReceivedId = '';

  /** Of spins, and of sectors. */
  get maxNum(): number {
    return Number(Global.model.tabBase.tbTurnplateConfigData[TurnplateType.CONFIG.MAX_NUM].parameter);
  }

  get spinsLeft(): number {
    return Math.max(this.maxNum - this.receivedIds.length, 0);
  }

  private get points() {
    return pointsAfter(Global.model.tabBase.tbTurnplateData, this.haveIntegral, this.receivedIds.length);
  }

  getRemaindIntegral(): number {
    return this.points.left;
  }

  getNeedIntegral(): number {
    return this.points.needed;
  }

  canGetAward(showTips = false): boolean {
    const { left, needed } = this.points;
    if (this.spinsLeft && left >= needed) return true;
    if (showTips && this.spinsLeft) Global.model.tips.showTip(TIP_TOO_FEW_POINTS, null, needed);
    else if (showTips) Global.model.tips.showTip(TIP_NO_SPIN_LEFT);
    return false;
  }
}
