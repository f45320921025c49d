import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { TurnplateModel } from './TurnplateModel';
import { TurnplateProxy } from './TurnplateProxy';

export const models = { turnplate: TurnplateModel, turnplateProxy: TurnplateProxy };
export const windows = {
  [UIEnum.TURNPLATE]: async () => (await import('./TurnplateModule')).TurnplateModule,
};

export const start = () => TurnplateProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    TURNPLATE_INFO: [];
    TURNPLATE_OPEN: [];
  }
}
