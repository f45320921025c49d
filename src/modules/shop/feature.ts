import type { SC1142_ShowShopIdList } from '#proto/shop';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ShopModel } from './ShopModel';
import { ShopProxy } from './ShopProxy';
import { fastBuyId, SHOP_BUY } from './terms';

export const models = { shop: ShopModel, shopProxy: ShopProxy };

export const windows = {
  [UIEnum.SHOP]: async () => (await import('./ShopModule')).ShopModule,
  [SHOP_BUY]: async () => (await import('./ShopBuyTipsModule')).ShopBuyTipsModule,
  [UIEnum.FAST_BUY]: async () => (await import('./quick/BuyItemTipMediator')).BuyItemTipMediator,
  [UIEnum.BUY_COUNT]: async () => (await import('./quick/BuyCountMediator')).BuyCountMediator,
  [UIEnum.FAST_EXCHANGE]: async () => (await import('./quick/FastExchangeMediator')).FastExchangeMediator,
};

export const linkedWindows: Contributions['linkedWindows'] = {
  /** The shelf would lack what he came for, and leave him to guess. */
  [UIEnum.SHOP](params, [target]) {
    return Global.model.shop.checkOnSale(Number(params[1]), String(target), true) && params;
  },
};

export const store: Contributions['store'] = {
  getOffer: (shopId, shopType) => Global.model.shop.getOffer(shopId, shopType),
  boughtToday: (itemId) => Global.model.shop.limitShopCount.get(fastBuyId(itemId)) ?? 0,
  buy: (shopId, count) => Global.model.shopProxy.buyGoodsRqst(shopId, count),
};

export const start = () => ShopProxy.instance.init();
/** Quick buy may open anywhere, and needs the counts at once. */
export const enter = () => ShopProxy.instance.limitShopListRqst();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** How many quick exchanges are left, as asked. */
    FAST_EXCHANGE_INFO: [];
    /** The same after an exchange. */
    FAST_EXCHANGE: [];
    /** The goods of one shop. */
    SHOW_SHOP_ID_LIST: [reply: SC1142_ShowShopIdList];
  }
}
