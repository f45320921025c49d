import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

/** The daily window: tasks, timed activities, the arena, recovery, and the revenue of the time away. */
export class DailyModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./tasks/DailyActivitityMediator')).DailyActivitityMediator,
    async () => (await import('./timed/LimitActivityMediator')).LimitActivityMediator,
    async () => (await import('../arena/page/ArenaMediator')).ArenaMediator,
    async () => (await import('./recovery/ResourceMediator')).ResourceMediator,
    async () => (await import('../offlineRevenue/OfflineRevenueMediator')).OfflineRevenueMediator,
  ];
  /** The links of its tasks may lead to its own tabs. */
  protected override readonly turnsOnJump = true;

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override registerN() {
    this.inquire(() => Global.model.dailyProxy.resourcelist());
  }
}
