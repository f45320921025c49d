import { Global } from '../../core/Global';
import { type Popup, Turns } from '../../ui/Turns';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { OfflineRevenueModel } from './OfflineRevenueModel';
import { OfflineRevenueProxy } from './OfflineRevenueProxy';

/** Its place in the daily window, from 1. */
const PAGE = 5;

export const models = { offlineRevenue: OfflineRevenueModel, offlineRevenueProxy: OfflineRevenueProxy };

export const pages = {
  OfflineRevenueMediator: async () => (await import('./OfflineRevenueMediator')).OfflineRevenueMediator,
};

export const start = () => Global.model.offlineRevenueProxy.init();
export const load = () => Global.model.offlineRevenue.checkOfflineHongdian();

/** The daily window, when it opens by itself. */
const daily: Popup = {
  get isShow() {
    return UIManager.isShow(UIEnum.DAILY);
  },
  hide: () => UIManager.hide(UIEnum.DAILY),
  prepare: () => UIManager.prepare(UIEnum.DAILY),
  getView: () => UIManager.allModuleInstance[UIEnum.DAILY]?.getView(),
};

/** Who comes back sees what his time away has yielded, but not in the middle of a fight. */
export function enter() {
  const { offlineRevenue } = Global.model;
  if (offlineRevenue.totalTime <= offlineRevenue.toldTime) return;
  Turns.take(daily, () => {
    offlineRevenue.toldTime = offlineRevenue.totalTime;
    if (offlineRevenue.totalTime > 0) UIManager.jumpPage(UIEnum.DAILY, PAGE);
  });
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    OFFLINE_REVENUE_INFO: [];
  }
}
