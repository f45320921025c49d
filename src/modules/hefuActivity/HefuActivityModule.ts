import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { MergeTab, mergeTab } from './terms';

const MERGE_PLAN = 1;

/** The gifts that follow a merge of servers. */
export class HefuActivityModule extends ActivityModule {
  protected override readonly pages = [
    async () => (await import('./LoginActivityMediator')).LoginActivityMediator,
    async () => (await import('./HefuDiamondResetMediator')).HefuDiamondResetMediator,
    async () => (await import('./HefuChargeMediator')).HefuChargeMediator,
    async () => (await import('../newTehui/CumulativeChargeMediator')).CumulativeChargeMediator,
    async () => (await import('../invest/InvestMediator')).InvestMediator,
  ];
  protected override readonly choices = [
    mergeTab(MergeTab.LOGIN),
    mergeTab(MergeTab.RESET),
    mergeTab(MergeTab.CHARGE),
    MainId.MERGE_CHARGE,
    MERGE_PLAN,
  ];

  protected override opened() {
    this.inquire(() => Global.model.openActivityProxy.canRewardIdsRqst(GameEnum.HEFU_ACTIVITY));
  }
}
