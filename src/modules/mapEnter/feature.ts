import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.MAP_ENTER_LGF]: async () => (await import('./MapEnterLgfMediator')).MapEnterLgfMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
