/*
 * Connects the upkeep helpers to events and frames in two steps. `start` registers listeners,
 * which act only on later changes. `enter` therefore works out the present state once, and starts
 * the loops that run in each frame; it reads the player's settings and life, so these have to be
 * there by then.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Browser } from '../../kit/host/Browser';
import { timer } from '../../kit/time/Timer';
import { timedEvents } from '../../ui/activity/claims';
import { MainId } from '../../ui/activity/terms';
import { AutoUseItem } from './AutoUseItem';
import { BagWatch } from './BagWatch';
import { onUpDateElves, UpdateChargeBtnState } from './buttons';
import { upDateAutoUseItem, watchHealth } from './health';
import { onUpDateDropSet, watchFrameRate, watchSettings } from './settings';

/** It sets its filter first. */
export const after = ['recycle'];

export function start() {
  watchHealth();
  watchSettings();
  // Its constructor registers the listeners, so no variable is needed.
  new BagWatch();
  MessageManager.on(EventEnum.PET_ELVES_UPDATE_STATE, null, onUpDateElves);
  MessageManager.on(EventEnum.ACTIVITY_INFO, null, UpdateChargeBtnState);
  MessageManager.on(EventEnum.ACTIVITY_REWARDSTATE, null, UpdateChargeBtnState);
}

export function enter() {
  timer.frameLoop(1, AutoUseItem.instance, AutoUseItem.instance.run);
  // Without this the flags stay false until life, map or a setting changes.
  upDateAutoUseItem();
  onUpDateDropSet();
  if (Global.model.systemPrem.checkSysOpen(GameEnum.ID_ELVES)) onUpDateElves();
  if (Browser.onMobile) watchFrameRate();
  timedEvents().activityRqst(MainId.FIRST_TOP_UP);
}

declare module '../../core/EventEnum' {
  interface EventData {
    /** Grades of the frame rate, from the best. */
    FPS_GREAT: [];
    FPS_GOOD: [];
    FPS_BAD: [];
    FPS_POOR: [];
  }
}
