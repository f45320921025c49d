import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ChatSender } from './ChatSender';

export const models = { chatSender: ChatSender };

export const windows = {
  [UIEnum.GM_COMMAND]: async () => (await import('./GmCommandModule')).GmCommandModule,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
