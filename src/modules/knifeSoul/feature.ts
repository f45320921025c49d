/*
 * Registers the knife soul model, proxy and window with the rest of the program; the window's code
 * is imported when it is asked for, while the model and proxy load with this feature.
 */
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { KnifeSoulModel } from './KnifeSoulModel';
import { KnifeSoulProxy } from './KnifeSoulProxy';

export const models = { knifeSoul: KnifeSoulModel, knifeSoulProxy: KnifeSoulProxy };

export const windows = {
  [UIEnum.KNIFE_SOUL]: async () => (await import('./KnifeSoulModule')).KnifeSoulModule,
};

export const start = () => KnifeSoulProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Both events carry nothing: listeners read the model.
  interface EventData {
    KNIFESOUL_INFO: [];
    UP_KNIFESOUL_INFO: [];
  }
}
