import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ToSaleBuyModel } from './ToSaleBuyModel';

export const models = { toSaleBuy: ToSaleBuyModel };
export const windows = {
  [UIEnum.TO_SALE_BUY]: async () => (await import('./ToSaleMediator')).ToSaleMediator,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
