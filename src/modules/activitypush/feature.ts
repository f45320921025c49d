/*
 * Maps the window's key to a dynamic import, so calling it loads the module.
 */
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.ACTIVITY_PUSH]: async () => (await import('./ActivityPushModule')).ActivityPushModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
