/*
 * Keeps the trial's tracker current. Opening it asks for the progress; each EXP_LEVEL_UPDATE then
 * fills the lines and stores the floor level in the model, while PRIVILEGE_INFO only renews the
 * bonus mark.
 */
import type { SC1321_SendLevelCopyInfo } from '#proto/copymap';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { CopyTracker } from '../../../ui/copy/CopyTracker';
import { UIManager } from '../../../ui/UIManager';
import { ExpBuffActive } from '../terms';
import { ExpTrailTrackUI } from './ExpTrailTrackUI';

/** All that it shows comes with message 1321. Where other trackers have their time, it has the activity points. */
export class ExpTrailTrackMediator extends CopyTracker<InstanceType<typeof ExpTrailTrackUI>> {
  override get mdrName() {
    return 'ExpTrailTrackMediator';
  }

  protected override makeView() {
    const ui = new ExpTrailTrackUI();
    ui.lb_timeCaption.text = '活跃';
    return ui;
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.EXP_LEVEL_UPDATE, this.progressed);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.refresh);
  }

  protected override opened() {
    Global.model.expCopyProxy.sendLevelCopyInfo();
    this.refresh();
  }

  protected override refresh() {
    this._view.box_rate.visible = Global.model.expCopy.expBonuses.goldCard.isActive();
  }

  override hide() {
    // The entry page opens the same window, so a tracker that is not shown must leave it alone.
    if (this.isShow) UIManager.hide(ExpBuffActive);
    super.hide();
  }

  private progressed({ activity, leftTime, count, floor }: SC1321_SendLevelCopyInfo) {
    const ui = this._view;
    const { expCopy, user } = Global.model;
    ui.lb_time.text = String(activity);
    // The names run crosswise: lb_active has the seconds left, and lb_time, renamed in makeView(),
    // the points.
    ui.lb_active.text = String(leftTime);
    ui.fc_getValue.text = String(count);
    // Levels gained since the floor: at level 85 with a floor of 82 it shows 3.
    ui.fc_addLv.text = String(user.lv - floor);
    expCopy.preLv = floor;
    this.refresh();
  }
}
