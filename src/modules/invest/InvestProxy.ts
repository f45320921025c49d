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

  getInvestInfo(type: number) {
    ClientSocket.send(CS836_InvestInitInfoSchema, { type });
  }

  activeInvest(type: number) {
    ClientSocket.send(CS837_InvestActiveSchema, { type });
  }

  getReward(id: number, type: number) {
    ClientSocket.send(CS838_InvestReceiceRewardSchema, { id, type });
  }

  private onInvestInfo({ investData, active, day }: SC836_InvestInitInfo) {
    const { invest } = Global.model;
    invest.investInfo = investData;
    invest.isInvest = active;
    invest.nowDay = day;
    MessageManager.event(EventEnum.INVEST_INFO);
  }
}
