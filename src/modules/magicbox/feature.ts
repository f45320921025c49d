import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { MagicBoxModel } from './MagicBoxModel';
import { MagicBoxProxy } from './MagicBoxProxy';

export const models = { magicBox: MagicBoxModel, magicBoxProxy: MagicBoxProxy };
export const windows = { [UIEnum.MAGIC_BOX]: async () => (await import('./MagicBoxModule')).MagicBoxModule };

export const start = () => MagicBoxProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    MAGICBOX_UPDATE_LIST: [];
    MAGICBOX_UPDATE_START: [];
  }
}
