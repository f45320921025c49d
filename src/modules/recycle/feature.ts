import type { SC2150_SaveRecycleItemId } from '#proto/item';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { EquipRecycleModel } from './EquipRecycleModel';
import { EquipRecycleProxy } from './EquipRecycleProxy';

export const models = { equipRecycle: EquipRecycleModel, equipRecycleProxy: EquipRecycleProxy };

export const windows = {
  [UIEnum.EQUIPRECOVERY]: async () => (await import('./EquipRecoveryModule')).EquipRecoveryModule,
};

export function start() {
  EquipRecycleProxy.instance.init();
  EquipRecycleModel.instance.resetSettings();
}

export function load() {
  EquipRecycleProxy.instance.request();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    EQUIP_RECYCLE_CLOSE: [];
    AUTO_RECYCLE_SWITCHED: [];
    EQUIP_RECYCLE: [reply: SC2150_SaveRecycleItemId];
  }
}
