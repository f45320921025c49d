import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Offer } from '../../ui/widgets/Offer';
import { ShopVo } from './tables';
import { gainsOf, type Good, leftOf, limitOf, totalOf } from './terms';

export function goodOffer(good: Good, bought: number): Offer {
  const showsLimit = good instanceof ShopVo && good.type === GameEnum.LIMIT_SHOP;
  return new Offer({
    paidIn: good.moneyType,
    maxBuyCount: good.maxBuyCount,
    left: leftOf(good, bought),
    limit: showsLimit ? limitOf(good) : undefined,
    total: (count) => totalOf(good, bought, count),
    gains: (count) => gainsOf(good, count),
    send: (count) => Global.model.shopProxy.buyGoodsRqst(good.shopId, count),
  });
}
