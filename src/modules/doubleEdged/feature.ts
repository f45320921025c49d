/*
 * Registers the activity's window under its name. The module is imported only when the loader is
 * called.
 */
import type { WindowsOf } from '../../ui/UIEnum';
import { DOUBLE_EDGED_ACTIVITY } from './terms';

export const windows = {
  [DOUBLE_EDGED_ACTIVITY]: async () =>
    (await import('./DoubleEdgedActivityModule')).DoubleEdgedActivityModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
