import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

const WEEKLY_PAGE = 1;

const packs = async () => (await import('./PackMediator')).PackMediator;

/** Welfare: the packs of the day and of the week, blessings, and the revenue of the time away. */
export class FuliModule extends UIModule {
  protected override readonly pages = [
    packs,
    packs,
    async () => (await import('../bless/BlessMediator')).BlessMediator,
    async () => (await import('../offlineRevenue/OfflineRevenueMediator')).OfflineRevenueMediator,
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override pageParams(page: number) {
    return page === WEEKLY_PAGE ? 'week' : 'day';
  }

  protected override opened() {
    this.inquire(() => Global.model.dailyProxy.resourcelist());
  }
}
