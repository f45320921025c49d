/*
 * Registers the top-up wheel with the core: models, tables and the window, whose code is loaded on
 * demand. `start` lets the proxy listen, and the declarations add all of it to the shared types.
 */
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { turnplateTables } from './tables';
import { TURNPLATE } from './terms';
import { TurnplateModel } from './TurnplateModel';
import { TurnplateProxy } from './TurnplateProxy';

export const models = { turnplate: TurnplateModel, turnplateProxy: TurnplateProxy };
export const tables = turnplateTables;
export const windows = {
  [TURNPLATE]: async () => (await import('./TurnplateModule')).TurnplateModule,
};

export const start = () => TurnplateProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /**
     * Neither event carries data; whoever hears one reads the model, which has been written by
     * then.
     */
    TURNPLATE_INFO: [];
    TURNPLATE_OPEN: [];
  }
}
