/*
 * Gathers what this feature gives to the program: models, tables, a window, a start step and the
 * terms of its exchanges. The declarations at the end derive their types from these same maps, so
 * a new entry in a map is typed without a second list.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Read } from '../../core/tables/readLater';
import { DailyPreferentialModel } from './DailyPreferentialModel';
import { DailyPreferentialProxy } from './DailyPreferentialProxy';
import { exchangeTerms } from './exchangeTerms';
import { dailypreferentialTables } from './tables';
import { DAILY_PREFERENTIAL, DP_EXCHANGE } from './terms';

export const models = {
  dailyPreferential: DailyPreferentialModel,
  dailyPreferentialProxy: DailyPreferentialProxy,
};
export const tables = dailypreferentialTables;

export const windows = {
  // Imported when asked for, so the window's code isn't loaded with the models.
  [DAILY_PREFERENTIAL]: async () => (await import('./DailyPreferentialModule')).DailyPreferentialModule,
};

/**
 * A function, because the proxy can be reached only once Global.model is set up.
 */
export const start = () => Global.model.dailyPreferentialProxy.init();

export const offers: Contributions['offers'] = {
  [DP_EXCHANGE]: exchangeTerms,
};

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
  // Empty tuples: these events carry no data, and listeners read the models instead.
  interface EventData {
    DAILY_PRE_BUY_INFO: [];
    DAILY_PRE_EXCHANGE_INFO: [];
  }
}
