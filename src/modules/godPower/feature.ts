import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { GodPowerModel } from './GodPowerModel';

export const models = { godPower: GodPowerModel };

export const windows = {
  [UIEnum.GOD_POWER]: async () => (await import('./GodPowerModule')).GodPowerModule,
  [UIEnum.OTHER_GOD_POWER]: async () => (await import('./GodPowerModule')).OtherGodPowerModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
