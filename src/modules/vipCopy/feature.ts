/*
 * Hands the VIP trial to the rest of the program: models, tables, windows, tracker, requirement
 * and dungeon button are exported as values, and `start` attaches the listeners. Models and tables
 * are imported at once, but the classes of windows and trackers are loaded when their functions
 * are called. The `declare module` blocks derive the shared types from these same exports, so a
 * new entry is typed without a second list.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { hintAtPet, shieldButton } from './shieldBreak';
import { vipCopyTables } from './tables';
import { DIAMOND_COPY, VIP_COPY_RESULT, VipCopyTip } from './terms';
import { VipCopyModel } from './VipCopyModel';
import { VipCopyProxy } from './VipCopyProxy';

export const models = { vipCopy: VipCopyModel, vipCopyProxy: VipCopyProxy };
export const tables = vipCopyTables;

export const windows = {
  [DIAMOND_COPY]: async () => (await import('./DiamondCopyModule')).DiamondCopyModule,
  [VIP_COPY_RESULT]: async () => (await import('./VipCopyResultMediator')).VipCopyResultMediator,
  [VipCopyTip]: async () => (await import('./notices')).VipCopyTipMediator,
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_TRIAL,
    load: async () => (await import('./TrialCopyTrackMediator')).TrialCopyTrackMediator,
  },
];

/**
 * The count is turned into a number before comparing, and reaching it exactly is enough: a total
 * of 20 meets "20".
 */
export const requirements: Contributions['requirements'] = {
  checkVipTrialNum: { isMet: (count) => Global.model.vipCopy.getVipTotalLv() >= Number(count) },
};

export const dungeonButtons: Contributions['dungeonButtons'] = [shieldButton];

export function start() {
  VipCopyProxy.instance.init();
  // The arrow drops whatever the event carries. If `hintAtPet` were passed itself, an argument of
  // the event could replace the default of `isShown`.
  MessageManager.on(EventEnum.PET_UPDATE, null, () => hintAtPet());
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    VIP_TRIAL_INFO: [isSwitchTab: boolean];
  }
}
