/*
 * Offers the blessings' models, page and start to the program, and adds their types to the shared
 * interfaces.
 */
import type { SC2861_BlessOnce } from '#proto/bless';
import { Global } from '../../core/Global';
import { BlessModel } from './BlessModel';
import { BlessProxy } from './BlessProxy';

export const models = { bless: BlessModel, blessProxy: BlessProxy };

/**
 * The page's code is imported only when the page is asked for.
 */
export const pages = { BlessMediator: async () => (await import('./BlessMediator')).BlessMediator };

/**
 * Sets up the listeners, so it must come before any request.
 */
export const start = () => Global.model.blessProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /**
     * Carries nothing: listeners read the model.
     */
    BLESS_INFO: [];
    MONEY_BLESSED: [blessing: SC2861_BlessOnce];
  }
}
