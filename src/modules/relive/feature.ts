import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.RELIVE]: async () => (await import('./ReliveModule')).ReliveModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
