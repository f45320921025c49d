/*
 * Registers the window under its id and loads its module on first demand.
 */
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.GET_AVATAR]: async () => (await import('./GetAvatarModule')).GetAvatarModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
