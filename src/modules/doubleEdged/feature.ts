import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.DOUBLE_EDGED_ACTIVITY]: async () =>
    (await import('./DoubleEdgedActivityModule')).DoubleEdgedActivityModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
