import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { mapEnterTables } from './tables';

export const tables = mapEnterTables;

export const windows = {
  [UIEnum.MAP_ENTER_LGF]: async () => (await import('./MapEnterLgfMediator')).MapEnterLgfMediator,
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
