/*
 * Sets up the window of the merge activities, with pages of its own and two lent by name. On
 * opening it asks which rewards of this kind of activity can be claimed.
 */
import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { lentPage } from '../../ui/windows';
import { MergeTab, mergeTab, HEFU_ACTIVITY } from './terms';

const MERGE_PLAN = 1;

/** The gifts that follow a merge of servers. */
export class HefuActivityModule extends ActivityModule {
  protected override readonly pages = [
    async () => (await import('./LoginActivityMediator')).LoginActivityMediator,
    async () => (await import('./HefuDiamondResetMediator')).HefuDiamondResetMediator,
    async () => (await import('./HefuChargeMediator')).HefuChargeMediator,
    lentPage('CumulativeChargeMediator'),
    lentPage('InvestMediator'),
  ];
  /**
   * Kept in the order of the pages above, with the last two choices standing where the lent pages
   * stand.
   */
  protected override readonly choices = [
    mergeTab(MergeTab.LOGIN),
    mergeTab(MergeTab.RESET),
    mergeTab(MergeTab.CHARGE),
    MainId.MERGE_CHARGE,
    MERGE_PLAN,
  ];

  protected override opened() {
    this.inquire(() => Global.model.openActivityProxy.canRewardIdsRqst(HEFU_ACTIVITY));
  }
}
