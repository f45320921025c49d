import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { BagEffectModel } from './BagEffectModel';
import { PropsModel } from './PropsModel';
import { PropsProxy } from './PropsProxy';

export const models = { props: PropsModel, propsProxy: PropsProxy };
export const windows = { [UIEnum.BAG]: async () => (await import('./BagModule')).BagModule };
export const pages = { BagMediator: async () => (await import('./BagMediator')).BagMediator };

export function start() {
  PropsProxy.instance.init();
  BagEffectModel.instance.init();
}

export const load = () => PropsProxy.instance.load();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** The items of the quick slots changed. */
    SKILL_PROPS_UPDATE: [];
    /** The warehouse page asks to be closed. */
    Warehouse_Hide: [needsPrivilege: boolean];
  }
}
