/*
 * Registers the rest window under its own key, with its code imported only when asked for.
 */
import type { WindowsOf } from '../../ui/UIEnum';

/** Its window. */
const GAMEREST = 'GameMain_rest';

export const windows = {
  [GAMEREST]: async () => (await import('./GameRestMediator')).GameRestMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
