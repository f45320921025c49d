/*
 * Joins the guides to the rest of the game: it hands over the two models and the tables, and
 * `start` passes what windows and tasks announce on to the manager. The manager puts off its look
 * at opened windows and course tasks by a moment, while a hidden window is dealt with at once.
 * `start` takes the manager from `Global.model`, so the models have to exist before it runs.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIBase } from '../../ui/UIBase';
import { GuideManager } from './GuideManager';
import { GuideModel } from './GuideModel';
import { guideTables } from './tables';
import { onChangeTask } from './taskGuide';

export const models = { guide: GuideModel, guideManager: GuideManager };
export const tables = guideTables;

/** Systems open before the guide looks at them. */
export const after = ['systemOpen'];

export function start() {
  const { guideManager } = Global.model;
  MessageManager.on(EventEnum.SHOW_MDR, guideManager, guideManager.onShowMdr);
  MessageManager.on(EventEnum.HIDE_MDR, guideManager, guideManager.onHideMdr);
  // The event carries the page itself, so its name is taken out here; a page without one goes no
  // further.
  MessageManager.on(UIBase.SHOW, guideManager, ({ name }: UIBase) => name && guideManager.onShowMdr(name));
  MessageManager.on(UIBase.HIDE, guideManager, ({ name }: UIBase) => name && guideManager.onHideMdr(name));
  MessageManager.on(EventEnum.CHANGE_TASK, null, onChangeTask);
  // The tasks of courses have guides, too.
  for (const event of [EventEnum.COURSE_INFO, EventEnum.COURSE_REWARD]) {
    MessageManager.on(event, guideManager, guideManager.onTaskChange);
  }
}

export const enter = onChangeTask;

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Ends a step of the guide. */
    GUIDE_HIDE: [guideId: number, showNext: boolean];
  }
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
