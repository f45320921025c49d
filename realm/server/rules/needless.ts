import { ItemContainerTypeEnum } from '#proto/item';
import { moneyTypes } from '../../../src/core/helpers/goods';
import { propsTables } from '../../../src/modules/bag/tables';
import { MarketTerms } from '../../../src/modules/market/terms';
import { isRecyclable } from '../../../src/modules/recycle/terms';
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
import { type Terms, trade } from './trade';

const { BACKPACK, WAREHOUSE } = ItemContainerTypeEnum;

const TIP_USEFUL = 25_004;
/** The id of what it was, and the coins. */
const TIP_PAID_FOR = 25_005;

declare module '../feature' {
  interface Feature {
    /** Of an item that is of use so many times only: how many he can still put to use, with those that he has. */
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

/** In the bag and in the warehouse. The treasure store opens only to nobles. */
const heldBy = (player: Player, itemId: string) =>
  inventoryOf(player).count(itemId) + inventoryOf(player).count(itemId, WAREHOUSE);

/**
 * How many of an item he can put to use: endlessly many of most, one of what gives something once and for good. Boxes that
 * draw only such things are of use as long as one of those lacks.
 */
export function usableBy(player: Player, itemId: string): number {
  const drawn = drawnFrom(itemId);
  if (drawn.length) return sumOf(drawn.map((id) => needOf(player, id)));
  const takers = [...player.game.hooks('stillTakes'), ...ladderNeeds];
  const taken = takers.flatMap((stillTakes) => stillTakes(player, itemId) ?? []);
  return taken.length ? sumOf(taken) : Infinity;
}

/** How many more of an item the player can use, besides those that he holds. */
export function needOf(player: Player, itemId: string): number {
  const usable = usableBy(player, itemId);
  return usable && Math.max(0, usable - heldBy(player, itemId));
}

/** How many he may buy. */
export function soldTo(player: Player, itemId: string): number {
  if (!isSoldAt(player.common.lv, itemTemplate(itemId))) return 0;
  const taken = player.game.hooks('takesNow').flatMap((takesNow) => takesNow(player, itemId) ?? []);
  const held = heldBy(player, itemId);
  return Math.min(needOf(player, itemId), ...taken.map((count) => Math.max(0, count - held)));
}

/** How many purchases of that he can put to use: a pack is of use as long as one thing in it is, and so is what sells nothing. */
function usefulPurchases(player: Player, sold: Terms): number {
  const counts = sold.map((term) => {
    const goods = goodsOf(term);
    return goods?.of === 'item' ? Math.ceil(soldTo(player, goods.id) / goods.count) : Infinity;
  });
  return counts.length ? Math.max(...counts) : Infinity;
}

interface Good {
  readonly id: number | string;
  readonly sold: Terms;
}

/** The same for the page of those goods, by their ids: only where there is an end to it. */
export const usefulOf = <G extends Good>(player: Player, goods: readonly G[]) =>
  goods
    .map(({ id, sold }) => ({ key: id as G['id'], value: usefulPurchases(player, sold) }))
    .filter(({ value }) => value < Infinity);

/** For a page that sells one at a time. */
export const isOfUse = (player: Player, sold: Terms) => usefulPurchases(player, sold) > 0;

/** Whether he can put so many purchases to use; a tip tells how many he can. */
export function demandUse(player: Player, sold: Terms, times = 1): boolean {
  const useful = usefulPurchases(player, sold);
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

/**
 * In coins; nothing for what neither the mall nor the market has a price for. A piece that is made of another is worth no
 * more than that one, or he could make coins of it.
 */
export function worthOf(itemId: string): number | undefined {
  const parts = rowsOf(propsTables.mixtureitem)[itemId]?.consumeitemParArr ?? [];
  const piece = parts.map((part) => part.split(',')[0]).find(equipTemplate);
  if (piece) return worthOf(piece);
  const terms = new MarketTerms((key) => rowsOf(userTables.gameSet)[key]?.value);
  const gold = priceOf(itemId);
  return gold ? Math.round(terms.worthOf(gold)) : equipTemplate(itemId)?.auctionDefaultPrice || undefined;
}

/**
 * How many of a stack nothing takes any more: he is paid for them, however they leave his bag. What the market or the
 * recycler takes is sold there, and what has no price nowhere.
 */
export function spareOf(player: Player, container: number, position: number): number {
  const inventory = inventoryOf(player);
  const held = inventory.at(container, position);
  if (!held || !worthOf(held.id) || (!held.bind && templateOf(held.id)?.marketInfo)) return 0;
  if (isRecyclable(equipTemplate(held.id), true)) return 0;
  // Whether he would take it up again, if he didn't have it.
  inventory.set(container, position, undefined);
  const wanted = needOf(player, held.id);
  inventory.set(container, position, held);
  return Math.max(0, held.count - wanted);
}

/** Takes so many of those for their worth. */
export function buyBack(player: Player, container: number, position: number, count: number): boolean {
  const inventory = inventoryOf(player);
  const { id } = inventory.at(container, position)!;
  const coins = worthOf(id)! * count;
  const isPaid = inventory.transaction(
    () =>
      inventory.take(container, position, count) && trade(player, [], [{ of: 'bindMoney', count: coins }]),
  );
  if (isPaid) tell(player, TIP_PAID_FOR, id, coins);
  return isPaid;
}

/** All of his bag; answers whether there was something. */
export function buyBackAll(player: Player): boolean {
  const sold = inventoryOf(player)
    .cells(BACKPACK)
    .filter(([position]) => {
      const spare = spareOf(player, BACKPACK, position);
      return spare && buyBack(player, BACKPACK, position, spare);
    });
  return sold.length > 0;
}

/** Nothing would take it any more. It is not sold to him, and no box draws it. */
export const isNeedless = (player: Player, itemId: string): boolean => !needOf(player, itemId);
