import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FirstTopUpModel } from './FirstTopUpModel';
import { FirstTopUpProxy } from './FirstTopUpProxy';

export { linkedWindows } from './linkedWindows';

export const models = { firstTopUp: FirstTopUpModel, firstTopUpProxy: FirstTopUpProxy };

export const windows = {
  [UIEnum.FIRST_CHARGE]: async () => (await import('./FirstTopUpModule')).FirstTopUpModule,
};

export const topUpOffers: Contributions['topUpOffers'] = [
  () => {
    const isOpen = Global.model.firstTopUp.checkPayStatus();
    if (isOpen) UIManager.show(UIEnum.FIRST_CHARGE);
    return isOpen;
  },
];

export const start = () => Global.model.firstTopUpProxy.init();
/** The top-up shortcut asks whether today is paid. */
export const enter = () => Global.model.firstTopUpProxy.send_849();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    FIRST_TOPUP_INFO: [];
  }
}
