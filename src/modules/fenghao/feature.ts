import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FenghaoModel } from './FenghaoModel';

export const models = { fenghao: FenghaoModel };
export const windows = {
  [UIEnum.FenghaoEnter]: async () => (await import('./FenghaoEnterModule')).FenghaoEnterModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
