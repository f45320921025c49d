/*
 * Registers the rune feature with the application: its model, tables, window and start-up step.
 * The declarations below derive their types from these same constants, so a new entry is typed
 * without a second edit.
 */
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { RuneModel } from './RuneModel';
import { RuneProxy } from './RuneProxy';
import { runeTables } from './tables';
import { RUNE } from './terms';

export const models = { rune: RuneModel };
export const tables = runeTables;

/**
 * Imported on demand, which keeps the window's code out of the start-up load.
 */
export const windows = { [RUNE]: async () => (await import('./RuneModule')).RuneModule };

export const start = () => RuneProxy.instance.init();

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
  // Empty tuples mean that these events carry no data; listeners read the model instead.
  interface EventData {
    RUNE_UPDATE: [];
    RUNE_RESOLVE_SELECT: [];
  }
}
