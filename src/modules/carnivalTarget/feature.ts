/*
 * Offers the carnival's model and window to the core and adds their types to the shared
 * interfaces.
 */
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { CarnivalTargetModel } from './CarnivalTargetModel';
import { CARNIVAL_TARGET } from './terms';

export const models = { carnivalTarget: CarnivalTargetModel };

export const windows = {
  // The window's code is imported only when this function is called, unlike the model's.
  [CARNIVAL_TARGET]: async () => (await import('./CarnivalTargetModule')).CarnivalTargetModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
