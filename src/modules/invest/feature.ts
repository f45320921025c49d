/*
 * Declares what the invest feature adds to the client: its models, tables, window, page and
 * start-up step. The module declarations below add the same entries to the shared types, so
 * Global.model.invest and the INVEST_INFO event are typed elsewhere.
 */
import { Global } from '../../core/Global';
import type { Read } from '../../core/tables/readLater';
import { InvestModel } from './InvestModel';
import { InvestProxy } from './InvestProxy';
import { investTables } from './tables';
import { INVEST } from './terms';

export const models = { invest: InvestModel, investProxy: InvestProxy };
export const tables = investTables;

/**
 * The import runs only when the function is called, so the window's code is not loaded at start.
 */
export const windows = { [INVEST]: async () => (await import('./InvestModule')).InvestModule };
export const pages = { InvestMediator: async () => (await import('./InvestMediator')).InvestMediator };

export const start = () => Global.model.investProxy.init();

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
    INVEST_INFO: [];
  }
}
