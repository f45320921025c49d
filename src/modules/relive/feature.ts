import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.RELIVE]: async () => (await import('./ReliveModule')).ReliveModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Opens the revive window. */
    SHOW_RELIVE: [];
  }
}
