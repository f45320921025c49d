/*
 * Carries the invest requests to the realm and puts its answers into the invest model. init has to
 * run before the first request, or nothing listens for the answer.
 */
import {
  CS836_InvestInitInfoSchema,
  CS837_InvestActiveSchema,
  CS838_InvestReceiceRewardSchema,
  type SC836_InvestInitInfo,
  SC836_InvestInitInfoSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class InvestProxy extends Single {
  init() {
    ClientSocket.listen(SC836_InvestInitInfoSchema, this, this.onInvestInfo);
  }

  /**
   * The plan requested last, which is the only one whose answers are accepted.
   */
  private _asked = 0;

  getInvestInfo(type: number) {
    this._asked = type;
    ClientSocket.send(CS836_InvestInitInfoSchema, { type });
  }

  activeInvest(type: number) {
    ClientSocket.send(CS837_InvestActiveSchema, { type });
  }

  getReward(id: number, type: number) {
    ClientSocket.send(CS838_InvestReceiceRewardSchema, { id, type });
  }

  /**
   * An answer that names no type is taken to be for the plan asked for last.
   */
  private onInvestInfo({ investData, active, day, type = this._asked }: SC836_InvestInitInfo) {
    // A payment is answered when it has gone through, by then he may look at the other plan.
    if (type !== this._asked) return;
    const { invest } = Global.model;
    invest.investInfo = investData;
    invest.isInvest = active;
    invest.nowDay = day;
    // Sent after all three fields are set, since listeners read them from the model at once.
    MessageManager.event(EventEnum.INVEST_INFO);
  }
}
