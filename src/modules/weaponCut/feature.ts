/*
 * Declares what weapon cutting adds to the program: its models, window, grades and a gift page.
 * Window and page are imported when first asked for, while the models load with this module. The
 * declarations at the end merge their types into the shared interfaces.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { WEAPONCUT } from './terms';
import { type LadderName, WeaponCutModel } from './WeaponCutModel';
import { WeaponCutProxy } from './WeaponCutProxy';

export const models = { weaponCut: WeaponCutModel, weaponCutProxy: WeaponCutProxy };

export const windows = {
  [WEAPONCUT]: async () => (await import('./WeaponCutModule')).WeaponCutModule,
};

/**
 * Goes to the proxy's own instance, not through `Global.model`.
 */
export const start = () => WeaponCutProxy.instance.init();

export const grades: Contributions['grades'] = {
  // An id without a row gives undefined instead of throwing.
  weaponCut: (id) => Global.model.weaponCut.WeaponCutDatas[id]?.lv,
  bone: (id) => Global.model.weaponCut.BoneDatas[id]?.lv,
};

/** The offer of the divine weapon stands among the others. */
export const pages = {
  ShenbingGiftBagMediator: async () => (await import('./ShenbingGiftBagMediator')).ShenbingGiftBagMediator,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * Both events carry the ladder they concern, so a listener can tell weapon from bone.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    GET_SHENBING_INFO: [ladder: LadderName];
    ACTIVATE_SHENBING_INFO: [ladder: LadderName];
  }
}
