import type { SC2150_SaveRecycleItemId } from '#proto/item';
import type { Instances } from '../../core/ModelFacade';
import { EquipRecycleModel } from './EquipRecycleModel';
import { EquipRecycleProxy } from './EquipRecycleProxy';

export const models = { equipRecycle: EquipRecycleModel, equipRecycleProxy: EquipRecycleProxy };

export function start() {
  EquipRecycleProxy.instance.init();
  EquipRecycleModel.instance.resetSettings();
}

export function load() {
  // A request of the last connection is never answered.
  EquipRecycleModel.instance.isRecycleing = false;
  EquipRecycleProxy.instance.request();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    EQUIP_RECYCLE: [reply: SC2150_SaveRecycleItemId];
  }
}
