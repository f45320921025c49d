/*
 * Sends the trial requests and takes in the server's task message. `init` has to run before the
 * first request so that the reply finds its listener. Each reply replaces the points and all task
 * states in the model, then sets the VIP level, and only then tells the views, which read from the
 * models.
 */
import {
  CS751_LilianTaskShowSchema,
  CS752_LilianTaskRewardSchema,
  type SC751_LilianTaskShow,
  SC751_LilianTaskShowSchema,
} from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { ID_LIlian, LilianTip } from './terms';

/** Claims trial tasks, and keeps `LilianModel` and the VIP level as the server tells them. */
export class LilianProxy extends Single {
  static get instance(): LilianProxy {
    return single(LilianProxy);
  }

  /** The VIP level of the last reply: other messages may tell the player's sooner. */
  private _lastLv = Infinity;

  init() {
    ClientSocket.listen(SC751_LilianTaskShowSchema, this, this.onInfo);
    MessageManager.on(EventEnum.SYS_OPENED, this, (id) => id === ID_LIlian && this.LilianTaskShowRqst());
  }

  LilianTaskShowRqst() {
    if (Global.model.systemPrem.checkSysOpen(ID_LIlian)) ClientSocket.send(CS751_LilianTaskShowSchema);
  }

  claim(taskId: string) {
    ClientSocket.send(CS752_LilianTaskRewardSchema, { taskId });
  }

  private onInfo({ vipLv, vipExp, taskList }: SC751_LilianTaskShow) {
    const { lilian, vipProxy } = Global.model;
    // Compared before the old values are overwritten. From level 3 with 200 points, a reply of
    // level 4 and 260 shows the tip. The first reply never does, since no level exceeds
    // `Infinity`, nor does a level that rises without points.
    const isEarned = vipLv > this._lastLv && vipExp > lilian.vipExp;
    this._lastLv = vipLv;
    lilian.vipExp = vipExp;
    lilian.states = new Map(taskList.map((task) => [task.id, task]));
    vipProxy.setLevel(vipLv);
    MessageManager.event(EventEnum.LILIAN_TASK_INFO);
    if (isEarned) UIManager.show(LilianTip);
  }
}
