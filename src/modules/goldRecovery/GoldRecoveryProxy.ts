/*
 * Carries the messages of the gold recovery between server and model. The send methods only post a
 * request and change nothing locally. Each handler writes its reply into the shared model and then
 * fires an event without data, so listeners read the model for themselves. The order matters: an
 * event fired before the writing would make them draw the old state.
 */
import { TaskStatusEnum } from '#proto/task';
import * as zs from '#proto/zsrecycle';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class GoldRecoveryProxy extends Single {
  /**
   * Has to run before the first request, or the reply finds no handler.
   */
  init() {
    ClientSocket.listen(zs.SC2100_ZsRecycleEquipCollectInfoSchema, this, this.tasksRspd);
    ClientSocket.listen(zs.SC2101_ZsRecycleEquipCollectReceiveSchema, this, this.taskClaimRspd);
    ClientSocket.listen(zs.SC2102_ZsRecycleBossKillInfoSchema, this, this.bossesRspd);
    ClientSocket.listen(zs.SC2104_ZsRecycleHongbaoInfoSchema, this, this.redPacketsRspd);
    ClientSocket.listen(zs.SC2106_ZsRecycleGoldRankInfoSchema, this, this.rankRspd);
  }

  send2100_ZsRecycleEquipCollectInfo() {
    ClientSocket.send(zs.CS2100_ZsRecycleEquipCollectInfoSchema);
  }

  /**
   * The task counts as claimed only once the reply has come; until then its button stays as it
   * was.
   */
  send2101_ZsRecycleEquipCollectReceive(taskId: number) {
    ClientSocket.send(zs.CS2101_ZsRecycleEquipCollectReceiveSchema, { taskId });
  }

  send2102_ZsRecycleBossKillInfo() {
    ClientSocket.send(zs.CS2102_ZsRecycleBossKillInfoSchema);
  }

  /** `type` is one of `BossClaim`. */
  send2103_ZsRecycleBossKillReceive(monsterId: string, type: number) {
    ClientSocket.send(zs.CS2103_ZsRecycleBossKillReceiveSchema, { monsterId, type });
  }

  send2104_ZsRecycleHongbaoInfo() {
    ClientSocket.send(zs.CS2104_ZsRecycleHongbaoInfoSchema);
  }

  send2105_ZsRecycleHongbaoRecycle(itemId: string) {
    ClientSocket.send(zs.CS2105_ZsRecycleHongbaoRecycleSchema, { itemId });
  }

  send2106_ZsRecycleGoldRankInfo() {
    ClientSocket.send(zs.CS2106_ZsRecycleGoldRankInfoSchema);
  }

  private tasksRspd({ taskList }: zs.SC2100_ZsRecycleEquipCollectInfo) {
    // Replaces the whole record: a task left out of this reply has no status any more and drops
    // out of the lists.
    Global.model.goldRecovery.equipCollectionInfos = Object.fromEntries(
      taskList.map((task) => [task.id, task]),
    );
    MessageManager.event(EventEnum.ZSRECYCLE_EQUIP_COLLECT_INFO);
  }

  private taskClaimRspd({ taskId }: zs.SC2101_ZsRecycleEquipCollectReceive) {
    const task = Global.model.goldRecovery.equipCollectionInfos?.[taskId];
    // A claim for a task not told of before is dropped, without an event.
    if (!task) return;
    // Changes the entry in place. As the model ends a group at its first unclaimed task, this also
    // brings the group's next task into view, if the server has named it.
    task.status = TaskStatusEnum.SUBMIT;
    MessageManager.event(EventEnum.ZSRECYCLE_EQUIP_COLLECT_RECEIVE);
  }

  private bossesRspd({ dataList }: zs.SC2102_ZsRecycleBossKillInfo) {
    // Unlike the tasks, bosses are merged: a reply that names one monster renews that entry and
    // leaves the others as they are. The record is made at the first reply, even an empty one, so
    // its presence tells that the server has answered.
    const bosses = (Global.model.goldRecovery.bossServerInfo ??= {});
    for (const boss of dataList) bosses[boss.monsterId] = boss;
    MessageManager.event(EventEnum.ZSRECYCLE_BOSS_KILL_INFO);
  }

  private redPacketsRspd({ cumulative, curDayValue }: zs.SC2104_ZsRecycleHongbaoInfo) {
    const { goldRecovery } = Global.model;
    goldRecovery.totalServerCumulative = cumulative;
    goldRecovery.curDayValue = curDayValue;
    MessageManager.event(EventEnum.ZSRECYCLE_HONGBAO_INFO);
  }

  private rankRspd({ rankList, logList, myRank, myCount }: zs.SC2106_ZsRecycleGoldRankInfo) {
    const { goldRecovery } = Global.model;
    goldRecovery.rankInfo = rankList;
    // Sorts a copy, newest first: times 5, 9, 7 become 9, 7, 5. The message's own list keeps its
    // order.
    goldRecovery.recordInfo = logList.toSorted((a, b) => b.time - a.time);
    goldRecovery.myRank = myRank;
    goldRecovery.myCount = myCount;
    MessageManager.event(EventEnum.ZSRECYCLE_GOLD_RANK_INFO);
  }
}
