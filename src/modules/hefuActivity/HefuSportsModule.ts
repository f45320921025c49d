/*
 * Gathers the pages of a window and the events they are chosen by.
 */
import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { lentPage } from '../../ui/windows';
import { MergeTab, mergeTab } from './terms';

/** The contests that follow a merge of servers. */
export class HefuSportsModule extends ActivityModule {
  /**
   * Two pages are borrowed by name from elsewhere; the other two load their code when their
   * function is called.
   */
  protected override readonly pages = [
    lentPage('OACommonTreasureMediator'),
    async () => (await import('./HefuShopMediator')).HefuShopMediator,
    async () => (await import('./HefuConsumeRankMediator')).HefuConsumeRankMediator,
    lentPage('ShobakActRewardMediator'),
  ];
  /**
   * A choice may be a table row, a pair of tabType and panelType, or a plain id. The row is read
   * while the module is being constructed, so the tables must be loaded by then.
   */
  protected override readonly choices = [
    Global.model.tabBase.tbMainActivityData[MainId.MERGE_TREASURE],
    mergeTab(MergeTab.SHOP),
    MainId.MERGE_RANK,
  ];
}
