import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FightBackAlert } from './terms';

export const windows = {
  [FightBackAlert]: async () => (await import('./FightBackAlertMediator')).FightBackAlertMediator,
};

export function start() {
  MessageManager.on(EventEnum.CHANGE_HURT_ME_ID, null, () => {
    const { scene } = Global.model;
    if (scene.hurtMeID && !UIManager.isShow(FightBackAlert)) UIManager.show(FightBackAlert);
  });
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
