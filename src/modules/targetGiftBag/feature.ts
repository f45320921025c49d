/*
 * Joins the gift packs to the rest of the client through their models, window, menu button and
 * events. Starting sets up the socket listeners and lets the model compare its rest at every
 * UPDATE_STAGE_DISPLAY. Entering sets the menu button from what is known and then asks for the
 * packs, so start has to come first.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { MenuButtonKind } from '../../ui/main/MenuButtonKind';
import { TargetGiftBagModel } from './TargetGiftBagModel';
import { TargetGiftBagProxy } from './TargetGiftBagProxy';
import { TargetGiftBag } from './terms';

export const models = { targetGiftBag: TargetGiftBagModel, targetGiftBagProxy: TargetGiftBagProxy };

export const windows = {
  [TargetGiftBag]: async () => (await import('./TargetGiftBagModule')).TargetGiftBagModule,
};

export const menuButtons: Record<string, MenuButtonKind> = {
  [TargetGiftBag]: {
    // Reading this can sort the list anew, when its first pack is over; undefined means that none
    // is on sale.
    endTime: () => Global.model.targetGiftBag.nextEnd,
    isPaused: () => Global.model.targetGiftBag.isRest,
  },
};

export function start() {
  const { targetGiftBag, targetGiftBagProxy } = Global.model;
  targetGiftBagProxy.init();
  MessageManager.on(EventEnum.UPDATE_STAGE_DISPLAY, targetGiftBag, targetGiftBag.followRest);
}

export function enter() {
  Global.model.targetGiftBag.checkTargetGifgBagOpen();
  Global.model.targetGiftBagProxy.sendGetTargetGiftBagInfo();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GetTargetGiftBagInfo: [];
    DrawTargetGiftBagReward: [];
    TargetGiftBagNotice: [];
  }
}
