import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** The window of `TOLD_FROM_AFAR`. */
const FAR_WORDS = 'Talk_far';

export const windows = {
  [UIEnum.Talk]: async () => (await import('./TalkModule')).TalkModule,
  [FAR_WORDS]: async () => (await import('./FarWords')).FarWords,
};

export function start() {
  MessageManager.on(EventEnum.TOLD_FROM_AFAR, windows, (npcId: string, words: string) =>
    UIManager.show(FAR_WORDS, [npcId, words]),
  );
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Somebody speaks to him: once a second. */
    MAIN_CHAR_LISTENS: [];
    /** Somebody has a word for him, and may be far away. */
    TOLD_FROM_AFAR: [npcId: string, words: string];
  }
}
