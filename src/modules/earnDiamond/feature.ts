/*
 * Registers the battle pass with the app: its models, tables and window, and a `start` that
 * attaches the proxy to the socket. The declarations below merge the same names into the shared
 * types.
 */
import { Global } from '../../core/Global';
import type { Read } from '../../core/tables/readLater';
import { EarnDiamondModel } from './EarnDiamondModel';
import { EarnDiamondProxy } from './EarnDiamondProxy';
import { earnDiamondTables } from './tables';
import { EARN_DIAMOND } from './terms';

export const models = { earnDiamond: EarnDiamondModel, earnDiamondProxy: EarnDiamondProxy };
export const tables = earnDiamondTables;

export const windows = {
  // Imported on demand, so the window's code loads when it is first asked for.
  [EARN_DIAMOND]: async () => (await import('./EarnDiamondModule')).EarnDiamondModule,
};

export const start = () => Global.model.earnDiamondProxy.init();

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
  // Empty tuples: these events carry no data, and listeners read the model.
  interface EventData {
    ZHANLING_INFO: [];
    ZHANLING_REWARD: [];
    ZHANLING_TASK: [];
    ZHANLING_BASE_INFO: [];
  }
}
