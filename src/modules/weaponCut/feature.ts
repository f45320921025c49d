import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { type LadderName, WeaponCutModel } from './WeaponCutModel';
import { WeaponCutProxy } from './WeaponCutProxy';

export const models = { weaponCut: WeaponCutModel, weaponCutProxy: WeaponCutProxy };

export const windows = {
  [UIEnum.WEAPONCUT]: async () => (await import('./WeaponCutModule')).WeaponCutModule,
};

export const start = () => WeaponCutProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GET_SHENBING_INFO: [ladder: LadderName];
    ACTIVATE_SHENBING_INFO: [ladder: LadderName];
  }
}
