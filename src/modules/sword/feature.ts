/*
 * Registers the swords with the rest of the program: models, windows, start and the types for all
 * three registries. Windows are imported only when asked for. `start` must run for replies to be
 * heard, and `load` drops the last result, which `applyResult` would otherwise lay over the fresh
 * list.
 */
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { SwordModel } from './SwordModel';
import { SwordProxy } from './SwordProxy';
import { SWORD_TIP, SWORD_RATE_UP, SWORD_ITEM, SWORD_RESOLVE } from './terms';

export const models = { sword: SwordModel, swordProxy: SwordProxy };

export const windows = {
  [SWORD_ITEM]: async () => (await import('./SwordItemModule')).SwordItemModule,
  [SWORD_RATE_UP]: async () => (await import('./SwordRateUpTipMediator')).SwordRateUpTipMediator,
  [SWORD_TIP]: async () => (await import('./SwordTipMediator')).SwordTipMediator,
  [SWORD_RESOLVE]: async () => (await import('./SwordResolveModule')).SwordResolveModule,
};

export const start = () => SwordProxy.instance.init();

/** The last result is older than what a new connection brings. */
export const load = () => void (SwordModel.instance.curSwordUp = undefined);

/**
 * Derived from the objects above, so a new model or window needs no second entry here.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    SWORD_UPDATE: [];
    SWORD_UNLOCK: [];
    SWORD_UP: [];
  }
}
