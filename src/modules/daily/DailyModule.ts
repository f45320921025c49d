import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIModule } from '../../ui/frame/UIModule';
import { lentPage } from '../../ui/windows';

/** The daily window: tasks, timed activities, the arena, recovery, and the revenue of the time away. */
export class DailyModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./tasks/DailyActivitityMediator')).DailyActivitityMediator,
    async () => (await import('./timed/LimitActivityMediator')).LimitActivityMediator,
    lentPage('ArenaMediator'),
    lentPage('ResourceMediator'),
    lentPage('OfflineRevenueMediator'),
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override registerN() {
    this.inquire(() => MessageManager.event(EventEnum.DAILY_NEWS_WANTED));
  }
}
