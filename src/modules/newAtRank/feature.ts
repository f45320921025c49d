/*
 * Registers the ranking model and its window, whose code is imported on first use, and adds both
 * to the shared types so that they can be reached by name.
 */
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { NewAtRankModel } from './NewAtRankModel';
import { NEW_AT_RANK } from './terms';

export const models = { newAtRank: NewAtRankModel };

export const windows = {
  [NEW_AT_RANK]: async () => (await import('./NewAtRankModule')).NewAtRankModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
