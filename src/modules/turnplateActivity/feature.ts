/*
 * Declares what the wheel adds to the program. The types merged into the facade and the tables are
 * derived from the objects exported here, so a new entry in `models` or `tables` is typed without
 * a second edit.
 */
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { turnplateActivityTables } from './tables';
import { TurnplateActivityModel } from './TurnplateActivityModel';
import { TurnplateActivityProxy } from './TurnplateActivityProxy';

export const models = {
  turnplateActivity: TurnplateActivityModel,
  turnplateActivityProxy: TurnplateActivityProxy,
};
export const tables = turnplateActivityTables;
export const pages = {
  // Imported when the page is asked for, so this module doesn't load the mediator at the start.
  TurnplateActivityMediator: async () =>
    (await import('./TurnplateActivityMediator')).TurnplateActivityMediator,
};

/**
 * The proxy has to be on `Global.model` by then.
 */
export const start = () => Global.model.turnplateActivityProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    TURNPLATE_ACTIVITY_UPDATE: [];
    TURNPLATE_ACTIVITY_OPT: [];
  }
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
