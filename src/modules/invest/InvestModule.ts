/*
 * Serves both plans with the same page class and passes the tab's index as the plan type, so tab 1
 * is PAID_PLAN.
 */
import { UIModule } from '../../ui/frame/UIModule';

const plan = async () => (await import('./InvestMediator')).InvestMediator;

/** A tab for each plan. */
export class InvestModule extends UIModule {
  protected override readonly pages = [plan, plan];

  protected override pageParams(page: number) {
    return page;
  }
}
