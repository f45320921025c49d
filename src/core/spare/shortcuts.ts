import { contributions } from '../contributions';
import { GameEnum } from '../GameEnum';
import { Global } from '../Global';

/** Whether the quick-buy shop sells an item. */
export const canFastBuy = (itemId: string): boolean =>
  !!contributions.store?.getOffer(`FASTBUY_${itemId}`, GameEnum.SHOP_FASTBUY);

/** Whether the item's template names a way to get it. */
export const canObtain = (itemId: string): boolean => !!Global.model.props.getPropVoByID(itemId)?.way.length;
