/*
 * Maps window names to functions that load their modules on demand, and adds the same names to the
 * shared window type.
 */
import type { WindowsOf } from '../../ui/UIEnum';
import { HefuActivity, HefuSports } from './terms';

export const windows = {
  [HefuActivity]: async () => (await import('./HefuActivityModule')).HefuActivityModule,
  [HefuSports]: async () => (await import('./HefuSportsModule')).HefuSportsModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
