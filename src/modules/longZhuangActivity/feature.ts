import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.Long_Zhuang_Activity]: async () =>
    (await import('./LongZhuangActivityModule')).LongZhuangActivityModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
