import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { debugWords } from './debugWords';

export const chatWords = debugWords;

export const windows = {
  [UIEnum.GM_COMMAND]: async () => (await import('./GmCommandModule')).GmCommandModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
