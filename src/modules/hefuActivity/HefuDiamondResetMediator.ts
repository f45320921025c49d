/*
 * Shows a poster with one row of rewards and one button, both fed by the page's first sub-entry.
 * The button's state comes from that entry's claim, with topping up passed along as the way to
 * earn it.
 */
import { box, view } from '../../kit/display/layout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { claimOf, toTopUp } from '../../ui/activity/claims';
import { posterButton, posterHead, posterRewards } from '../../ui/activity/posterLayout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { claimButton } from '../../ui/widgets/ClaimButton';
import { rewardRow } from '../../ui/widgets/RewardRow';

const DiamondResetUI = view(
  'ui.modules.HefuActivity.DiamondResetUI',
  box(pageSize, [
    ...posterHead('bigImage/HefuActivity/reset.jpg'),
    rewardRow({ name: 'list_award', ...posterRewards }),
    claimButton({ name: 'btn_go', ...posterButton }),
  ]),
);

/** One reward for the first top-up after the merge. */
export class HefuDiamondResetMediator extends ActivityPage<InstanceType<typeof DiamondResetUI>> {
  protected override readonly hearsOnlyOwn = true;

  override get mdrName() {
    return 'HefuDiamondResetMediator';
  }

  protected override initMdr() {
    this._view = new DiamondResetUI();
  }

  /**
   * Runs for rewards and button together, so that they describe the same entry. Without a first
   * entry the row is emptied rather than left with old items, and claimOf is given undefined.
   */
  protected onUpDateInfo() {
    this._view.list_award.showItems(this.firstSub?.subData.awardItems ?? []);
    this._view.btn_go.show(claimOf(this.firstSub, toTopUp()));
  }
}
