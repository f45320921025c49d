/*
 * Offers the activity's window under its key, loads its module only when the window is asked for,
 * and adds the key to the typed windows.
 */
import type { WindowsOf } from '../../ui/UIEnum';
import { Long_Zhuang_Activity } from './terms';

export const windows = {
  [Long_Zhuang_Activity]: async () => (await import('./LongZhuangActivityModule')).LongZhuangActivityModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
