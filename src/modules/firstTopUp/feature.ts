/*
 * Joins the first top-up to the rest of the program: its models, its window and its start-up step.
 * `start` reaches the proxy through `Global.model`, so the models must be registered before it
 * runs.
 */
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { FirstTopUpModel } from './FirstTopUpModel';
import { FirstTopUpProxy } from './FirstTopUpProxy';

export { linkedWindows } from './linkedWindows';

export const models = { firstTopUp: FirstTopUpModel, firstTopUpProxy: FirstTopUpProxy };

export const windows = {
  // Imported on demand, so the window's code loads when it is first asked for.
  [UIEnum.FIRST_CHARGE]: async () => (await import('./FirstTopUpModule')).FirstTopUpModule,
};

export const start = () => Global.model.firstTopUpProxy.init();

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
