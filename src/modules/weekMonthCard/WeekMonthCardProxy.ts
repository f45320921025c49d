/*
 * Carries the card messages between server and model. The three requests change nothing locally;
 * the info answer is what writes the model and tells the listeners.
 */
import {
  CS2632_WeekMonthCardInfoSchema,
  CS2633_BuyWeekMonthCardSchema,
  CS2634_WeekMonthCardRewardSchema,
  type SC2632_WeekMonthCardInfo,
  SC2632_WeekMonthCardInfoSchema,
} from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class WeekMonthCardProxy extends Single {
  /**
   * Has to run before `getInfo`, or the answer finds no listener.
   */
  init() {
    ClientSocket.listen(SC2632_WeekMonthCardInfoSchema, this, this.infoRspd);
  }

  getInfo() {
    ClientSocket.send(CS2632_WeekMonthCardInfoSchema);
  }

  buy(id: number) {
    ClientSocket.send(CS2633_BuyWeekMonthCardSchema, { id });
  }

  claim(id: number) {
    ClientSocket.send(CS2634_WeekMonthCardRewardSchema, { id });
  }

  /**
   * An answer without `hasCells` counts as false.
   */
  private infoRspd({ receiveIds, hasCells = false }: SC2632_WeekMonthCardInfo) {
    // Written before the event, since the listeners read the model straight away.
    Object.assign(Global.model.weekMonthCard, { receiveIds, hasCells });
    MessageManager.event(EventEnum.WEEK_MONTH_CARD_INFO);
  }
}
