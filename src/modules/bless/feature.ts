import type { SC2861_BlessOnce } from '#proto/bless';
import { Global } from '../../core/Global';
import { lendPage } from '../../ui/frame/sharedPages';
import { BlessModel } from './BlessModel';
import { BlessProxy } from './BlessProxy';

export const models = { bless: BlessModel, blessProxy: BlessProxy };

lendPage('BlessMediator', async () => (await import('./BlessMediator')).BlessMediator);

export const start = () => Global.model.blessProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    MONEY_BLESSED: [blessing: SC2861_BlessOnce];
  }
}
