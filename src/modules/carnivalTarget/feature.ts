import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { CarnivalTargetModel } from './CarnivalTargetModel';

export const models = { carnivalTarget: CarnivalTargetModel };

export const windows = {
  [UIEnum.CARNIVAL_TARGET]: async () => (await import('./CarnivalTargetModule')).CarnivalTargetModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
