/*
 * Ties the bounties into the rest of the game: its model, windows, table rows, daily count, notice
 * button and guide goal are exported for others to pick up. `start` attaches the listeners and
 * `enter` asks for both kinds of tasks, so `start` has to come first. The model and the proxy are
 * loaded along with these exports, the windows only on demand.
 */
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { NoticeAction } from '../../ui/main/noticeButtons';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { BountyTaskModel } from './BountyTaskModel';
import { BountyTaskProxy } from './BountyTaskProxy';
import { BOUNTY_TASK_TYPE, BountyTaskTrackTip } from './terms';

export { linkedWindows } from './linkedWindows';

export const models = { bountyTask: BountyTaskModel };

/**
 * Each import waits until its function is called. A static import of a window here would undo
 * that.
 */
export const windows = {
  [UIEnum.BOUNTY_TASK]: async () => (await import('./BountyTaskModule')).BountyTaskModule,
  [BountyTaskTrackTip]: async () => (await import('./BountyTaskTrackTip')).BountyTaskTrackTip,
};

export const taskRows: Contributions['taskRows'] = {
  [GameEnum.TASK_TYPE_BOUNTY]: (id) => Global.model.bountyTask.getTaskRow(id),
};

/**
 * Sets the number alone and sends no event, so an open window doesn't redraw for it.
 */
export const dailyCounts: Contributions['dailyCounts'] = {
  [BOUNTY_TASK_TYPE]: (count) => (Global.model.bountyTask.bountyTaskCount = count),
};

export const start = () => BountyTaskProxy.instance.init();

/**
 * Until the answers come, the model holds no tasks and counts of 0.
 */
export function enter() {
  BountyTaskProxy.instance.getBountyTaskInfo();
  BountyTaskProxy.instance.getRecycleTaskInfo();
}

export const noticeActions: Contributions['noticeActions'] = {
  [NoticeAction.BOUNTY]: () => Global.model.bountyTask.openFromNotice(),
};

export const guideGoals: Contributions['guideGoals'] = {
  // True while the status differs, and so also while he holds no bounty at all, unless `status`
  // itself is undefined.
  bounty: (status) => Global.model.bountyTask.curBountyTask?.status !== status,
};

/**
 * Types only: they let `Global.model.bountyTask` and the windows above be known elsewhere, and
 * follow `models` and `windows` by themselves.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /**
     * Carries no data: who listens reads the model, which is up to date by then.
     */
    RECYCLE_TASK: [];
  }
}
