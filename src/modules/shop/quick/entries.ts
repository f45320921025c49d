// What the buy-count popup sells in each of its modes.
import { contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';
import { MoneyType } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import type { EntrySale } from '../../../ui/entrySales';
import type { FastShopVo } from '../tables';
import { fastBuyId, gainsOf, isNoble, sumPrices, TEXT_NOBLE_NEXT, totalOf } from '../terms';

const EXP_COPY = 2;

/** Further entries for today. */
export interface Entries {
  readonly title: string;
  readonly moneyType: number;
  /** Purchases that are still allowed today, and the line that says so. */
  readonly left: number;
  readonly leftText: string;
  total(count: number): number;
  buy(count: number): void;
}

export function entriesOf(itemId: string, mode: number): Entries {
  const sale = contributions.entrySales?.[mode]?.();
  return sale ? soldForGold(sale) : copyEntries(itemId, mode === EXP_COPY);
}

function soldForGold({ title, bought, mostPerDay, priceOf, buy }: EntrySale): Entries {
  const left = Math.max(0, mostPerDay - bought);
  return {
    title,
    moneyType: MoneyType.GOLD,
    left,
    leftText: `今日可购买次数：${left}`,
    total: (count) => sumPrices(priceOf, bought, count),
    buy,
  };
}

/** Dungeons are entered with an item, which quick buy sells. */
function copyEntries(itemId: string, isExpCopy: boolean): Entries {
  const { shop, shopProxy, noble, props } = Global.model;
  const good: FastShopVo | undefined = shop.fastShopVos[fastBuyId(itemId)];
  const bought = good ? shop.getBought(good) : 0;
  // What the nobility grants may be bought all at once.
  const mostAtOnce = good && !isNoble(good) ? good.maxBuyCount : Infinity;
  const left = good ? Math.min(mostAtOnce, shop.getLeft(good)) : 0;
  const [more, level] = good ? shop.nobleStep(good) : [0, 0];
  return {
    title: isExpCopy ? '经验副本' : '材料副本',
    moneyType: good?.moneyType ?? MoneyType.GOLD,
    left,
    leftText: more
      ? Lang.get(TEXT_NOBLE_NEXT, level, more)
      : `${good && isNoble(good) ? `贵宾${noble.NobleLv}级` : ''}今日可购买次数：${left}`,
    total: (count) => (good ? totalOf(good, bought, count) : 0),
    buy(count) {
      if (good && props.checkBagCellNum(gainsOf(good, count)))
        shopProxy.buyGoodsRqst(fastBuyId(itemId), count);
    },
  };
}
