/*
 * Registers the magic box with the game: its model and proxy, its table and its window. The
 * declarations at the end merge the types of these into the shared interfaces, so that
 * `Global.model.magicBox` and the two events are typed.
 */
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { MagicBoxModel } from './MagicBoxModel';
import { MagicBoxProxy } from './MagicBoxProxy';
import { magicboxTables } from './tables';
import { MAGIC_BOX } from './terms';

export const models = { magicBox: MagicBoxModel, magicBoxProxy: MagicBoxProxy };
export const tables = magicboxTables;
/**
 * Imported only when called, so the window's code stays out of the first load.
 */
export const windows = { [MAGIC_BOX]: async () => (await import('./MagicBoxModule')).MagicBoxModule };

export const start = () => MagicBoxProxy.instance.init();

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
    MAGICBOX_UPDATE_LIST: [];
    MAGICBOX_UPDATE_START: [];
  }
}
