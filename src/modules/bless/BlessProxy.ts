/*
 * Sends the requests for blessings and writes the server's answers into the bless model. Each
 * handler changes the model first and sends its events afterwards, so listeners read the new
 * state. init must run before the first request, or the answers find no listener.
 */
import {
  CS2860_BlessInfoSchema,
  CS2861_BlessOnceSchema,
  CS2862_LvBlessInfoSchema,
  CS2863_LvBlessOnceSchema,
  type SC2860_BlessInfo,
  SC2860_BlessInfoSchema,
  type SC2861_BlessOnce,
  SC2861_BlessOnceSchema,
  SC2862_LvBlessInfoSchema,
  SC2863_LvBlessOnceSchema,
} from '#proto/bless';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class BlessProxy extends Single {
  init() {
    ClientSocket.listen(SC2860_BlessInfoSchema, this, this.moneyInfoRspd);
    ClientSocket.listen(SC2861_BlessOnceSchema, this, this.moneyBlessRspd);
    ClientSocket.listen(SC2862_LvBlessInfoSchema, this, this.expCountRspd);
    // Both answers carry the count itself and not an increase, so one handler serves them.
    ClientSocket.listen(SC2863_LvBlessOnceSchema, this, this.expCountRspd);
  }

  getInfo() {
    ClientSocket.send(CS2860_BlessInfoSchema);
    ClientSocket.send(CS2862_LvBlessInfoSchema);
  }

  blessMoney() {
    ClientSocket.send(CS2861_BlessOnceSchema);
  }

  blessExp() {
    ClientSocket.send(CS2863_LvBlessOnceSchema);
  }

  private moneyInfoRspd({ ids }: SC2860_BlessInfo) {
    // Only the first id matters, as moneyLeft takes the rows from there on: ids 3, 4, 5 give 3. An
    // empty list gives 0, for no row.
    Global.model.bless.moneyId = ids[0] ?? 0;
    MessageManager.event(EventEnum.BLESS_INFO);
  }

  private moneyBlessRspd(blessing: SC2861_BlessOnce) {
    // Taken as the row of the next blessing, like the first id above.
    Global.model.bless.moneyId = blessing.id;
    // The luck is told before BLESS_INFO has the altars redrawn, though the model has already
    // moved on.
    MessageManager.event(EventEnum.MONEY_BLESSED, blessing);
    MessageManager.event(EventEnum.BLESS_INFO);
  }

  private expCountRspd({ count }: { count: number }) {
    Global.model.bless.expCount = count;
    MessageManager.event(EventEnum.BLESS_INFO);
  }
}
