import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = { [UIEnum.Talk]: async () => (await import('./TalkModule')).TalkModule };

/** Whom the task leads to speaks as soon as the hero has come. */
export function start() {
  MessageManager.on(EventEnum.CHANGE_TASK, windows, () => {
    const { figures, scene, user } = Global.model;
    const npc = scene.npcVos[user.curTaskVo?.npc ?? ''];
    if (npc) figures.expect(npc.res);
  });
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Somebody speaks to him: once a second. */
    MAIN_CHAR_LISTENS: [];
  }
}
