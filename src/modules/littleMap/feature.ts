/*
 * Ties the window's id to a loader that imports its module when called.
 */
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.LITTLE_MAP]: async () => (await import('./LittleMapModule')).LittleMapModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
