/*
 * Shows the rewards for the sum consumed during an event, on the shared page of cumulative
 * targets.
 */
import { TEXT_GOLD } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { CumulativePage } from './CumulativePage';
import { CumulativeConsumeRender } from './rows';

export class CumulativeConsumeMediator extends CumulativePage {
  override get mdrName() {
    return 'CumulativeConsumeMediator';
  }

  protected get total() {
    return `${this._panelVo.totalConsume ?? 0}${Lang.get(TEXT_GOLD)}`;
  }

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    ui.list_item.itemRender = CumulativeConsumeRender;
    ui.lb_text1.text = '活动期间已消费：';
    // The shared layout carries a button for recharging, which has no use on this page.
    ui.btn_charge.visible = false;
  }

  protected override showHeading() {
    super.showHeading();
    const { endTime } = this;
    // Without an end time the heading stays as the base method left it.
    if (endTime === undefined) return;
    // The difference is divided by 1000 first: 90000 becomes 90.
    this._view.lb_time.text = DateUtils.daysToMinutes((endTime - Global.serverTime) / 1000);
  }
}
