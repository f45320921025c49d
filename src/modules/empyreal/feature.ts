/*
 * Registers the cross-server tower with the app: models, tables, windows, its kind of copy and its
 * revival rules. `start` attaches both proxies to the socket, and `enter` lets the second
 * connection follow a login. The declarations at the end merge the names into the shared types.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { WindowsOf } from '../../ui/UIEnum';
import { CrossServerProxy } from './CrossServerProxy';
import { EmpyrealCopy } from './EmpyrealCopy';
import { EmpyrealModel } from './EmpyrealModel';
import { EmpyrealProxy } from './EmpyrealProxy';
import { empyrealTables } from './tables';
import { EMPYREAL_TRACK, EMPYREAL_SETTLE_ACCOUNTS, CROSS_HALL, MAP_COPY_TYPE_EMPYREAL } from './terms';

export const models = { empyreal: EmpyrealModel, empyrealProxy: EmpyrealProxy };
export const tables = empyrealTables;

export const windows = {
  // Each window is imported when it is first asked for.
  [CROSS_HALL]: async () => (await import('./hall/CrossHallModule')).CrossHallModule,
  [EMPYREAL_TRACK]: async () => (await import('./track/EmpyrealTrackModule')).EmpyrealTrackModule,
  [EMPYREAL_SETTLE_ACCOUNTS]: async () =>
    (await import('./track/EmpyrealSettleAccountsModule')).EmpyrealSettleAccountsModule,
};

export const copyKinds: CopyKinds = { [MAP_COPY_TYPE_EMPYREAL]: EmpyrealCopy };

export function start() {
  EmpyrealProxy.instance.init();
  CrossServerProxy.instance.init();
}

/**
 * Drops the old cross-server connection, then opens a new one if the user data says that he is in
 * a cross event.
 */
export const enter = () => CrossServerProxy.instance.followLogin();

/**
 * Evaluated at each call, so text and choice follow the layer he is on at that time. A missing or
 * non-numeric `rebirthConsume` costs 0. Off a layer there is no `punishModel`, so the text is
 * empty and `hasNoChoice` is false.
 */
export const reviveRules: Contributions['reviveRules'] = {
  [MAP_COPY_TYPE_EMPYREAL]() {
    const { empyreal } = Global.model;
    return {
      html: empyreal.curReliveInfo,
      cost: Number(empyreal.getConfig('rebirthConsume')) || 0,
      hasNoChoice: empyreal.curMapData?.punishModel === 0,
    };
  },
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
  interface EventData {
    EMPYREAL_UPDATE_RANK: [];
    EMPYREAL_UPDATE_MY_RANK_INFO: [];
  }
}
