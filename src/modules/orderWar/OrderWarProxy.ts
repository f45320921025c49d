/*
 * Carries the messages of the pass between the server and the model. Each handler writes to
 * `Global.model.orderWar` first and raises its event afterwards, because the listeners take no
 * data from the event and read the model instead. `ORDER_WAR_INFO` stands for level, tracks and
 * purchase, `ORDER_WAR_TASK` for the tasks. The send methods change nothing locally; what they
 * bring about shows only when an answer arrives.
 */
import { ResultTypeEnum } from '#proto/base';
import * as orderwar from '#proto/orderwar';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import type { TaskState } from '../../core/tasks/TaskVo';
import { ClientSocket } from '../../net/ClientSocket';

/** The server tells pass and tasks unasked, at the login and with each change. */
export class OrderWarProxy extends Single {
  static get instance(): OrderWarProxy {
    return single(OrderWarProxy);
  }

  /**
   * Until this has run, no message of the pass reaches the model.
   */
  init() {
    ClientSocket.listen(orderwar.SC1400_OpenOrderWarPanelSchema, this, this.orderWarInfo);
    ClientSocket.listen(orderwar.SC1401_BuyOrderWarHighSchema, this, this.orderWarBuy);
    ClientSocket.listen(orderwar.SC1402_GetOrderWarRewardSchema, this, this.orderWarReward);
    ClientSocket.listen(orderwar.SC1403_BuyOrderWarExpSchema, this, this.orderWarBuyExp);
    ClientSocket.listen(orderwar.SC1404_OpenOrderWarTaskPanelSchema, this, this.orderWarTaskInfo);
    ClientSocket.listen(orderwar.SC1405_ReceiveOrderWarTaskSchema, this, this.orderWarReceiveTask);
  }

  sendBuyWar() {
    ClientSocket.send(orderwar.CS1401_BuyOrderWarHighSchema);
  }

  /**
   * A single claim names its level, counted from 1; with `isOneKey` the level stays 0.
   */
  sendGetReward(isOneKey: boolean, level = 0) {
    ClientSocket.send(orderwar.CS1402_GetOrderWarRewardSchema, { level, isOneKey });
  }

  sendReceiveTask(taskId: string) {
    ClientSocket.send(orderwar.CS1405_ReceiveOrderWarTaskSchema, { taskId });
  }

  private orderWarInfo(info: orderwar.SC1400_OpenOrderWarPanel) {
    Global.model.orderWar.setInfo(info);
    MessageManager.event(EventEnum.ORDER_WAR_INFO);
  }

  private orderWarBuy({ result }: orderwar.SC1401_BuyOrderWarHigh) {
    // A refused purchase changes nothing and raises no event.
    if (result !== ResultTypeEnum.SUCCESS) return;
    Global.model.orderWar.highWarBuyState = true;
    MessageManager.event(EventEnum.ORDER_WAR_INFO);
  }

  private orderWarReward({ status, highStatus }: orderwar.SC1402_GetOrderWarReward) {
    // Goes through `setTracks` and not `setInfo`, so earlier claims, season and level stay as they
    // are.
    Global.model.orderWar.setTracks(status, highStatus);
    MessageManager.event(EventEnum.ORDER_WAR_INFO);
  }

  private orderWarBuyExp({ curLv, curExp }: orderwar.SC1403_BuyOrderWarExp) {
    Object.assign(Global.model.orderWar, { curLv, curExp });
    MessageManager.event(EventEnum.ORDER_WAR_INFO);
  }

  private orderWarTaskInfo({ taskList }: orderwar.SC1404_OpenOrderWarTaskPanel) {
    this.takeTasks(taskList);
  }

  private orderWarReceiveTask({ task }: orderwar.SC1405_ReceiveOrderWarTask) {
    // An answer without a task becomes an empty list; the event is still raised.
    this.takeTasks(task ? [task] : []);
  }

  private takeTasks(states: readonly TaskState[]) {
    for (const state of states) {
      const task = Global.model.orderWar.taskVos.get(state.id);
      // The `TaskVo` stays the same object and only its data is exchanged, so those who hold it
      // see the new state. An id that is not in the table is passed over.
      if (task) task.data = state;
    }
    // Raised once after the whole list, so the page is not redrawn for each task.
    MessageManager.event(EventEnum.ORDER_WAR_TASK);
  }
}
