import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { GameSettingManager } from './GameSettingManager';
import { SetModel } from './SetModel';

export const models = { settings: SetModel, gameSetting: GameSettingManager };

export const windows = { [UIEnum.SET]: async () => (await import('./SetModule')).SetModule };

/** The timers of a hidden page stand still, and a phone may end it without another word: save before. */
export function start() {
  const save = () => Global.model.gameSetting.saveData();
  addEventListener('pagehide', save);
  document.addEventListener('visibilitychange', save);
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
