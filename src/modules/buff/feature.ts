import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { BuffDisplayModel } from './BuffDisplayModel';

export const models = { buffDisplay: BuffDisplayModel };

export const windows = {
  [UIEnum.BUFF]: async () => (await import('./BuffModule')).BuffModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
