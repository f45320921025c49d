import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import * as family from '#proto/family';
import { RankInfoSchema } from '#proto/rank';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FamilyModel } from './FamilyModel';
import { FamilyTip, HongbaoDetail, FAMILY_HONGBAO_DETAIL } from './terms';

const { SUCCESS } = ResultTypeEnum;

/** The part of `FamilyProxy` that hears of what members do: salary, red packets, tasks, copies, sharing, xinfa, help. */
export class FamilyActivityReplies {
  constructor(private readonly _model: FamilyModel) {}

  listen() {
    ClientSocket.listen(family.SC856_FamilySalaryInfoSchema, this, this.receive856_familySalaryInfo);
    ClientSocket.listen(family.SC872_FamilyTaskInfoSchema, this, this.receive872_familyTaskInfo);
    ClientSocket.listen(family.SC889_FamilyBossInfoSchema, this, this.receive889_bossInfo);
    ClientSocket.listen(family.SC890_FamilyBossInspireCountSchema, this, this.receive890_inspires);
    ClientSocket.listen(family.SC893_FamilyFengMoInfoSchema, this, this.receive893_fengmoInfo);
    ClientSocket.listen(family.SC894_FamilyRedPacketInfoSchema, this, this.receive894_redPackets);
    ClientSocket.listen(family.SC897_FamilyRedPacketReceiveSchema, this, this.receive897_redPacketTaken);
    ClientSocket.listen(family.SC899_FamilyFengMoChallengeResultSchema, this, this.receive899_fengmoResult);
    ClientSocket.listen(family.SC910_FamilyGongXiangPrizeListSchema, this, this.receive910_shareRewards);
    ClientSocket.listen(family.SC911_FamilyGongXiangRankSchema, this, this.receive911_shareRank);
    ClientSocket.listen(family.SC912_FamilyGongXiangPrizeGetSchema, this, this.receive912_shareReward);
    ClientSocket.listen(family.SC941_GetFamilyHelpInfoSchema, this, this.receive941_helpInfo);
    ClientSocket.listen(family.SC945_FamilyHelpRequestHelpSchema, this, this.receive945_helpAsked);
    ClientSocket.listen(family.SC946_FamilyHelpJoinOrOutHelpSchema, this, this.receive946_joinOrOutHelp);
    ClientSocket.listen(family.SC947_UpdateFamilyHelpInfoSchema, this, this.receive947_helpUpdate);
    ClientSocket.listen(family.SC948_UpdateRequestHelpPlayerMapInfoSchema, this, this.receive948_askerInMap);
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
    UIManager.show(FAMILY_HONGBAO_DETAIL, [HongbaoDetail.JUST_TAKEN, robValue]);
  }

  private receive910_shareRewards({ myVal, rewardVo }: family.SC910_FamilyGongXiangPrizeList) {
    this._model.curfamilyShareValue = myVal;
    this._model.setListShareRewardState(rewardVo);
    MessageManager.event(EventEnum.FAMILY_SHARE_REWARD);
  }

  private receive912_shareReward({ myVal, rewardVo }: family.SC912_FamilyGongXiangPrizeGet) {
    this._model.curfamilyShareValue = myVal;
    if (rewardVo) this._model.setShareRewardState(rewardVo);
    MessageManager.event(EventEnum.FAMILY_SHARE_REWARD);
  }

  private receive911_shareRank({
    myRank = create(RankInfoSchema),
    rankList,
  }: family.SC911_FamilyGongXiangRank) {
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
    const accepted = model.taskIds && !model.curTaskData && reply.taskData;
    if (accepted) {
      UIManager.hide(UIEnum.FAMILY);
      const row = model.familyTask[accepted.id];
      if (row) Global.model.assist.toLink(Number(row.MagicParam));
    }
    model.taskIds = reply.familyTaskIds;
    model.curTaskIndex = reply.familyTaskIndex;
    model.curTaskData = reply.taskData;
    model.familyTaskCount = reply.familyTaskCount;
    model.familyTaskRefreshCount = reply.familyTaskRefreshCount;
    model.isCompleteOnceTask = reply.isCompleteOnceTask;
    MessageManager.event(EventEnum.FAMILY_TASK_INFO);
  }

  // ---------------------------------------------------------------- boss and fengmo

  private receive889_bossInfo(reply: family.SC889_FamilyBossInfo) {
    this._model.bossInfo = reply;
    MessageManager.event(EventEnum.FAMILY_BOSS_INFO);
  }

  private receive890_inspires({ myBuffCount, buffCount }: family.SC890_FamilyBossInspireCount) {
    for (const { key, value } of myBuffCount) this._model.bossGuwu[key] = value;
    this._model.bossGuwuAttri = buffCount;
    MessageManager.event(EventEnum.FAMILY_BOSS_GUWU);
  }

  private receive893_fengmoInfo({ showLayer, passNum }: family.SC893_FamilyFengMoInfo) {
    this._model.fengmoGrade = showLayer;
    this._model.fengmoPassCount = passNum;
  }

  private receive899_fengmoResult({ result }: family.SC899_FamilyFengMoChallengeResult) {
    UIManager.show(UIEnum.FAMILY_FENGMO_RESULT, result);
  }

  // ---------------------------------------------------------------- help at bosses

  private receive941_helpInfo({ helpList, helpValue, helperHelpPlayerId }: family.SC941_GetFamilyHelpInfo) {
    this._model.helpList = helpList;
    this._model.helpValue = helpValue;
    this.helpChanged(helperHelpPlayerId);
    MessageManager.event(EventEnum.FAMILY_GetFamilyHelpInfo);
  }

  private receive947_helpUpdate({ addInfo, delInfo, helperHelpPlayerId }: family.SC947_UpdateFamilyHelpInfo) {
    const { helpList, familyHelpOldHongdian } = this._model;
    if (addInfo) helpList.push(addInfo);
    if (delInfo) {
      const index = helpList.findIndex(({ playerId }) => playerId === delInfo.playerId);
      if (index >= 0) helpList.splice(index, 1);
      delete familyHelpOldHongdian[delInfo.playerId];
    }
    this.helpChanged(helperHelpPlayerId);
    MessageManager.event(EventEnum.FAMILY_UpdateFamilyHelpInfo);
  }

  private receive945_helpAsked({ result }: family.SC945_FamilyHelpRequestHelp) {
    if (result === SUCCESS) Global.model.tips.showTip(FamilyTip.HELP_ASKED);
  }

  private receive946_joinOrOutHelp({ result, join, requestPlayerId }: family.SC946_FamilyHelpJoinOrOutHelp) {
    if (result !== SUCCESS) return;
    this.helpChanged(join ? requestPlayerId : '');
    const request = join ? this._model.getHelpDataByPlayerId(requestPlayerId) : undefined;
    const { battleBoss, tabBase } = Global.model;
    if (request) battleBoss.challengeWorldBossHandler(tabBase.tbFieldBossData[request.bossId], true, false);
    MessageManager.event(EventEnum.FAMILY_FamilyHelpJoinOrOutHelp);
  }

  private helpChanged(helpedId: string) {
    this._model.helpPlayerId = helpedId;
    this._model.refreshHelpInfo();
    this._model.checkFamilyHelpHongdian();
  }

  private receive948_askerInMap({ inRequestHelpMap }: family.SC948_UpdateRequestHelpPlayerMapInfo) {
    this._model.helpLeaderInMap = inRequestHelpMap === 1;
  }
}
