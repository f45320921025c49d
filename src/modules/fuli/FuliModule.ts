import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIModule } from '../../ui/frame/UIModule';
import { lentPage } from '../../ui/windows';

const WEEKLY_PAGE = 1;

const packs = async () => (await import('./PackMediator')).PackMediator;

/** Welfare: the packs of the day and of the week, blessings, and the revenue of the time away. */
export class FuliModule extends UIModule {
  protected override readonly pages = [
    packs,
    packs,
    lentPage('BlessMediator'),
    lentPage('OfflineRevenueMediator'),
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override pageParams(page: number) {
    return page === WEEKLY_PAGE ? 'week' : 'day';
  }

  protected override opened() {
    this.inquire(() => MessageManager.event(EventEnum.DAILY_NEWS_WANTED));
  }
}
