import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export const windows = {
  [UIEnum.RELIVE]: async () => (await import('./ReliveModule')).ReliveModule,
};

/** A dungeon, a teleport or the revival has taken the player away from where he died. */
export function start() {
  for (const event of [EventEnum.SWITCH_MAP, EventEnum.LEAD_RELIVE])
    MessageManager.on(event, null, () => UIManager.hide(UIEnum.RELIVE));
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
