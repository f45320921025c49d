import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Offer } from '../../ui/widgets/Offer';
import { ShopVo } from './tables';
import { gainsOf, type Good, leftOf, limitOf, totalOf } from './terms';

/** The offer of a good for the dialog that sells it. He can use only `useful` more of it, and so is sold no more than that. */
export function goodOffer(good: Good, bought: number, useful = Infinity): Offer {
  const showsLimit = good instanceof ShopVo && good.type === GameEnum.LIMIT_SHOP;
  return new Offer({
    paidIn: good.moneyType,
    maxBuyCount: Math.min(good.maxBuyCount, useful),
    left: leftOf(good, bought),
    limit: showsLimit ? limitOf(good) : undefined,
    total: (count) => totalOf(good, bought, count),
    gains: (count) => gainsOf(good, count),
    send: (count) => Global.model.shopProxy.buyGoodsRqst(good.shopId, count),
  });
}
