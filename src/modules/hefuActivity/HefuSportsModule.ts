import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { lentPage } from '../../ui/windows';
import { MergeTab, mergeTab } from './terms';

const SHOP_PAGE = 1;

/** The contests that follow a merge of servers. */
export class HefuSportsModule extends ActivityModule {
  protected override readonly pages = [
    lentPage('OACommonTreasureMediator'),
    async () => (await import('./HefuShopMediator')).HefuShopMediator,
    async () => (await import('./HefuConsumeRankMediator')).HefuConsumeRankMediator,
    lentPage('ShobakActRewardMediator'),
  ];
  protected override readonly choices = [
    Global.model.tabBase.tbMainActivityData[MainId.MERGE_TREASURE],
    mergeTab(MergeTab.SHOP),
    MainId.MERGE_RANK,
  ];

  /** The shop outlasts the contests, for the tokens that come when they end. */
  override hasPage(page: number): boolean {
    const contest = Global.model.tabBase.tbMainActivityData[MainId.MERGE_RANK];
    return super.hasPage(page) && (page === SHOP_PAGE || !!contest?.isRunning);
  }
}
