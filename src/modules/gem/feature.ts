/*
 * Joins the gem module to the rest of the program: its model, tables, page, start-up step and the
 * types that go with them. The declarations at the end add those types to shared interfaces and do
 * nothing at run time.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { readItems } from '../../core/helpers/goods';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { GemModel } from './GemModel';
import { GemProxy } from './GemProxy';
import { gemTables } from './tables';

export const models = { gem: GemModel };
export const tables = gemTables;

/**
 * The page's code is loaded only when this function is called.
 */
export const pages = { GemMediator: async () => (await import('./GemMediator')).GemMediator };

export const equivalents: Contributions['equivalents'] = {
  // One entry for each cost of the recipe, or undefined for an item that has none.
  gem: (id) => Global.model.tabBase.gemMixData[id]?.consumPar.map(([part, count]) => readItems(part, count)),
};

export const start = () => GemProxy.ins.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GEM_INFO: [];
  }
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
