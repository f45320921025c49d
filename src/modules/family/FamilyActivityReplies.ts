/*
 * Takes the server's messages on guild activities and brings them into FamilyModel. listen() ties
 * each message to its handler. A handler stores the values first and raises its event last, so
 * that whoever hears it reads the new state. Two do more: a red packet just taken opens a window
 * instead of raising an event, and the task message is compared with the old state before it
 * replaces it.
 */
import { create } from '@bufbuild/protobuf';
import * as family from '#proto/family';
import { RankInfoSchema } from '#proto/rank';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FamilyModel } from './FamilyModel';
import { HongbaoDetail, FAMILY_HONGBAO_DETAIL } from './terms';

/** The part of `FamilyProxy` that hears of what members do: salary, red packets, tasks, sharing, xinfa. */
export class FamilyActivityReplies {
  constructor(private readonly _model: FamilyModel) {}

  listen() {
    ClientSocket.listen(family.SC856_FamilySalaryInfoSchema, this, this.receive856_familySalaryInfo);
    ClientSocket.listen(family.SC872_FamilyTaskInfoSchema, this, this.receive872_familyTaskInfo);
    ClientSocket.listen(family.SC894_FamilyRedPacketInfoSchema, this, this.receive894_redPackets);
    ClientSocket.listen(family.SC897_FamilyRedPacketReceiveSchema, this, this.receive897_redPacketTaken);
    ClientSocket.listen(family.SC910_FamilyGongXiangPrizeListSchema, this, this.receive910_shareRewards);
    ClientSocket.listen(family.SC911_FamilyGongXiangRankSchema, this, this.receive911_shareRank);
    ClientSocket.listen(family.SC912_FamilyGongXiangPrizeGetSchema, this, this.receive912_shareReward);
    ClientSocket.listen(family.SC980_FamilyXinfaInfoSchema, this, this.receive980_xinfaInfo);
  }

  // ---------------------------------------------------------------- salary, red packets, sharing, xinfa

  private receive856_familySalaryInfo({ huoyuedu, status }: family.SC856_FamilySalaryInfo) {
    Global.model.family.curHasHuoYueDu = huoyuedu;
    this._model.isAwardSalary = status;
    MessageManager.event(EventEnum.FAMILY_SALARY_INFO);
  }

  private receive894_redPackets(reply: family.SC894_FamilyRedPacketInfo) {
    const { _model: model } = this;
    // Packets with a value come before those without, and in each group the newest is first: value
    // 5 at time 10, none at 30 and 8 at 20 become 8, 5, none. The sort works in place, on the
    // reply's own list, which the model then keeps.
    model.hongbaoList = reply.hongbaoDataList.sort(
      (a, b) => Number(!a.value) - Number(!b.value) || FamilyModel.sortEvent(a, b),
    );
    model.hongbaoRecordList = reply.recordList.sort(FamilyModel.sortEvent);
    model.hasRewardHongbao = reply.hongbaoDayNum;
    model.exRewardHongbao = reply.extraNumPool;
    MessageManager.event(EventEnum.FAMILY_REDPACKET_INFO);
  }

  private receive897_redPacketTaken({ robValue, additional }: family.SC897_FamilyRedPacketReceive) {
    this._model.exRewardHongbao = additional;
    // The amount goes to the window as an argument and is not kept in the model.
    UIManager.show(FAMILY_HONGBAO_DETAIL, [HongbaoDetail.JUST_TAKEN, robValue]);
  }

  private receive910_shareRewards({ myVal, rewardVo }: family.SC910_FamilyGongXiangPrizeList) {
    this._model.curfamilyShareValue = myVal;
    // Changes only rows whose id the list names; the others keep their status, and an unknown id
    // is passed over.
    this._model.setListShareRewardState(rewardVo);
    MessageManager.event(EventEnum.FAMILY_SHARE_REWARD);
  }

  private receive912_shareReward({ myVal, rewardVo }: family.SC912_FamilyGongXiangPrizeGet) {
    this._model.curfamilyShareValue = myVal;
    // A reply without a reward still renews the shared value and raises the event.
    if (rewardVo) this._model.setShareRewardState(rewardVo);
    MessageManager.event(EventEnum.FAMILY_SHARE_REWARD);
  }

  private receive911_shareRank({
    myRank = create(RankInfoSchema),
    rankList,
  }: family.SC911_FamilyGongXiangRank) {
    // Has to stand before setFamilyShareList, which writes the player's place into this very
    // record: third in the list makes it 3, and when he is not listed it stays -1. The other way
    // round, the place would go to the old record and be lost. The empty default for myRank makes
    // sure there is a record at all.
    this._model.myFamilyShareRank = { id: myRank.id, index: -1, RankInfo: myRank };
    this._model.setFamilyShareList(rankList);
    MessageManager.event(EventEnum.FAMILY_SHARE_RANK);
  }

  private receive980_xinfaInfo({ familyMoney, level }: family.SC980_FamilyXinfaInfo) {
    this._model.personalFamilyMoney = familyMoney;
    this._model.xinfaLevel = level;
    MessageManager.event(EventEnum.FAMILY_XINFA_INFO);
  }

  // ---------------------------------------------------------------- tasks

  private receive872_familyTaskInfo(reply: family.SC872_FamilyTaskInfo) {
    const { _model: model } = this;
    // True only when a task has just been taken: the tasks were known, none was held, and now
    // there is one. The first message after clear() or at the start finds no taskIds, so a task
    // already under way does not send the player off. It must be worked out before the fields
    // below are overwritten.
    const accepted = model.taskIds && !model.curTaskData && reply.taskData;
    if (accepted) {
      // The guild window closes for any task just taken, even if its id has no row and there is
      // nowhere to lead.
      UIManager.hide(UIEnum.FAMILY);
      const row = model.familyTask[accepted.id];
      if (row) model.goForTask(row);
    }
    model.taskIds = reply.familyTaskIds;
    model.curTaskIndex = reply.familyTaskIndex;
    model.curTaskData = reply.taskData;
    model.familyTaskCount = reply.familyTaskCount;
    model.familyTaskRefreshCount = reply.familyTaskRefreshCount;
    model.isCompleteOnceTask = reply.isCompleteOnceTask;
    MessageManager.event(EventEnum.FAMILY_TASK_INFO);
  }
}
