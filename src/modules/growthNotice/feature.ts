/*
 * Ties the notices of growth to the program's events: levels, properties and power each call their
 * own method of the one GrowthNotices, and any UIBase.SHOW calls giveWay. load needs the user's
 * data to be there, and makes the present power the base of the first change: from 5000, a rise to
 * 5100 tells +100.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { UIBase } from '../../ui/UIBase';
import { GrowthNotices } from './GrowthNotices';

export const models = { growthNotices: GrowthNotices };

export function start() {
  const { growthNotices: notices } = Global.model;
  MessageManager.on(EventEnum.LEVELS_GAINED, notices, notices.showLevels);
  MessageManager.on(EventEnum.PROPERTIES_RAISED, notices, notices.showAttributes);
  MessageManager.on(EventEnum.POWER_CHANGED, notices, notices.showPower);
  MessageManager.on(UIBase.SHOW, notices, notices.giveWay);
}

/** The power that he logs in with is no gain. */
export function load() {
  const { growthNotices, user } = Global.model;
  growthNotices.prePower = user.userData!.power;
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
