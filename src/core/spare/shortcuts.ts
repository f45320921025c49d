import { contributions } from '../contributions';
import { GameEnum } from '../GameEnum';

/** Whether the quick-buy shop sells an item. */
export const canFastBuy = (itemId: string): boolean =>
  !!contributions.store?.getOffer(`FASTBUY_${itemId}`, GameEnum.SHOP_FASTBUY);
