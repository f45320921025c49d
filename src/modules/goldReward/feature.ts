import type { Instances } from '../../core/ModelFacade';
import { GoldRewardModel } from './GoldRewardModel';
import { GoldRewardProxy } from './GoldRewardProxy';

export const models = { goldReward: GoldRewardModel, goldRewardProxy: GoldRewardProxy };

export const start = () => GoldRewardProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
