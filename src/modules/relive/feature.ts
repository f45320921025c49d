import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export const windows = {
  [UIEnum.RELIVE]: async () => (await import('./ReliveModule')).ReliveModule,
};

export function start() {
  MessageManager.on(EventEnum.MAIN_CHAR_DIED, null, () => {
    const { currentMap, curCopy } = Global.model.scene;
    if (currentMap?.copyType !== GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO)
      UIManager.show(curCopy?.reviveWindow ?? UIEnum.RELIVE);
  });
  // A dungeon, a teleport or the revival has taken the player away from where he died.
  for (const event of [EventEnum.SWITCH_MAP, EventEnum.LEAD_RELIVE])
    MessageManager.on(event, null, () => UIManager.hide(UIEnum.RELIVE));
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
