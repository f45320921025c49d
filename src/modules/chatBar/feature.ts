/*
 * Hooks the chat bar into the program: its model, its tables, its part of the main screen, and
 * what runs at the start.
 */
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { MainPart } from '../../ui/main/MainPart';
import { NoticeButtonManager } from './notices/NoticeButtonManager';
import { chatBarTables } from './tables';

export const models = { noticeButtons: NoticeButtonManager };
export const tables = chatBarTables;

export const mainParts: MainPart[] = [
  {
    // The import within the function puts off loading the view's code until the part is asked for.
    load: async () => (await import('./MainChatPhoneMediator')).MainChatPhoneMediator,
    stepsBack: 'box_aside',
    yieldsToChat: true,
  },
];

/**
 * From here on requests for buttons are kept until the row takes them over.
 */
export const start = () => Global.model.noticeButtons.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
