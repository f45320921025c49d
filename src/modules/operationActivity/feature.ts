/*
 * Declares the models, windows, page and menu button of the operation events. The button and any
 * link with a panel number take the same way: a request goes out first, and the window opens with
 * the reply.
 */
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { MenuButtonKind } from '../../ui/main/MenuButtonKind';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { OperationActivityModel } from './OperationActivityModel';
import { OperationActivityProxy } from './OperationActivityProxy';
import { OPERATION_EXCHANGE } from './terms';

export { linkedWindows } from './linkedWindows';

export const models = {
  operationActivity: OperationActivityModel,
  operationActivityProxy: OperationActivityProxy,
};

export const windows = {
  [UIEnum.OPERATION_ACTIVITY]: async () =>
    (await import('./OperationActivityModule')).OperationActivityModule,
  [OPERATION_EXCHANGE]: async () =>
    (await import('./shops/OAIntegralShopExchangeTip')).OAIntegralShopExchangeTip,
};

export const pages = {
  // The same import as in `OperationActivityModule`; a module is evaluated once, so both get the
  // same class.
  OACommonTreasureMediator: async () =>
    (await import('./shows/OACommonTreasureMediator')).OACommonTreasureMediator,
};

export const menuButtons: Record<string, MenuButtonKind> = {
  [UIEnum.OPERATION_ACTIVITY]: {
    // `data` of the button is the panel type, which may come as text.
    open: ({ data }) => Global.model.operationActivityProxy.sendShowSubTab(Number(data)),
  },
};

/**
 * Also starts listening for `RESUMED`, which cancels an opening whose reply was lost.
 */
export const start = () => Global.model.operationActivityProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /**
     * The empty tuple means that the event carries nothing; listeners read the report from
     * `scretShopInfo`.
     */
    SECRET_SHOP_INFO: [];
  }
}
