import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { RuneModel } from './RuneModel';
import { RuneProxy } from './RuneProxy';

export const models = { rune: RuneModel };

export const windows = { [UIEnum.RUNE]: async () => (await import('./RuneModule')).RuneModule };

export const start = () => RuneProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    RUNE_UPDATE: [];
    RUNE_RESOLVE_SELECT: [];
  }
}
