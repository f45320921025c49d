/*
 * Registers the dragon set's models and its window, and merges both into the shared interfaces.
 * The models are imported at once, the window's module only when its loader is called.
 */
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { DragonEquipModel } from './DragonEquipModel';
import { DragonEquipProxy } from './DragonEquipProxy';

export const models = { dragonEquip: DragonEquipModel, dragonEquipProxy: DragonEquipProxy };

export const windows = {
  [UIEnum.DRAGONEQUIP]: async () => (await import('./DragonEquipModule')).DragonEquipModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
