import {
  CS3020_FastExchangeOpenSchema,
  CS3021_FastExchangeSchema,
  type SC3020_FastExchangeOpen,
  SC3020_FastExchangeOpenSchema,
} from '#proto/exchange';
import {
  CS326_BuyGoodsSchema,
  CS349_LimitShopListSchema,
  type SC349_LimitShopList,
  SC349_LimitShopListSchema,
} from '#proto/item';
import {
  CS1142_ShowShopIdListSchema,
  type SC1138_EverydayShopInfo,
  SC1138_EverydayShopInfoSchema,
  type SC1142_ShowShopIdList,
  SC1142_ShowShopIdListSchema,
  type ShopTypeEnum,
} from '#proto/shop';
import { Dictionary } from '../../core/Dictionary';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** Marks the answer to `FastExchangeInfoRqst`; exchanges are answered by the same message. */
const OPT_INFO = 1;

/** Asks the server about goods and exchanges, and keeps `ShopModel` as the server tells it. */
export class ShopProxy extends Single {
  static get instance(): ShopProxy {
    return single(ShopProxy);
  }

  init() {
    ClientSocket.listen(SC349_LimitShopListSchema, this, this.limitShopListRspd);
    ClientSocket.listen(SC1142_ShowShopIdListSchema, this, this.onShowShopId);
    ClientSocket.listen(SC1138_EverydayShopInfoSchema, this, this.onEverydayShopInfo);
    ClientSocket.listen(SC3020_FastExchangeOpenSchema, this, this.FastExchangeOpenRspd);
    // The answer to a purchase does not tell how many are left, and midnight gives new ones.
    MessageManager.on(EventEnum.BUY_GOODS, this, this.limitShopListRqst);
    MessageManager.on(EventEnum.NEW_DAY, this, this.limitShopListRqst);
  }

  // ---------------------------------------------------------------- requests

  limitShopListRqst() {
    ClientSocket.send(CS349_LimitShopListSchema);
  }

  showShopIdRqst(shopType: ShopTypeEnum) {
    ClientSocket.send(CS1142_ShowShopIdListSchema, { shopType });
  }

  /** Of any table of goods. The bag hears the answer, and fires `BUY_GOODS`. */
  buyGoodsRqst(id: string, count: number) {
    ClientSocket.send(CS326_BuyGoodsSchema, { id, count });
  }

  FastExchangeInfoRqst(id: string) {
    ClientSocket.send(CS3021_FastExchangeSchema, { id });
  }

  /** `type` is a value of `ExchangeType`. */
  FastExchangeRqst(id: string, type: number) {
    ClientSocket.send(CS3020_FastExchangeOpenSchema, { id, type });
  }

  // ---------------------------------------------------------------- what the server tells

  private limitShopListRspd({ idCount }: SC349_LimitShopList) {
    const counts = (Global.model.shop.limitShopCount = new Dictionary<string, number>());
    for (const { key, value } of idCount) counts.set(key, value);
    MessageManager.event(EventEnum.LIMIT_SHOP_COUNT);
  }

  private onShowShopId(reply: SC1142_ShowShopIdList) {
    const { shop } = Global.model;
    shop.initShowShopIdList(reply.shopType, reply.showIdList);
    for (const id of reply.showIdList) shop.useful.delete(id);
    for (const { key, value } of reply.useful) shop.useful.set(key, value);
    MessageManager.event(EventEnum.SHOW_SHOP_ID_LIST, reply);
  }

  private onEverydayShopInfo({ buyCount }: SC1138_EverydayShopInfo) {
    for (const { key, value } of buyCount) Global.model.shop.meiritehuiLeftCount.set(key, value);
    MessageManager.event(EventEnum.MEIRITEHUI_SHOP_COUNT, buyCount);
  }

  private FastExchangeOpenRspd({ id, leftCount, opt }: SC3020_FastExchangeOpen) {
    const { shop } = Global.model;
    shop.fastExchangeId = id;
    shop.fastExchangeCount = leftCount;
    MessageManager.event(opt === OPT_INFO ? EventEnum.FAST_EXCHANGE_INFO : EventEnum.FAST_EXCHANGE);
  }
}
