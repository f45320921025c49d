// What the buy-count popup sells in each of its modes.
import { Global } from '../../../core/Global';
import { MoneyType } from '../../../core/helpers/goods';
import type { FastShopVo } from '../tables';
import { fastBuyId, isNoble, sumPrices, totalOf } from '../terms';

const EntryMode = { MATERIAL_COPY: 0, ARENA: 1, EXP_COPY: 2 } as const;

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
  return mode === EntryMode.ARENA ? arenaEntries() : copyEntries(itemId, mode === EntryMode.EXP_COPY);
}

function arenaEntries(): Entries {
  const { arena, noble, arenaProxy } = Global.model;
  const bought = arena.arenaInitInfo?.buyCount ?? 0;
  const left = Math.max(0, noble.getAllowance('arenaBuy') - bought);
  return {
    title: '竞技场',
    moneyType: MoneyType.GOLD,
    left,
    leftText: `今日可购买次数：${left}`,
    total: (count) => sumPrices((n) => arena.getPriceByNum(n), bought, count),
    buy: (count) => arenaProxy.arenaByCount(count),
  };
}

/** Dungeons are entered with an item, which quick buy sells. */
function copyEntries(itemId: string, isExpCopy: boolean): Entries {
  const { shop, shopProxy, noble, props } = Global.model;
  const good: FastShopVo | undefined = shop.fastShopVos[fastBuyId(itemId)];
  const bought = good ? shop.getBought(good) : 0;
  const column = good && isNoble(good) && (isExpCopy ? 'expCopy' : noble.copyWithNoble[good.isGuiZhu]);
  let left = good ? Math.min(good.maxBuyCount, shop.getLeft(good)) : 0;
  if (column) left = Math.max(0, noble.getAllowance(column) - bought);
  return {
    title: isExpCopy ? '经验副本' : '材料副本',
    moneyType: good?.moneyType ?? MoneyType.GOLD,
    left,
    leftText: `${column ? `贵族${noble.NobleLv}` : ''}今日可购买次数：${left}`,
    total: (count) => (good ? totalOf(good, bought, count) : 0),
    buy(count) {
      if (props.checkBagCellNum(1)) shopProxy.buyGoodsRqst(fastBuyId(itemId), count);
    },
  };
}
