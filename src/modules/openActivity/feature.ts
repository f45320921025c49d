import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { MainId } from '../../ui/activity/terms';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { OpenActivityModel } from './OpenActivityModel';
import { OpenActivityProxy } from './OpenActivityProxy';
import { openActivityTables } from './tables';

export const models = { openActivity: OpenActivityModel, openActivityProxy: OpenActivityProxy };
export const tables = openActivityTables;

export const windows = {
  [UIEnum.OPEN_ACTIVITY]: async () => (await import('./OpenActivityModule')).OpenActivityModule,
};

export const pages = {
  PetLimitBuyMediator: async () => (await import('../petLimit/PetLimitBuyMediator')).PetLimitBuyMediator,
  DiscountGiftMediator: async () => (await import('../newTehui/DiscountGiftMediator')).DiscountGiftMediator,
  MeiritehuiMediator: async () => (await import('../newAtRank/MeiritehuiMediator')).MeiritehuiMediator,
  ShobakActiveMediator: async () => (await import('../newAtRank/ShobakActiveMediator')).ShobakActiveMediator,
};

export const timedEvents: Contributions['timedEvents'] = {
  getMainDataByTabAndView: (...tab) => Global.model.openActivity.getMainDataByTabAndView(...tab),
  checkMainCondition: (row) => Global.model.openActivity.checkMainCondition(row),
  getActivityPanelInfoByMainId: (id) => Global.model.openActivity.getActivityPanelInfoByMainId(id),
  activityRqst: (id) => Global.model.openActivityProxy.activityRqst(id),
  rewardActivity: (...claim) => Global.model.openActivityProxy.rewardActivity(...claim),
  forgetChoice: () => void (Global.model.openActivity.curSubType = -1),
};

export function start() {
  const { openActivity, openActivityProxy } = Global.model;
  openActivityProxy.init();
  MessageManager.on(EventEnum.ACTIVITY_INFO, openActivity, openActivity.delayCheckPetLimitHongdian);
}

/** Buttons and red dots of the main screen follow these three. */
export function enter() {
  for (const id of [MainId.FIRST_TOP_UP, MainId.PET_LEASE, MainId.GENIUS_LEASE])
    Global.model.openActivityProxy.activityRqst(id);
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
