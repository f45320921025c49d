import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum } from '../../ui/UIEnum';
import { NobleModel } from './NobleModel';
import { NobleProxy } from './NobleProxy';

export const models = { noble: NobleModel, nobleProxy: NobleProxy };

export const windows = { [UIEnum.NOBLE]: async () => (await import('./NobleModule')).NobleModule };

export const start = () => Global.model.nobleProxy.init();
export const enter = () => Global.model.nobleProxy.getNobleInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
