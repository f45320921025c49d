import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { GrowthNotices } from './GrowthNotices';

export function start() {
  const notices = new GrowthNotices();
  MessageManager.on(EventEnum.LEVELS_GAINED, notices, notices.showLevels);
  MessageManager.on(EventEnum.PROPERTIES_RAISED, notices, notices.showAttributes);
  MessageManager.on(EventEnum.POWER_CHANGED, notices, notices.showPower);
}

/** The power that he logs in with is no gain. */
export function load() {
  const { user } = Global.model;
  user.prePower = user.userData!.power;
}
