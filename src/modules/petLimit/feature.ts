/*
 * Registers the model, window and page of the pet offers, and ties the model to the messages that
 * it reacts to. `start` adds the listeners, and `enter` sends the requests for the two activities.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { timedEvents } from '../../ui/activity/claims';
import { MainId } from '../../ui/activity/terms';
import { UIBase } from '../../ui/UIBase';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { PetLimitModel } from './PetLimitModel';
import { PET_LIMIT } from './terms';

export const models = { petLimit: PetLimitModel };

/**
 * The import runs only when the window is asked for, so its code isn't loaded with this one.
 */
export const windows = {
  [PET_LIMIT]: async () => (await import('./PetLimitModule')).PetLimitModule,
};

export const pages = {
  PetLimitBuyMediator: async () => (await import('./PetLimitBuyMediator')).PetLimitBuyMediator,
};

export function start() {
  const { petLimit } = Global.model;
  MessageManager.on(EventEnum.ACTIVITY_INFO, petLimit, petLimit.delayCheckPetLimitHongdian);
  // Each time the activity window shows, the tab of the elves' gift is switched on or off anew, so
  // it goes once the gift is bought.
  MessageManager.on(UIBase.SHOW, petLimit, ({ name }: UIBase) => {
    if (name === UIEnum.OPEN_ACTIVITY) petLimit.showGeniusTab();
  });
}

/** Red dots of the main screen follow these two. */
export function enter() {
  for (const id of [MainId.PET_LEASE, MainId.GENIUS_LEASE]) timedEvents().activityRqst(id);
}

/**
 * Derives the types from the objects above, so a new entry there is typed on `Global.model`
 * without further work.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
