/*
 * Joins the target features to the program: their model, tables, windows and the start of their
 * proxy. The declarations at the end add the same entries to the shared types, so that they follow
 * from the objects exported here.
 */
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { targetTables } from './tables';
import { TargetSystemModel } from './TargetSystemModel';
import { TargetSystemProxy } from './TargetSystemProxy';
import { TARGET_SYSTEM } from './terms';

export const models = { targetSystem: TargetSystemModel };
export const tables = targetTables;

/**
 * Each window's code is imported when its function is called, not with this module.
 */
export const windows = {
  [TARGET_SYSTEM]: async () => (await import('./TargetSystemModule')).TargetSystemModule,
  [UIEnum.TARGET]: async () => (await import('./TargetModule')).TargetModule,
};

export const start = () => TargetSystemProxy.instance.init();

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
     * The event carries no data; listeners read the model instead.
     */
    TARGET_SYSTEM_INFO: [];
  }
}
