/*
 * Asks the server for the player's noble level, keeps the answer in the user's data and announces
 * it. init must set the listener before the request goes out, or the answer is not handled here.
 */
import {
  CS2851_GetNobleAwardSchema,
  type SC2851_GetNobleAward,
  SC2851_GetNobleAwardSchema,
} from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class NobleProxy extends Single {
  init() {
    ClientSocket.listen(SC2851_GetNobleAwardSchema, this, this.nobleInfoRspd);
  }

  getNobleInfo() {
    ClientSocket.send(CS2851_GetNobleAwardSchema);
  }

  private nobleInfoRspd({ nobleLv }: SC2851_GetNobleAward) {
    // Stored before the event, because the noble pages read the level from the model when they
    // hear it.
    Global.model.user.data.nobleLv = nobleLv;
    MessageManager.event(EventEnum.NOBLE_INFO);
  }
}
