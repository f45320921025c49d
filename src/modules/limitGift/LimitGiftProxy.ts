/*
 * Keeps `Global.model.limitGift` in step with the server. Requests go out through `ClientSocket`;
 * the answers come to the private handlers, which write the model first and then announce the
 * change. `init` has to run before a request, so that its answer finds a listener. The end time
 * comes first, and only one above zero asks for the goods and purchases.
 */
import {
  CS2870_TimeLimitLiBaoEndTimeSchema,
  CS2871_TimeLimitLiBaoSchema,
  CS2872_BuyTimeLimitLiBaoSchema,
  type SC2870_TimeLimitLiBaoEndTime,
  SC2870_TimeLimitLiBaoEndTimeSchema,
  type SC2871_TimeLimitLiBao,
  SC2871_TimeLimitLiBaoSchema,
  type SC2872_BuyTimeLimitLiBao,
  SC2872_BuyTimeLimitLiBaoSchema,
} from '#proto/shop';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { ID_LIMITGIFT, LIMITGIFT } from './terms';

export class LimitGiftProxy extends Single {
  init() {
    ClientSocket.listen(SC2870_TimeLimitLiBaoEndTimeSchema, this, this.endTimeRspd);
    ClientSocket.listen(SC2871_TimeLimitLiBaoSchema, this, this.infoRspd);
    ClientSocket.listen(SC2872_BuyTimeLimitLiBaoSchema, this, this.buyRspd);
  }

  getendtime() {
    ClientSocket.send(CS2870_TimeLimitLiBaoEndTimeSchema);
  }

  getinfo() {
    ClientSocket.send(CS2871_TimeLimitLiBaoSchema);
  }

  /**
   * The table keeps ids as text, the message wants a number. The shop is the one that the server
   * named last.
   */
  buyitem(goodsId: string, count: number) {
    const shopId = Global.model.limitGift.shopid;
    ClientSocket.send(CS2872_BuyTimeLimitLiBaoSchema, { shopId, libaoId: Number(goodsId), count });
  }

  private endTimeRspd({ endTime }: SC2870_TimeLimitLiBaoEndTime) {
    Global.model.limitGift.TimeLimit = endTime;
    Global.model.systemPrem.switchSysBtn(ID_LIMITGIFT, endTime > 0);
    if (endTime > 0) this.getinfo();
    else HongdianManager.instance.changeHongDian(LIMITGIFT, false);
  }

  /**
   * Replaces both records whole, so nothing of an earlier sale stays behind. `hasOffer` reads them
   * and `shopid`, so all three are set before it is asked.
   */
  private infoRspd({ buyTime, libaoId, useful }: SC2871_TimeLimitLiBao) {
    const { limitGift } = Global.model;
    limitGift.buyTimeList = Object.fromEntries(buyTime.map((pair) => [pair.key, pair]));
    limitGift.useful = Object.fromEntries(useful.map(({ key, value }) => [key, value]));
    limitGift.shopid = libaoId;
    HongdianManager.instance.changeHongDian(LIMITGIFT, limitGift.hasOffer);
    MessageManager.event(EventEnum.LIMITGIFT_INFO);
  }

  private buyRspd({ shopId, buyTime }: SC2872_BuyTimeLimitLiBao) {
    const { limitGift } = Global.model;
    limitGift.shopid = shopId;
    // The pair holds the new total and replaces the old one; without a pair the former count
    // stands.
    if (buyTime) limitGift.buyTimeList[buyTime.key] = buyTime;
    MessageManager.event(EventEnum.LIMITGIFT_RESULT);
  }
}
