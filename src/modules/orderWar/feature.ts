/*
 * Tells the rest of the program what the pass adds: its models, its window, its start-up step and
 * the table rows for its kind of tasks. The `declare module` blocks add the same names to the
 * shared types, derived from the objects here, so a new entry is typed without a second list.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { OrderWarModel } from './OrderWarModel';
import { OrderWarProxy } from './OrderWarProxy';
import { ORDER_WAR, TASK_TYPE_ORDERWAR } from './terms';

export const models = { orderWar: OrderWarModel, orderWarProxy: OrderWarProxy };

export const windows = {
  // The dynamic import keeps the window's code from loading before this function is called.
  [ORDER_WAR]: async () => (await import('./OrderWarModule')).OrderWarModule,
};

export const prepare = () => OrderWarProxy.instance.init();

export const taskRows: Contributions['taskRows'] = {
  [TASK_TYPE_ORDERWAR]: (id) => Global.model.orderWar.datasTask[id],
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    ORDER_WAR_INFO: [];
    ORDER_WAR_TASK: [];
  }
}
