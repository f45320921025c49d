import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.HefuActivity]: async () => (await import('./HefuActivityModule')).HefuActivityModule,
  [UIEnum.HefuSports]: async () => (await import('./HefuSportsModule')).HefuSportsModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
