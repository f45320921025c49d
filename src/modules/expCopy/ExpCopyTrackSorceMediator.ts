import type { SC2896_JingyanCopyFinish } from '#proto/jingyancopy';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { UIManager } from '../../ui/UIManager';
import { KillNumAndAwardUI } from './KillNumAndAwardUI';
import { EXP_COPY_VICTORY, ExpBuffActive } from './terms';

/** The tracker of the experience dungeon. It also opens the result. */
export class ExpCopyTrackSorceMediator extends CopyTracker<InstanceType<typeof KillNumAndAwardUI>> {
  private _firstLv = 0;
  /** Of the run that `_firstLv` belongs to: after a lost connection it may go on. */
  private _endTime = 0;

  override get mdrName() {
    return 'ExpCopyTrackSorceMediator';
  }

  private get levelsGained(): number {
    return Global.model.user.lv - this._firstLv;
  }

  protected override makeView() {
    return new KillNumAndAwardUI();
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.TRIAL_COPY_EXP_INFO, this.progressed);
    this.subscribe(EventEnum.TRIAL_COPY_EXP_RESULT, this.showResult);
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
    this.showCounters();
  }

  override hide() {
    if (this.isShow) UIManager.hide(ExpBuffActive);
    super.hide();
  }

  /** Message 2895 brings the end time, too. */
  private progressed() {
    this.showCounters();
    this.refresh();
  }

  private showCounters() {
    const ui = this._view;
    const { copy, expCopy, user } = Global.model;
    if (copy.endTime !== this._endTime) {
      this._endTime = copy.endTime;
      this._firstLv = user.lv;
    }
    ui.lb_count.text = `${expCopy.monsterkillNum}/${parseInt(expCopy.getexpConstantByKey('successNum'))}`;
    ui.fc_getValue.text = String(expCopy.refreshTime);
    ui.fc_addLv.text = String(this.levelsGained);
  }

  private showResult({ stayTime }: SC2896_JingyanCopyFinish) {
    UIManager.show(EXP_COPY_VICTORY, [stayTime, Global.model.expCopy.refreshTime, this.levelsGained]);
  }
}
