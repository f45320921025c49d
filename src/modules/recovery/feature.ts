import type { RecoveryData } from '#proto/welfare';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { RecoveryModel } from './RecoveryModel';
import { RecoveryProxy } from './RecoveryProxy';

export const models = { recovery: RecoveryModel, recoveryProxy: RecoveryProxy };

export const pages = {
  ResourceMediator: async () => (await import('./ResourceMediator')).ResourceMediator,
};

export function start() {
  const proxy = RecoveryProxy.instance;
  proxy.init();
  MessageManager.on(EventEnum.DAILY_NEWS_WANTED, proxy, proxy.resourcelist);
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    RESOURCE_RECOVERY: [];
    REFRESH_RESOURCE_RECOVERY: [record: RecoveryData];
  }
}
