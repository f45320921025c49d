import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { upPlatformData } from './platformButtons';
import { PlatformProxy } from './PlatformProxy';
import { platformTables } from './tables';
import { MICRO_CLIENT, ZEMLO_QUN } from './terms';

export const models = { platformProxy: PlatformProxy };
export const tables = platformTables;

export const windows = {
  [MICRO_CLIENT]: async () => (await import('./MicroClientModule')).MicroClientModule,
  [ZEMLO_QUN]: async () => (await import('./ZemloqunModule')).ZemloqunModule,
};

export const prepare = () => Global.model.tabBase.initPlatFormActIds();
export const start = () => Global.model.platformProxy.init();
export function enter() {
  upPlatformData();
  Global.model.platformProxy.updateButtons();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** The server has answered for a platform's gift. */
    PLATFORM_INFO: [];
    /** The page has downloaded the desktop client. */
    PLATFORM_UPDATE_LIST: [];
  }
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
