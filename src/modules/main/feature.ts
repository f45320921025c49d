import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { storage } from '../../kit/host/Storage';
import { DisplayFlag, type MainPart } from '../../ui/main/MainPart';
import { NoticeAction } from '../../ui/main/noticeButtons';
import { Turns } from '../../ui/Turns';
import { GameMainMediator } from './GameMainMediator';
import { MainMenuModel, MENU_UNFOLDED } from './MainMenuModel';
import { mainTables } from './tables';

export const models = { mainMenu: MainMenuModel };
export const tables = mainTables;

/** One download for all. */
const frame = () => import('./frame');

export const mainParts: MainPart[] = [
  { load: async () => (await frame()).MainRockerPhoneMediator },
  { load: async () => (await frame()).MainPlayerPhoneMediator, flag: DisplayFlag.PLAYER },
  {
    load: async () => (await frame()).MainMapPhoneMediator,
    stepsBack: 'box_buttons',
    flag: DisplayFlag.MAP,
    yieldsToChat: true,
  },
  {
    load: async () => (await frame()).MainMenuMediator,
    stepsBack: true,
    when: () => !Global.model.scene.isInJJC,
    staysInSwitch: true,
    yieldsToChat: true,
  },
  {
    load: async () => (await frame()).MainMiddleMediator,
    stepsBack: true,
    staysInSwitch: true,
    yieldsToChat: true,
  },
  {
    load: async () => (await frame()).MainTrackMediator,
    flag: DisplayFlag.MAP,
    when: () => Global.model.scene.isShowMapTrack,
  },
];

export const noticeActions: Contributions['noticeActions'] = {
  [NoticeAction.WAITING]: () => Turns.showWaiting(),
};

export function start() {
  new GameMainMediator();
  // How another character has left the menu on this device is not his wish.
  MessageManager.on(EventEnum.NEWCOMER_ARRIVED, null, () => storage.remove(MENU_UNFOLDED));
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    SYS_OPEN_CHANGE_MARK: [menuId: number];
  }
}
