/*
 * Makes the sale model and its popup known to the core and lets two global events feed the model.
 * The popup's code is imported only when the function under its window name is called.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { TO_SALE_BUY } from './terms';
import { ToSaleBuyModel } from './ToSaleBuyModel';

export const models = { toSaleBuy: ToSaleBuyModel };
export const windows = {
  [TO_SALE_BUY]: async () => (await import('./ToSaleMediator')).ToSaleMediator,
};

export function start() {
  const { toSaleBuy } = Global.model;
  MessageManager.on(EventEnum.PIECE_OUTCLASSED, toSaleBuy, toSaleBuy.toSale);
  // The arrow function needs no `this`, hence the null caller.
  MessageManager.on(EventEnum.MARKET_WITHDRAWN, null, (id) => toSaleBuy.ignoreSaleIds.add(id));
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
