/*
 * Names the pages of the activity, each imported only when its function is called, and opens at
 * the page given by redPointIndex.
 */
import { GameEnum } from '../../core/GameEnum';
import { UIModule } from '../../ui/frame/UIModule';
import { DragonTab } from './terms';

export class LongZhuangActivityModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./LongZhuangCompetitionMediator')).LongZhuangCompetitionMediator,
    async () => (await import('./LongZhuangTargetMediator')).LongZhuangTargetMediator,
    async () => (await import('./LongZhuangTreasureMediator')).LongZhuangTreasureMediator,
    async () => (await import('./LongZhuangBossRankMediator')).LongZhuangBossRankMediator,
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }

  /**
   * The tab type comes from the position alone, so the pages must keep the order of DragonTab's
   * values.
   */
  protected override pageParams(page: number) {
    return { tabType: Object.values(DragonTab)[page], panelType: GameEnum.OPEN_CARNIVAL_TARGET };
  }
}
