/*
 * Carries the tower's messages: requests go out without a result, and replies are copied into
 * `Global.model.empyreal`. Rank replies then raise an event, so that open views redraw from the
 * model.
 */
import * as empyreal from '#proto/empyreal';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { RankMode, EMPYREAL_SETTLE_ACCOUNTS } from './terms';

export class EmpyrealProxy extends Single {
  static get instance(): EmpyrealProxy {
    return single(EmpyrealProxy);
  }

  init() {
    ClientSocket.listen(empyreal.SC1111_GetEmpyrealRankSchema, this, this.onRank);
    ClientSocket.listen(empyreal.SC1112_EmpyrealTransferNextTimeSchema, this, this.onTransferTime);
    ClientSocket.listen(empyreal.SC1113_EmpyrealMyRankInfoSchema, this, this.onMyRank);
  }

  sendMode() {
    ClientSocket.send(empyreal.CS1110_GetEmpyrealModeSchema);
  }

  sendRank(mode: number) {
    ClientSocket.send(empyreal.CS1111_GetEmpyrealRankSchema, { mode });
  }

  sendJump() {
    ClientSocket.send(empyreal.CS1114_EmpyrealJumpSchema);
  }

  private onRank({ mode, list }: empyreal.SC1111_GetEmpyrealRank) {
    // Any mode other than PLAYERS lands in the family list.
    Global.model.empyreal[mode === RankMode.PLAYERS ? 'personalRankList' : 'familyRankList'] = list;
    MessageManager.event(EventEnum.EMPYREAL_UPDATE_RANK);
  }

  /**
   * Raises no event, so whoever shows the transfer has to read the time from the model.
   */
  private onTransferTime({ time, ascends }: empyreal.SC1112_EmpyrealTransferNextTime) {
    Object.assign(Global.model.empyreal, { transferNextTime: time, ascends });
  }

  private onMyRank(info: empyreal.SC1113_EmpyrealMyRankInfo) {
    const { personRank, personScore, familyRank, kills } = info;
    // `kills` is overwritten even when the server leaves it out, so an old count does not linger.
    Object.assign(Global.model.empyreal, { personRank, personScore, familyRank, kills });
    MessageManager.event(EventEnum.EMPYREAL_UPDATE_MY_RANK_INFO);
    // Opened after the model is updated, so the settlement finds the final places.
    if (info.isEnd) UIManager.show(EMPYREAL_SETTLE_ACCOUNTS);
  }
}
