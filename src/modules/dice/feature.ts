import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UseItemModel } from './UseItemModel';
import { UseItemProxy } from './UseItemProxy';

export const models = { useItem: UseItemModel };
export const windows = { [UIEnum.USE_DICE]: async () => (await import('./UseDiceModule')).UseDiceModule };

export const start = () => UseItemProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    DICE_PROPERTY_INFO: [];
  }
}
