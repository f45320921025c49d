import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { RankModel } from './RankModel';
import { RankProxy } from './RankProxy';

export const models = { rank: RankModel, rankProxy: RankProxy };

export const start = () => Global.model.rankProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
