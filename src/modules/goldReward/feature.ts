import type { Instances } from '../../core/ModelFacade';
import { UIEnum } from '../../ui/UIEnum';
import { GoldRewardModel } from './GoldRewardModel';
import { GoldRewardProxy } from './GoldRewardProxy';

export const models = { goldReward: GoldRewardModel, goldRewardProxy: GoldRewardProxy };

export const windows = {
  [UIEnum.GOLD_REWARD]: async () => (await import('./GoldRewardModule')).GoldRewardModule,
};

export const start = () => GoldRewardProxy.instance.init();

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
