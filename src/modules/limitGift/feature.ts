/*
 * Ties the limited gifts into the program: their models, window, menu button and the terms by
 * which a tooltip sells them. `start` attaches the listeners and has to come before `enter`, which
 * asks for the end time; that answer sets off the rest.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { MenuButtonKind } from '../../ui/main/MenuButtonKind';
import { LimitGiftModel } from './LimitGiftModel';
import { LimitGiftProxy } from './LimitGiftProxy';
import { LIMITGIFT, SHOP_LIMITGIFT } from './terms';

export const models = { limitGift: LimitGiftModel, limitGiftProxy: LimitGiftProxy };

export const windows = {
  [LIMITGIFT]: async () => (await import('./LimitGiftModule')).LimitGiftModule,
};

/**
 * A function, since the end time changes with each answer of the server.
 */
export const menuButtons: Record<string, MenuButtonKind> = {
  [LIMITGIFT]: { endTime: () => Global.model.limitGift.TimeLimit },
};

export const start = () => Global.model.limitGiftProxy.init();
export const enter = () => Global.model.limitGiftProxy.getendtime();

/**
 * Undefined for an id that the table lacks.
 */
export const offers: Contributions['offers'] = {
  [SHOP_LIMITGIFT]: (id) => Global.model.limitGift.termsOf(id),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    LIMITGIFT_INFO: [];
    LIMITGIFT_RESULT: [];
  }
}
