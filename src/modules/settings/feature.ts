import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { GameSettingManager } from './GameSettingManager';
import { SetModel } from './SetModel';

export const models = { settings: SetModel, gameSetting: GameSettingManager };

export const windows = { [UIEnum.SET]: async () => (await import('./SetModule')).SetModule };

/** The timers of a hidden page stand still, and a phone may end it without another word: save before. */
export function start() {
  const { gameSetting } = Global.model;
  addEventListener('pagehide', () => gameSetting.leave());
  document.addEventListener('visibilitychange', () =>
    document.hidden ? gameSetting.leave() : gameSetting.comeBack(),
  );
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
