import { moneyTypes } from '../../../src/core/helpers/goods';
import { MarketTerms } from '../../../src/modules/market/terms';
import { shopTables } from '../../../src/modules/shop/tables';
import { isSoldAt } from '../../../src/modules/shop/terms';
import { userTables } from '../../../src/modules/user/tables';
import { refuse, tell } from '../amounts';
import { equipTemplate, inventoryOf, itemTemplate, templateOf } from '../items/Inventory';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { goodsOf } from './goodsOf';
import { itemPairs } from './itemPairs';
import { ladderNeeds } from './materials';
import type { Terms } from './trade';

const TIP_USEFUL = 25_004;
/** The id of what it was, and the coins. */
export const TIP_PAID_FOR = 25_005;

declare module '../feature' {
  interface Feature {
    /** Of an item that is of use so many times only: how many he can still put to use, with those in his bag. */
    stillTakes?(player: Player, itemId: string): number | undefined;
    /** The same, of what a higher level will take more of. He is sold no more, but a gift waits for that level. */
    takesNow?(player: Player, itemId: string): number | undefined;
  }
}

const sumOf = (counts: readonly number[]) => counts.reduce((sum, count) => sum + count, 0);

/** What a box draws from. */
function drawnFrom(itemId: string): string[] {
  const { useMagicProId, useMagicPropar = '' } = itemTemplate(itemId) ?? {};
  return useMagicProId === 'M_RandomItem' ? itemPairs(useMagicPropar).map(({ id }) => id) : [];
}

/**
 * How many more of an item are of use to him, besides those in his bag: endlessly many of most, one of what gives
 * something once and for good. Boxes that draw only such things are of use as long as one of those lacks.
 */
export function needOf(player: Player, itemId: string): number {
  const drawn = drawnFrom(itemId);
  const takers = [...player.game.hooks('stillTakes'), ...ladderNeeds];
  const taken = takers.flatMap((stillTakes) => stillTakes(player, itemId) ?? []);
  let need = taken.length ? sumOf(taken) : Infinity;
  if (drawn.length) need = sumOf(drawn.map((id) => needOf(player, id)));
  return need && Math.max(0, need - inventoryOf(player).count(itemId));
}

/** How many he may buy. */
export function soldTo(player: Player, itemId: string): number {
  if (!isSoldAt(player.common.lv, itemTemplate(itemId))) return 0;
  const taken = player.game.hooks('takesNow').flatMap((takesNow) => takesNow(player, itemId) ?? []);
  const held = inventoryOf(player).count(itemId);
  return Math.min(needOf(player, itemId), ...taken.map((count) => Math.max(0, count - held)));
}

/** A good: so many of an item for one price. */
interface Sold {
  readonly itemId: string;
  readonly count: number;
}

/** How many purchases of a good he can still put to use. */
const usefulPurchases = (player: Player, { itemId, count }: Sold) =>
  Math.ceil(soldTo(player, itemId) / count);

/** The same for the page of those goods, by their ids: only where there is an end to it. */
export const usefulOf = (player: Player, goods: readonly (Sold & { readonly id: number })[]) =>
  goods
    .map((good) => ({ key: good.id, value: usefulPurchases(player, good) }))
    .filter(({ value }) => value < Infinity);

/** Whether he can put so many purchases to use; a tip tells how many he can. */
export function demandUse(player: Player, good: Sold, times: number): boolean {
  const useful = usefulPurchases(player, good);
  return times <= useful || refuse(player, TIP_USEFUL, useful);
}

/** The shelf never changes, and each page of a boss asks for the worth of what he leaves. */
let prices: Map<string, number> | undefined;

/** What it costs in gold: in the mall or where it is missing, or in the cheapest box there that draws it. */
function priceOf(itemId: string): number | undefined {
  if (!prices) {
    prices = new Map();
    const { mallVos, fastShopVos } = shopTables;
    const goods = [...Object.values(rowsOf(mallVos)), ...Object.values(rowsOf(fastShopVos))];
    for (const { itemId: sold, price, count } of goods.filter((one) => moneyTypes[one.moneyType] === 'gold'))
      for (const id of [sold, ...drawnFrom(sold)])
        prices.set(id, Math.min(prices.get(id) ?? Infinity, price / count));
  }
  return prices.get(itemId);
}

/** In coins; nothing for what neither the mall nor the market has a price for. */
export function worthOf(itemId: string): number | undefined {
  const terms = new MarketTerms((key) => rowsOf(userTables.gameSet)[key]?.value);
  const gold = priceOf(itemId);
  return gold ? Math.round(terms.worthOf(gold)) : equipTemplate(itemId)?.auctionDefaultPrice || undefined;
}

/** Of gifts, what nothing takes any more comes as its worth. What has no price stays a gift, and so does what he can sell. */
export function worthHaving(
  player: Player,
  gifts: Terms,
  times: number,
  isPaidFor: (itemId: string, coins: number) => void,
): Terms {
  return gifts.flatMap((term): Terms => {
    const goods = goodsOf(term);
    if (goods?.of !== 'item' || (!goods.bind && templateOf(goods.id)?.marketInfo)) return [term];
    const wanted = Math.min(goods.count, Math.floor(needOf(player, goods.id) / times));
    const worth = wanted < goods.count && worthOf(goods.id);
    if (!worth) return [term];
    const coins = worth * (goods.count - wanted);
    isPaidFor(goods.id, coins * times);
    return [...(wanted ? [{ ...goods, count: wanted }] : []), { of: 'bindMoney', count: coins }];
  });
}

/** The same, when he is given them: he is told of it. */
export const useful = (player: Player, gifts: Terms, times = 1) =>
  worthHaving(player, gifts, times, (itemId, coins) => tell(player, TIP_PAID_FOR, itemId, coins));

/** Nothing would take it any more. It is not sold to him, and no box draws it. */
export const isNeedless = (player: Player, itemId: string): boolean => !needOf(player, itemId);
