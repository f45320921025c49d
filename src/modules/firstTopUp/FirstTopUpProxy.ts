/*
 * Carries the two requests of the first top-up to the server and takes in its reply. `init` has to
 * run before a reply can be heard.
 */
import {
  CS849_FirstRechargeInfoSchema,
  CS850_FirstRechargeReceiveSchema,
  type SC849_FirstRechargeInfo,
  SC849_FirstRechargeInfoSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class FirstTopUpProxy extends Single {
  init() {
    ClientSocket.listen(SC849_FirstRechargeInfoSchema, this, this.infoRspd);
  }

  send_849() {
    ClientSocket.send(CS849_FirstRechargeInfoSchema);
  }

  /** `index` is one of `DayReward`. */
  send_850(day: number, index: number) {
    ClientSocket.send(CS850_FirstRechargeReceiveSchema, { day, index });
  }

  private infoRspd(reply: SC849_FirstRechargeInfo) {
    // The model takes the reply before the event goes out, so that listeners which read the model
    // find the new state.
    Global.model.firstTopUp.update(reply);
    MessageManager.event(EventEnum.FIRST_TOPUP_INFO);
  }
}
