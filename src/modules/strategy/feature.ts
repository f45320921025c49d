/*
 * Registers the model as `strategy` and its window under `STRATEGY`, with the window's code
 * imported only when its loader is called, and merges both types into the shared interfaces.
 */
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { StrategyModel } from './StrategyModel';
import { STRATEGY } from './terms';

export const models = { strategy: StrategyModel };

export const windows = {
  [STRATEGY]: async () => (await import('./StrategyModule')).StrategyModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
