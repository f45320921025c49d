import type { Instances } from '../../core/ModelFacade';
import type { MainPart } from '../../ui/main/MainPart';
import { GameMainMediator } from './GameMainMediator';
import { MainMenuModel } from './MainMenuModel';

export const models = { mainMenu: MainMenuModel };

export const mainParts: MainPart[] = [
  { load: async () => (await import('./rocker/MainRockerPhoneMediator')).MainRockerPhoneMediator },
];

export const start = () => new GameMainMediator();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    SYS_OPEN_CHANGE_ICON: [menuId: number];
    SYS_OPEN_CHANGE_MARK: [menuId: number];
    CHANGE_SYS_BTN_STATE: [menuId: number, isShow: boolean];
    ACTIVITY_PRE_ICON_SHOW: [activityIds: string[]];
  }
}
