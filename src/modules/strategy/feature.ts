import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { StrategyModel } from './StrategyModel';

export const models = { strategy: StrategyModel };

export const windows = {
  [UIEnum.STRATEGY]: async () => (await import('./StrategyModule')).StrategyModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
