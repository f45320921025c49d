/*
 * Registers the player menu as a window whose code loads when first asked for.
 */
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.CHECK_PLAYER]: async () => (await import('./CheckPlayerMediator')).CheckPlayerMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
