import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Browser } from '../../kit/host/Browser';
import { BagWatch } from './BagWatch';
import { onUpDateElves, UpdateChargeBtnState } from './buttons';
import { upDateAutoUseItem, watchHealth } from './health';
import { onUpDateDropSet, watchFrameRate, watchSettings } from './settings';
import { onChangeTask } from './taskGuide';

/** Recycling sets its filter first, and systems open before the guide looks at them. */
export const after = ['recycle', 'systemOpen'];

export function start() {
  watchHealth();
  watchSettings();
  new BagWatch();
  MessageManager.on(EventEnum.PET_ELVES_UPDATE_STATE, null, onUpDateElves);
  MessageManager.on(EventEnum.ACTIVITY_INFO, null, UpdateChargeBtnState);
  MessageManager.on(EventEnum.ACTIVITY_REWARDSTATE, null, UpdateChargeBtnState);
  for (const event of [EventEnum.CHANGE_TASK, EventEnum.COURSE_INFO, EventEnum.COURSE_REWARD]) {
    MessageManager.on(event, null, onChangeTask);
  }
}

export function enter() {
  upDateAutoUseItem();
  onUpDateDropSet();
  onChangeTask();
  if (Global.model.systemPrem.checkSysOpen(GameEnum.ID_ELVES)) onUpDateElves();
  if (Browser.onMobile) watchFrameRate();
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
