import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FortifiersModel } from './FortifiersModel';
import { FortifiersProxy } from './FortifiersProxy';

export const models = { fortifiers: FortifiersModel, fortifiersProxy: FortifiersProxy };

export const windows = {
  [UIEnum.FORTIFIERS]: async () => (await import('./FortifiersModule')).FortifiersModule,
};

export const start = () => FortifiersProxy.instance.init();

/** The bag offers only what can still be drunk. */
export const enter = () => FortifiersProxy.instance.sendFortifiersInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    YAOSHUI_INFO: [];
    USE_YAOSHUI: [];
  }
}
