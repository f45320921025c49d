/*
 * Declares what the equipment feature adds to the program: its models, its windows, a start
 * function and the events it sends. The values are plain exports, and the module declarations
 * derive the matching types from them, so a new entry in `models` or `windows` is typed without a
 * second list.
 */
import type { Contributions } from '../../core/contributions';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { EquipmentModel } from './EquipmentModel';
import { EquipmentProxy } from './EquipmentProxy';
import { GET_EQUIPMENTCOLLECTION_RESULT, EQUIPMENT_COLLECTION } from './terms';

export const models = { equipment: EquipmentModel, equipmentProxy: EquipmentProxy };

/**
 * Each import runs when its function is called, so a window's code is not loaded with this list.
 */
export const windows = {
  [UIEnum.EQUIPMENT]: async () => (await import('./EquipmentModule')).EquipmentModule,
  [UIEnum.VIEW_PLAYER_INFO]: async () => (await import('./ViewPlayerInfoModule')).ViewPlayerInfoModule,
  [EQUIPMENT_COLLECTION]: async () =>
    (await import('./collection/EquipmentCollectionModule')).EquipmentCollectionModule,
  [GET_EQUIPMENTCOLLECTION_RESULT]: async () =>
    (await import('./collection/EquipmentCollectionResultMediator')).EquipmentCollectionResultMediator,
};

export const start = () => EquipmentProxy.instance.init();

export const ignoreLoad: Contributions['ignoreLoad'] = [UIEnum.VIEW_PLAYER_INFO];

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Each tuple lists the arguments that a listener of the event receives.
  interface EventData {
    FENGHAO_INFO: [];
    FENGHAO_UP: [];
    EquipmentCollectInfo: [];
    EquipmentCollectActive: [stageId: number];
  }
}
