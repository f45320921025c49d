import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { BuffDisplayModel } from './BuffDisplayModel';
import { buffTables } from './tables';

export const models = { buffDisplay: BuffDisplayModel };
export const tables = buffTables;

export const windows = {
  [UIEnum.BUFF]: async () => (await import('./BuffModule')).BuffModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
