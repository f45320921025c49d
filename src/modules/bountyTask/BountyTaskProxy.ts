/*
 * Stands between the server and the model of both kinds of tasks. The requests return nothing and
 * change nothing here: the model moves on only when a show message arrives, which a handler writes
 * into it before it sends the event that makes open windows redraw. `init` has to run before the
 * first request, or its answer finds no listener.
 */
import {
  CS728_BountyTaskShowSchema,
  CS729_BountyTaskAcceptSchema,
  CS730_BountyTaskSubmitSchema,
  CS741_RecycleTaskShowSchema,
  CS742_RecycleTaskAcceptSchema,
  CS743_RecycleTaskSubmitSchema,
  type SC728_BountyTaskShow,
  SC728_BountyTaskShowSchema,
  type SC741_RecycleTaskShow,
  SC741_RecycleTaskShowSchema,
} from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { showNotice, hideNotice } from '../../core/notices';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { BOUNTY_NOTICE } from './tables';

/** Takes and hands in bounties and tasks to recycle, and keeps `BountyTaskModel` as the server tells it. */
export class BountyTaskProxy extends Single {
  static get instance(): BountyTaskProxy {
    return single(BountyTaskProxy);
  }

  private _isListening = false;
  private _hasHeard = false;

  init() {
    // A second call would add the listeners again, and each answer would be handled twice.
    if (this._isListening) return;
    this._isListening = true;
    ClientSocket.listen(SC728_BountyTaskShowSchema, this, this.onBountyTask);
    ClientSocket.listen(SC741_RecycleTaskShowSchema, this, this.onRecycleTask);
    MessageManager.on(EventEnum.BOUNTY_TASK_OPT, this, () => Global.model.bountyTask.goTask());
  }

  getBountyTaskInfo() {
    ClientSocket.send(CS728_BountyTaskShowSchema);
  }

  acceptBountyTask(taskId: string) {
    ClientSocket.send(CS729_BountyTaskAcceptSchema, { taskId });
  }

  /**
   * Needs no id, as he holds one bounty at a time.
   */
  submitBountyTask() {
    ClientSocket.send(CS730_BountyTaskSubmitSchema);
  }

  getRecycleTaskInfo() {
    ClientSocket.send(CS741_RecycleTaskShowSchema);
  }

  acceptRecycleTask(taskId: string) {
    ClientSocket.send(CS742_RecycleTaskAcceptSchema, { taskId });
  }

  submitRecycleTask() {
    ClientSocket.send(CS743_RecycleTaskSubmitSchema);
  }

  private onBountyTask({ taskData, count }: SC728_BountyTaskShow) {
    const { bountyTask, guideManager } = Global.model;
    // Must come before the notice and the event, since both go by what the model holds. A bounty
    // that has gone is also noticed in here, by comparison with the one before.
    bountyTask.update(taskData, count);
    // True for a finished bounty too, so the notice stays until that is handed in.
    if (bountyTask.haveBountyTask) showNotice(BOUNTY_NOTICE);
    else hideNotice(BOUNTY_NOTICE);
    MessageManager.event(EventEnum.BOUNTY_TASK);
    // Only the first answer tells the guide: until then the model held no bounty, whether he had
    // one or not.
    if (!this._hasHeard) guideManager.onTaskChange();
    this._hasHeard = true;
  }

  private onRecycleTask({ taskData, count }: SC741_RecycleTaskShow) {
    const { bountyTask } = Global.model;
    bountyTask.updateRecycling(taskData, count);
    MessageManager.event(EventEnum.RECYCLE_TASK);
  }
}
