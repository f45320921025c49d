import { Global } from '../../core/Global';
import { lendPage } from '../../ui/frame/sharedPages';
import { OfflineRevenueModel } from './OfflineRevenueModel';
import { OfflineRevenueProxy } from './OfflineRevenueProxy';

export const models = { offlineRevenue: OfflineRevenueModel, offlineRevenueProxy: OfflineRevenueProxy };

lendPage(
  'OfflineRevenueMediator',
  async () => (await import('./OfflineRevenueMediator')).OfflineRevenueMediator,
);

export const start = () => Global.model.offlineRevenueProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
