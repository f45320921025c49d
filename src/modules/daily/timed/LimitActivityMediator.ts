import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { SECOND } from '../../../core/timeUnits';
import { timer } from '../../../kit/time/Timer';
import { UIBase } from '../../../ui/UIBase';
import type { HuodongTempVo } from '../HuodongTempVo';
import { LimitActivityUI } from './LimitActivityUI';

const LOOK_PERIOD = 10 * SECOND;
const TEXT_OPENS = 3239;

/** The timed activities, those that run first, and all about the chosen one. */
export class LimitActivityMediator extends UIBase<InstanceType<typeof LimitActivityUI>> {
  private _activities: readonly HuodongTempVo[] = [];
  private _index = 0;
  /** The id of the one that the player has chosen: the list stands in another order next time. */
  private _picked = '';

  override get mdrName() {
    return 'LimitActivityMediator';
  }

  protected override initMdr() {
    const { list_activity } = (this._view = new LimitActivityUI());
    list_activity.renderHandler = (cell, index) => (cell.img_chosen.visible = index === this._index);
    list_activity.selectHandler = (index) => index >= 0 && this.choose(index);
    list_activity.clickHandler = (_cell, index) => (this._picked = this._activities[index].id);
  }

  override hide() {
    timer.clear(this, this.markRunning);
    super.hide();
  }

  protected override opened() {
    timer.loop(LOOK_PERIOD, this, this.markRunning);
    const { daily } = Global.model;
    const { list_activity } = this._view;
    list_activity.array = this._activities = daily.huodongArrs;
    const sought = daily.takeSought() || this._picked;
    this.choose(
      Math.max(
        this._activities.findIndex(({ id }) => id === sought),
        0,
      ),
    );
    list_activity.selectedIndex = this._index;
  }

  /** Who waits here for a start sees it. The rows keep their places until the page opens again. */
  private markRunning() {
    this._view.list_activity.refresh();
  }

  private choose(index: number) {
    const ui = this._view;
    const activity = this._activities.at(index);
    this._index = index;
    ui.list_activity.refresh();
    ui.box_detail.visible = !!activity;
    ui.empty.showIf(!activity);
    if (!activity) return;
    ui.img_sign.skin = activity.iconUrl;
    ui.lb_limit.text = Global.model.user.getRoleLvStrByLv(Number(activity.openLv)) + Lang.get(TEXT_OPENS);
    ui.lb_times.text = activity.timeDescArr[1] ?? '';
    // One text ends with the tip that has its rules.
    ui.lb_detail.text = activity.text.replace(/;\d+$/, '');
    ui.list_0.showItems(activity.fbInfoPanelItems.map((id) => [id]));
  }
}
