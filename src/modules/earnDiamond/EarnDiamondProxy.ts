/*
 * Carries the battle pass messages between the server and the model. Requests return nothing; each
 * reply is written into `Global.model.earnDiamond` first and announced by an event afterwards, so
 * listeners read finished data. The panel reply has to come before the others are of use, as it
 * sets the base info and builds the lists that awards and tasks are applied to.
 */
import { ResultTypeEnum } from '#proto/base';
import {
  CS3040_CertifyAwardPanelSchema,
  CS3041_CertifyAwardSchema,
  CS3042_CertifyOneKeyAwardSchema,
  CS3044_CertifyReceiveExpSchema,
  type SC3040_CertifyAwardPanel,
  SC3040_CertifyAwardPanelSchema,
  type SC3041_CertifyAward,
  SC3041_CertifyAwardSchema,
  type SC3042_CertifyOneKeyAward,
  SC3042_CertifyOneKeyAwardSchema,
  type SC3043_CertifyTaskUpdate,
  SC3043_CertifyTaskUpdateSchema,
  type SC3044_CertifyReceiveExp,
  SC3044_CertifyReceiveExpSchema,
  type SC3045_CertifyUpdateBaseInfo,
  SC3045_CertifyUpdateBaseInfoSchema,
} from '#proto/combatcertify';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { PassChange } from './terms';

export class EarnDiamondProxy extends Single {
  /**
   * Has to run once before the first request, or the replies find no handler.
   */
  init() {
    ClientSocket.listen(SC3040_CertifyAwardPanelSchema, this, this.CertifyAwardPanelRspd);
    ClientSocket.listen(SC3041_CertifyAwardSchema, this, this.CertifyAwardRspd);
    ClientSocket.listen(SC3042_CertifyOneKeyAwardSchema, this, this.CertifyOneKeyAwardRspd);
    ClientSocket.listen(SC3043_CertifyTaskUpdateSchema, this, this.CertifyTaskUpdateRspd);
    ClientSocket.listen(SC3044_CertifyReceiveExpSchema, this, this.CertifyReceiveExpRspd);
    ClientSocket.listen(SC3045_CertifyUpdateBaseInfoSchema, this, this.CertifyUpdateBaseInfoRspd);
  }

  /**
   * Answered by `CertifyAwardPanelRspd`, which fills the model and raises ZHANLING_INFO.
   */
  CertifyAwardPanelRqst() {
    ClientSocket.send(CS3040_CertifyAwardPanelSchema);
  }

  CertifyAwardRqst(certifyGrade: number, type: number, index: number) {
    ClientSocket.send(CS3041_CertifyAwardSchema, { certifyGrade, type, index });
  }

  CertifyOneKeyAwardRqst() {
    ClientSocket.send(CS3042_CertifyOneKeyAwardSchema);
  }

  CertifyReceiveExpRqst(id: number) {
    ClientSocket.send(CS3044_CertifyReceiveExpSchema, { id });
  }

  /**
   * The order counts: base info, then the lists, then the awards and tasks of the server laid over
   * those lists. The event goes last, since the window turns to a page as soon as it hears it.
   */
  private CertifyAwardPanelRspd(reply: SC3040_CertifyAwardPanel) {
    const { earnDiamond } = Global.model;
    earnDiamond.baseInfo = {
      dataSeason: reply.curDataSeason,
      cycle: reply.currentCycle,
      openSeasonTime: reply.openSeasonTime,
      certifyGrade: reply.certifyGrade,
      certifyExp: reply.certifyExp,
      isPay: reply.isPay,
    };
    earnDiamond.buildLists();
    earnDiamond.applyAwards(reply.certifyAwardList);
    for (const task of reply.certifyTaskList) earnDiamond.applyTask(task);
    MessageManager.event(EventEnum.ZHANLING_INFO);
  }

  private CertifyAwardRspd({ certifyAward }: SC3041_CertifyAward) {
    // A message field may be absent in protobuf. The event still goes out then, and the listeners
    // redraw what the model already holds.
    if (certifyAward) Global.model.earnDiamond.applyAwards([certifyAward]);
    MessageManager.event(EventEnum.ZHANLING_REWARD);
  }

  /**
   * On success the claimed state is worked out in the model by `updateRewardListToClose`, as
   * nothing but the result is read from the reply. A refusal changes nothing and raises no event.
   */
  private CertifyOneKeyAwardRspd({ result }: SC3042_CertifyOneKeyAward) {
    if (result !== ResultTypeEnum.SUCCESS) return;
    Global.model.earnDiamond.updateRewardListToClose();
    MessageManager.event(EventEnum.ZHANLING_REWARD);
  }

  private CertifyTaskUpdateRspd({ certifyTask }: SC3043_CertifyTaskUpdate) {
    Global.model.earnDiamond.applyTask(certifyTask);
    MessageManager.event(EventEnum.ZHANLING_TASK);
  }

  /**
   * The reply holds the new totals, so the experience is replaced and not added to. A refusal
   * leaves level, experience and task as they were. ZHANLING_TASK is enough for the header too,
   * because the window answers it with a full update of level and bar.
   */
  private CertifyReceiveExpRspd({ result, certifyGrade, certifyExp, certifyTask }: SC3044_CertifyReceiveExp) {
    if (result !== ResultTypeEnum.SUCCESS) return;
    const { earnDiamond } = Global.model;
    earnDiamond.riseTo(certifyGrade);
    earnDiamond.baseInfo.certifyExp = certifyExp;
    earnDiamond.applyTask(certifyTask);
    MessageManager.event(EventEnum.ZHANLING_TASK);
  }

  private CertifyUpdateBaseInfoRspd({ optType, certifyGrade, certifyAward }: SC3045_CertifyUpdateBaseInfo) {
    const { earnDiamond } = Global.model;
    // This message can arrive while the lists are not built. The model is then left alone, and the
    // next panel reply brings the state.
    if (earnDiamond.hasLists) {
      // Each kind of change touches one field: `optType` 0 sets `isPay` to 1 and keeps the level,
      // 1 takes over `certifyGrade` and keeps `isPay`. Both then pass the award to the model,
      // after the field is set.
      if (optType === PassChange.UNLOCKED) earnDiamond.baseInfo.isPay = 1;
      if (optType === PassChange.LEVEL) earnDiamond.baseInfo.certifyGrade = certifyGrade;
      earnDiamond.updateRewardListToClose(certifyAward);
    }
    MessageManager.event(EventEnum.ZHANLING_BASE_INFO);
  }
}
