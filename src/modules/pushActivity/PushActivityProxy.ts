/*
 * Sends the claim for a reward of the ladder and handles the reply. Nothing changes in the model
 * until the server reports success.
 */
import { ResultTypeEnum } from '#proto/base';
import {
  CS2300_GetSysPushAwardSchema,
  type SC2300_GetSysPushAward,
  SC2300_GetSysPushAwardSchema,
} from '#proto/common';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { PUSH_ACTIVITY_AWARD } from './terms';

export class PushActivityProxy {
  init() {
    ClientSocket.listen(SC2300_GetSysPushAwardSchema, this, this.getAwardResult);
  }

  getPushActivityAward(id: number) {
    ClientSocket.send(CS2300_GetSysPushAwardSchema, { id });
  }

  private getAwardResult(reply: SC2300_GetSysPushAward) {
    if (reply.result !== ResultTypeEnum.SUCCESS) return;
    const { pushActivity } = Global.model;
    // Goes before the event, whose listeners read from the model which rewards are taken.
    pushActivity.getPushAwardResult(reply);
    // An id without a row gives undefined, which is not 0, so no popup opens.
    if (pushActivity.pushActVo[reply.id]?.notOpenRewardView === 0)
      UIManager.show(PUSH_ACTIVITY_AWARD, pushActivity.getAwardArr(reply.id));
    MessageManager.event(EventEnum.PUSH_ACT_AWARD_RESULT);
  }
}
