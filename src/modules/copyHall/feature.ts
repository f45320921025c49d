/*
 * Registers the window for entering dungeons; its code is imported on demand.
 */
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.COPY_HALL]: async () => (await import('./CopyHallModule')).CopyHallModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
