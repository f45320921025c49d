/*
 * Plugs the recovery feature into the program: its models, its page and its event handlers.
 * Calling start initialises the proxy before anything is subscribed; from then on
 * DAILY_NEWS_WANTED runs the proxy's resourcelist and NEW_DAY sends a message to the server. The
 * module declarations only add types for the models and events.
 */
import { CS19_NoticeOperateSchema } from '#proto/common';
import type { RecoveryData } from '#proto/welfare';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { ClientSocket } from '../../net/ClientSocket';
import { RecoveryModel } from './RecoveryModel';
import { RecoveryProxy } from './RecoveryProxy';

export const models = { recovery: RecoveryModel, recoveryProxy: RecoveryProxy };

export const pages = {
  // Importing inside the function keeps the window's code unloaded until the page is asked for.
  ResourceMediator: async () => (await import('./ResourceMediator')).ResourceMediator,
};

export function start() {
  const proxy = RecoveryProxy.instance;
  proxy.init();
  MessageManager.on(EventEnum.DAILY_NEWS_WANTED, proxy, proxy.resourcelist);
  // The dot that went out when he looked is lit by what he has missed since.
  MessageManager.on(EventEnum.NEW_DAY, null, () => ClientSocket.send(CS19_NoticeOperateSchema));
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
