import type { SC300_RecycleEquip, SC308_ItemChange } from '#proto/item';
import type { Instances } from '../../core/ModelFacade';
import type { EquipVo } from '../../core/tables/EquipVo';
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
    BAG_CHANGE: [change: SC308_ItemChange];
    EQUIP_CHANGE: [container: number];
    EQUIP_PUTON: [template: EquipVo];
    ONEQIUP_SHOWNEW: [templateId: string];
    RECYCLE_RESULT: [result: SC300_RecycleEquip];
    BUY_GOODS: [itemId: string];
    GET_TREASURE_MAP: [itemId: string];
    EQUIPMEDIATOR_SHOW_HIDE_CHAR: [isShown: boolean];
    Warehouse_Hide: [needsPrivilege: boolean];
  }
}
