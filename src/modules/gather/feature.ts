import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { CollectProxy } from './CollectProxy';

export const models = { collect: CollectProxy };

export const windows = {
  [UIEnum.CAIJI_LOAD]: async () => (await import('./CaijiLoadMediator')).CaijiLoadMediator,
};

export const start = () => CollectProxy.instance.init();
/** A gather does not outlast its connection. */
export const load = () => CollectProxy.instance.abandon();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
