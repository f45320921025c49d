import type { Instances } from '../../core/ModelFacade';
import { GemModel } from './GemModel';
import { GemProxy } from './GemProxy';

export const models = { gem: GemModel };

export const pages = { GemMediator: async () => (await import('./GemMediator')).GemMediator };

export const start = () => GemProxy.ins.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GEM_INFO: [];
  }
}
