/*
 * Shows the time the player was away, the items it has yielded and the button to claim them.
 * Opening draws the model's present state and requests fresh data; OFFLINE_REVENUE_INFO then draws
 * it again. A claim takes the same way back, as the proxy asks for the info anew after the reward.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { HOUR } from '../../core/timeUnits';
import { UIBase } from '../../ui/UIBase';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { claimStatus } from '../../ui/widgets/ClaimButton';
import { OfflineRevenueUI } from './OfflineRevenueUI';
import { MOST_HOURS, TEXT_MOST } from './terms';

/** How long the player was away, and what that has yielded. Its pictures need no atlas. */
export class OfflineRevenueMediator extends UIBase<InstanceType<typeof OfflineRevenueUI>> {
  private _bar!: UIProgressBar;

  override get mdrName() {
    return 'OfflineRevenueMediator';
  }

  protected override initMdr() {
    this._view = new OfflineRevenueUI();
    this._bar = new UIProgressBar(this._view.box_progress);
  }

  protected override registerN() {
    this.subscribe(EventEnum.OFFLINE_REVENUE_INFO, this.refresh);
  }

  protected override opened() {
    // May show older data until the answer to getInfo() arrives.
    this.refresh();
    Global.model.offlineRevenueProxy.getInfo();
  }

  private refresh() {
    const ui = this._view;
    const { offlineRevenue, offlineRevenueProxy, weekMonthCard } = Global.model;
    const { totalTime, items } = offlineRevenue;
    // The model counts in milliseconds, the formatter is given seconds.
    ui.lb_time.text = `离线时长：${DateUtils.countDownFormat1(totalTime / 1000)}`;
    // A share of the longest time that counts: half of MOST_HOURS gives 0.5.
    this._bar.changeValue(totalTime / (MOST_HOURS * HOUR));
    ui.lb_rule.text = `${Lang.get(TEXT_MOST)}持有月卡，收益 +${weekMonthCard.monthVo.offlineAddStr}%`;
    // Turns the server's key and value records into the pairs that showItems takes.
    ui.list_reward.showItems(items.map(({ key, value }) => [key, value]));
    ui.lb_none.visible = !items.length;
    // Follows the items and not the time, so time without any yield offers nothing to claim.
    ui.claim.show({
      status: claimStatus(items.length > 0, false),
      gains: ui.list_reward.items,
      claim: () => offlineRevenueProxy.claim(),
      goLabel: '暂无收益',
    });
  }
}
