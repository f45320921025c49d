import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

export const windows = {
  [UIEnum.FightBackAlert]: async () => (await import('./FightBackAlertMediator')).FightBackAlertMediator,
};

export function start() {
  MessageManager.on(EventEnum.CHANGE_HURT_ME_ID, null, () => {
    const { scene } = Global.model;
    if (scene.hurtMeID && !UIManager.isShow(UIEnum.FightBackAlert)) UIManager.show(UIEnum.FightBackAlert);
  });
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
