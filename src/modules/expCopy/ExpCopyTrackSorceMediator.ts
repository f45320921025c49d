import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { UIManager } from '../../ui/UIManager';
import { KillNumAndAwardUI } from './KillNumAndAwardUI';
import { EXP_COPY_VICTORY, ExpBuffActive } from './terms';

/** The tracker of the experience dungeon. It also opens the result. */
export class ExpCopyTrackSorceMediator extends CopyTracker<InstanceType<typeof KillNumAndAwardUI>> {
  override get mdrName() {
    return 'ExpCopyTrackSorceMediator';
  }

  private get levelsGained(): number {
    const { expCopy, roleLvUp } = Global.model;
    return roleLvUp.getLevelsFrom(expCopy.refreshTime);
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

  protected override opened() {
    super.opened();
    this.showResult();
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
    const { expCopy } = Global.model;
    ui.lb_count.text = `${expCopy.monsterkillNum}/${parseInt(expCopy.getexpConstantByKey('successNum'))}`;
    ui.fc_getValue.text = String(expCopy.refreshTime);
    ui.fc_addLv.text = String(this.levelsGained);
  }

  private showResult() {
    const { expCopy } = Global.model;
    const { refreshTime, result } = expCopy;
    if (!result) return;
    expCopy.result = undefined;
    UIManager.show(EXP_COPY_VICTORY, [result.stayTime, refreshTime, this.levelsGained]);
  }
}
