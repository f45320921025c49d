import { EventEnum } from './EventEnum';
import { MessageManager } from './MessageManager';

declare module './EventEnum' {
  interface EventData {
    /** A notice button is asked for, or taken away. */
    NOTICE_BUTTON_CHANGE: [isShown: boolean, kind: number];
  }
}

// The buttons above the chat bar, which wait until the player has time. By the kinds of `GameEnum`; what a press does
// and how long one stays is told by the feature's door.

export const showNotice = (kind: number) => MessageManager.event(EventEnum.NOTICE_BUTTON_CHANGE, true, kind);
export const hideNotice = (kind: number) => MessageManager.event(EventEnum.NOTICE_BUTTON_CHANGE, false, kind);
