import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { MainPart } from '../../ui/main/MainPart';
import { NoticeButtonManager } from './notices/NoticeButtonManager';

export const models = { noticeButtons: NoticeButtonManager };

export const mainParts: MainPart[] = [
  { load: async () => (await import('./MainChatPhoneMediator')).MainChatPhoneMediator, yieldsToChat: true },
];

export function start() {
  const takeTime = () => Global.model.noticeButtons.takeArtefactTime();
  MessageManager.on(EventEnum.SHENQI_INFO, null, takeTime);
  MessageManager.on(EventEnum.SHENQI_ONLINE_REWARD, null, takeTime);
  // The activation of any other leaves the model's time as old as it was.
  MessageManager.on(EventEnum.SHENQI_ACTIVE, null, (startsClock) => startsClock && takeTime());
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    NOTICE_BUTTON_CHANGE: [isShown: boolean, kind: number];
  }
}
