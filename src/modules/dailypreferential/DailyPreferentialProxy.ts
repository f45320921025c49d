/*
 * Carries the messages of the daily offers: requests go out without touching local state, and
 * answers are stored before an event tells the open pages. Offers are kept in the model, but
 * exchange counts are written into the table rows themselves, where both the shop and the sale
 * terms read them. init has to run before answers can be heard.
 */
import {
  CS846_DailyPreBuyInfoSchema,
  CS847_DailyPreExchangeInfoSchema,
  CS848_DailyPreExchangeSchema,
  type SC846_DailyPreBuyInfo,
  SC846_DailyPreBuyInfoSchema,
  type SC847_DailyPreExchangeInfo,
  SC847_DailyPreExchangeInfoSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class DailyPreferentialProxy extends Single {
  init() {
    ClientSocket.listen(SC846_DailyPreBuyInfoSchema, this, this.buyInfoRspd);
    ClientSocket.listen(SC847_DailyPreExchangeInfoSchema, this, this.exchangeInfoRspd);
  }

  sendDailyPreBuyInfo() {
    ClientSocket.send(CS846_DailyPreBuyInfoSchema);
  }

  sendDailyPreExchangeInfo() {
    ClientSocket.send(CS847_DailyPreExchangeInfoSchema);
  }

  sendDailyPreExchange(id: number, count: number) {
    ClientSocket.send(CS848_DailyPreExchangeSchema, { id, count });
  }

  private buyInfoRspd({ data }: SC846_DailyPreBuyInfo) {
    Global.model.dailyPreferential.curData = data;
    MessageManager.event(EventEnum.DAILY_PRE_BUY_INFO);
  }

  private exchangeInfoRspd({ data, useful }: SC847_DailyPreExchangeInfo) {
    for (const { key, value } of data) {
      const row = Global.model.tabBase.tbDailyPreExchangeData[key];
      // An exchange that the tables don't know is passed over.
      if (!row) continue;
      row.buyCount = value;
      // A missing entry means no bound on use, while a told 0 stays 0 and brings maxBuyCount down
      // to 0.
      row.useful = useful.find((one) => one.key === key)?.value ?? Infinity;
    }
    // Sent after the loop, so listeners see the whole answer.
    MessageManager.event(EventEnum.DAILY_PRE_EXCHANGE_INFO);
  }
}
