import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = { [UIEnum.Talk]: async () => (await import('./TalkModule')).TalkModule };

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
