/*
 * Carries the wheel's messages between client and server. The two requests return nothing; what
 * the server answers arrives through the handlers that `init` registers, so `init` has to run
 * before the first request. Each handler first writes into the shared `turnplateActivity` model
 * and then raises an event without values, so that a listener finds the new state in the model.
 */
import {
  CS841_ActivityZhuanPanInfoSchema,
  CS842_ActivityZhuanPanOptSchema,
  type SC841_ActivityZhuanPanInfo,
  SC841_ActivityZhuanPanInfoSchema,
  type SC842_ActivityZhuanPanOpt,
  SC842_ActivityZhuanPanOptSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';

export class TurnplateActivityProxy {
  init() {
    ClientSocket.listen(SC841_ActivityZhuanPanInfoSchema, this, this.onTurnplate);
    ClientSocket.listen(SC842_ActivityZhuanPanOptSchema, this, this.onSpin);
  }

  sendTurnplateActivityInfo() {
    ClientSocket.send(CS841_ActivityZhuanPanInfoSchema);
  }

  /** Type 0 asks for a spin, 1 tells that it has been shown. */
  sendTurnplateActivityOpt(isJumpAni: boolean, type: number) {
    ClientSocket.send(CS842_ActivityZhuanPanOptSchema, { isJumpAni, type });
  }

  private onTurnplate({ id, rechargeGold, leftCount, needRecharge, recordList }: SC841_ActivityZhuanPanInfo) {
    const { turnplateActivity: model } = Global.model;
    model.turnplateID = id;
    model.rechargeGold = rechargeGold;
    model.leftCount = leftCount;
    model.needRecharge = needRecharge;
    model.recordList = recordList;
    MessageManager.event(EventEnum.TURNPLATE_ACTIVITY_UPDATE);
  }

  /**
   * An index equal to the last one is announced too, as nothing is compared. The counts and the
   * records stay as the last info message left them.
   */
  private onSpin({ index }: SC842_ActivityZhuanPanOpt) {
    Global.model.turnplateActivity.turnplateIndex = index;
    MessageManager.event(EventEnum.TURNPLATE_ACTIVITY_OPT);
  }
}
