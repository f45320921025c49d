/*
 * Shows the awards of the first sub-activity with a claim button under them. While the reward is
 * still to be earned, the button can lead to `offerTopUp`, which tells how much is missing and
 * goes on to topping up after a yes.
 */
import { Global } from '../../../core/Global';
import { NumberUtils } from '../../../core/helpers/NumberUtils';
import { box, view } from '../../../kit/display/layout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { claimOf, goTopUp, toTopUp, type SubState } from '../../../ui/activity/claims';
import { posterButton, posterHead, posterRewards } from '../../../ui/activity/posterLayout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { claimButton } from '../../../ui/widgets/ClaimButton';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const TIP_STILL_MISSING = 534;

const DailyChargeUI = view(
  'ui.modules.OperationActivity.DailyChargeUI',
  box(pageSize, [
    ...posterHead('bigImage/OperationActivity/dailyCharge.jpg'),
    rewardRow({ name: 'list_award', ...posterRewards }),
    claimButton({ name: 'btn_go', ...posterButton }),
  ]),
);

/** One reward for topping up so much in a day. */
export class OADailyChargeMediator extends ActivityPage<InstanceType<typeof DailyChargeUI>> {
  override get mdrName() {
    return 'OADailyChargeMediator';
  }

  protected override initMdr() {
    this._view = new DailyChargeUI();
  }

  protected onUpDateInfo() {
    const { _view: ui, firstSub: sub } = this;
    ui.list_award.showItems(sub?.subData.awardItems ?? []);
    // The spread comes first, so that `go` and `goLabel` win over the same keys from `toTopUp`.
    // Without a sub-activity no such offer is passed.
    ui.btn_go.show(
      claimOf(sub, sub && { ...toTopUp(), go: () => this.offerTopUp(sub), goLabel: '充值领取' }),
    );
  }

  private offerTopUp({ subData }: SubState) {
    // A goal of 600 with 200 topped up leaves 400. The brackets are needed, since minus binds
    // tighter than `??`.
    const missing = Number(subData.otherparam) - (this._panelVo.totalRecharge ?? 0);
    Global.model.tips.showTip(
      TIP_STILL_MISSING,
      (yes) => yes && goTopUp(),
      NumberUtils.getRmbByGold(missing),
    );
  }
}
