/*
 * Carries the requests of the target system to the server and its answer into the model. `init`
 * must have run before an answer can be heard. Requests return nothing: the result arrives in
 * `onInfo`, which stores it and then tells the windows.
 */
import {
  CS780_TargetSystemShowSchema,
  CS781_TargetSystemRewardSchema,
  type SC780_TargetSystemShow,
  SC780_TargetSystemShowSchema,
} from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** Claims targets, and keeps `TargetSystemModel` as the server tells it. */
export class TargetSystemProxy extends Single {
  static get instance(): TargetSystemProxy {
    return single(TargetSystemProxy);
  }

  init() {
    ClientSocket.listen(SC780_TargetSystemShowSchema, this, this.onInfo);
  }

  getInfo() {
    ClientSocket.send(CS780_TargetSystemShowSchema);
  }

  claim(taskId: number) {
    ClientSocket.send(CS781_TargetSystemRewardSchema, { taskId });
  }

  private onInfo({ taskList }: SC780_TargetSystemShow) {
    // The whole map is replaced, so a task absent from the answer falls back to `NONE`. It must be
    // stored before the event, whose listeners read the model at once.
    Global.model.targetSystem.states = new Map(taskList.map((task) => [task.id, task]));
    MessageManager.event(EventEnum.TARGET_SYSTEM_INFO);
  }
}
