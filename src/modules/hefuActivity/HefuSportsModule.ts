import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { lentPages } from '../../ui/windows';
import { MainId } from '../../ui/activity/terms';
import { MergeTab, mergeTab } from './terms';

/** The contests that follow a merge of servers. */
export class HefuSportsModule extends ActivityModule {
  protected override readonly pages = [
    lentPages.get('OACommonTreasureMediator'),
    async () => (await import('./HefuShopMediator')).HefuShopMediator,
    async () => (await import('./HefuConsumeRankMediator')).HefuConsumeRankMediator,
    lentPages.get('ShobakActRewardMediator'),
  ];
  protected override readonly choices = [
    Global.model.tabBase.tbMainActivityData[MainId.MERGE_TREASURE],
    mergeTab(MergeTab.SHOP),
    MainId.MERGE_RANK,
  ];
}
