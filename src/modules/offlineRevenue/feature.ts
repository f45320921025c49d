import { Global } from '../../core/Global';
import { OfflineRevenueModel } from './OfflineRevenueModel';
import { OfflineRevenueProxy } from './OfflineRevenueProxy';

export const models = { offlineRevenue: OfflineRevenueModel, offlineRevenueProxy: OfflineRevenueProxy };

export const pages = {
  OfflineRevenueMediator: async () => (await import('./OfflineRevenueMediator')).OfflineRevenueMediator,
};

export const start = () => Global.model.offlineRevenueProxy.init();
export const load = () => Global.model.offlineRevenue.checkOfflineHongdian();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    OFFLINE_REVENUE_INFO: [];
  }
}
