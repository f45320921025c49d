/*
 * Shows kills, experience and levels gained while the player is in the dungeon. The numbers are
 * read from the model, once at the opening and again after each progress event, and a change of
 * map closes the tracker.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { UIManager } from '../../ui/UIManager';
import { KillNumAndAwardUI } from './KillNumAndAwardUI';
import { ExpBuffActive } from './terms';

/** The tracker of the experience dungeon. */
export class ExpCopyTrackSorceMediator extends CopyTracker<InstanceType<typeof KillNumAndAwardUI>> {
  override get mdrName() {
    return 'ExpCopyTrackSorceMediator';
  }

  protected override makeView() {
    return new KillNumAndAwardUI();
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.TRIAL_COPY_EXP_INFO, this.progressed);
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
    // Fills the labels at once with what the model holds, instead of leaving them blank until the
    // next message.
    this.showCounters();
  }

  override hide() {
    // The bonus window goes with the tracker. isShow is asked before super.hide, while it still
    // tells whether the tracker was open.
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
    ui.fc_addLv.text = String(expCopy.levelsGained);
  }
}
