/*
 * Enters the bounties into the program: model and proxy by name, two windows whose code is
 * imported when their loader is called, and the listeners. start lets the proxy listen for answers
 * before it ties requests to events. From then on a completed map asks for the list anew, and a
 * monster that comes is marked if it is wanted.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { GoldRewardModel } from './GoldRewardModel';
import { GoldRewardProxy } from './GoldRewardProxy';
import { GOLD_REWARD, GOLD_REWARD_TIP } from './terms';

export const models = { goldReward: GoldRewardModel, goldRewardProxy: GoldRewardProxy };

export const windows = {
  [GOLD_REWARD]: async () => (await import('./GoldRewardModule')).GoldRewardModule,
  [GOLD_REWARD_TIP]: async () => (await import('./GlodRewardTipMediator')).GlodRewardTipMediator,
};

export function start() {
  const proxy = GoldRewardProxy.instance;
  proxy.init();
  MessageManager.on(EventEnum.MAP_COMPLETED, proxy, proxy.GoldRewardinit);
  MessageManager.on(EventEnum.MONSTER_CAME, proxy, proxy.setMonsterTanHao);
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GET_GOLD_REWARD_INFO: [];
  }
}
