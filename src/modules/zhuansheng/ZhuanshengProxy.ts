/*
 * Sends the requests of a rebirth run and writes the server's state into the shared models, then
 * raises events on which the views read those models again. `init` registers both handlers, so it
 * has to run before the first request is answered.
 */
import { CS760_SubmitGoldTaskSchema } from '#proto/task';
import {
  CS210_ZhuanShengInfoSchema,
  CS212_ZhuanShengSchema,
  CS213_ZhuanShengReceiveSchema,
  CS215_ZhuanShengOpenStepSchema,
  CS216_ZhuanShengSubmitTaskSchema,
  type SC210_ZhuanShengInfo,
  SC210_ZhuanShengInfoSchema,
  SC212_ZhuanShengSchema,
} from '#proto/zhuansheng';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { RebirthStep } from './tables';
import { ZHUAN_SHENG_RESULT } from './terms';

/** But for the rebirth itself, every request is answered by the whole state of the run. */
export class ZhuanshengProxy extends Single {
  static get instance(): ZhuanshengProxy {
    return single(ZhuanshengProxy);
  }

  init() {
    ClientSocket.listen(SC210_ZhuanShengInfoSchema, this, this.onInfo);
    ClientSocket.listen(SC212_ZhuanShengSchema, this, this.onReborn);
  }

  send210_ZhuanShengInfo() {
    // Reset before the request goes out: an answer with step 1 then differs from -1 and raises
    // `ZHUAN_SHENG_STEP`, even if the step was 1 before.
    Global.model.zhuansheng.zhuanshengStep = RebirthStep.UNKNOWN;
    ClientSocket.send(CS210_ZhuanShengInfoSchema);
  }

  send212_ZhuanSheng() {
    ClientSocket.send(CS212_ZhuanShengSchema);
  }

  /** Takes the stage's reward. */
  send213_ZhuanShengReceive() {
    ClientSocket.send(CS213_ZhuanShengReceiveSchema);
  }

  send215_ZhuanShengOpenStep(step: number) {
    ClientSocket.send(CS215_ZhuanShengOpenStepSchema, { step });
  }

  send216_ZhuanShengSubmitTask(taskId: number) {
    ClientSocket.send(CS216_ZhuanShengSubmitTaskSchema, { taskId });
  }

  send760_SubmitGoldTask(taskId: number, gold: number) {
    ClientSocket.send(CS760_SubmitGoldTaskSchema, { taskId, gold });
  }

  /**
   * Both events come after the last write, since they carry no data and listeners read the model.
   * An answer that repeats the step raises `ZHUAN_SHENG_INFO` alone, which refreshes a page
   * without reopening it.
   */
  private onInfo(info: SC210_ZhuanShengInfo) {
    const { user, zhuansheng: model } = Global.model;
    user.userData!.zhuanshengLv = info.zhuanshengLv;
    model.zhuanshengTaskStep = info.taskStage;
    model.zhuanshengTaskStepPoint = info.progress;
    model.zhuanshengTaskStepStatus = info.status;
    // Pairs become a lookup by task id, `{ key: 7, value: 2 }` giving `{ 7: 2 }`. It is replaced
    // whole, so no older count stays.
    model.zhuanshengTaskRound = Object.fromEntries(info.taskRoundList.map(({ key, value }) => [key, value]));
    model.setTasks(info.taskList);
    if (info.step !== model.zhuanshengStep) {
      model.zhuanshengStep = info.step;
      MessageManager.event(EventEnum.ZHUAN_SHENG_STEP);
    }
    MessageManager.event(EventEnum.ZHUAN_SHENG_INFO);
  }

  /**
   * Leaves the model as it is; the rebirth count is written in `onInfo`.
   */
  private onReborn() {
    UIManager.show(ZHUAN_SHENG_RESULT);
    MessageManager.event(EventEnum.ZHUAN_SHENG);
  }
}
