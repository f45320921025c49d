import { UIEnum } from '../../ui/UIEnum';

export const windows = { [UIEnum.NewTehui]: async () => (await import('./NewTehuiModule')).NewTehuiModule };

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
