/*
 * Registers this feature's model and window, and derives the additions to `ModelFacade` and
 * `Windows` from the same two objects, so that a new entry there is typed without further edits.
 */
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { FenghaoModel } from './FenghaoModel';
import { FenghaoEnter } from './terms';

export const models = { fenghao: FenghaoModel };
export const windows = {
  [FenghaoEnter]: async () => (await import('./FenghaoEnterModule')).FenghaoEnterModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
