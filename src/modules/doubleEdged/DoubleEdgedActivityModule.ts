import { PageNumberedModule } from '../../ui/activity/ActivityModule';
import type { ActivityChoice } from '../../ui/activity/ActivityPage';
import { lentPage } from '../../ui/windows';
import { DOUBLE_EDGED } from './terms';

/** The festival of the dual blades. The event of each page has the page's number, from 1, as its `tabType`. */
export class DoubleEdgedActivityModule extends PageNumberedModule {
  protected override readonly pages = [
    async () => (await import('./DoubleEdgedLoginAwardMediator')).DoubleEdgedLoginAwardMediator,
    async () => (await import('./DoubleEdgedExchangeShopMediator')).DoubleEdgedExchangeShopMediator,
    async () => (await import('./DoubleEdgedCompeteMediator')).DoubleEdgedCompeteMediator,
    lentPage('TurnplateActivityMediator'),
    async () => (await import('./DoubleEdgedRechargeAwardMediator')).DoubleEdgedRechargeAwardMediator,
  ];

  protected override pageParams(page: number): ActivityChoice {
    return { tabType: page + 1, panelType: DOUBLE_EDGED };
  }
}
