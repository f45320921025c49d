import { MarketTerms } from '../../../src/modules/market/terms';
import { shopTables } from '../../../src/modules/shop/tables';
import { userTables } from '../../../src/modules/user/tables';
import { inventoryOf, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { itemPairs } from './itemPairs';
import { goodsOf, type Terms } from './trade';

declare module '../feature' {
  interface Feature {
    /** Of an item that is of use so many times only: how many he can still put to use, with those in his bag. */
    stillTakes?(player: Player, itemId: string): number | undefined;
  }
}

const sumOf = (counts: readonly number[]) => counts.reduce((sum, count) => sum + count, 0);

/**
 * How many more of an item are of use to him, besides those in his bag: endlessly many of most, one of what gives
 * something once and for good. Boxes that draw only such things are of use as long as one of those lacks.
 */
export function needOf(player: Player, itemId: string): number {
  const { useMagicProId, useMagicPropar = '' } = itemTemplate(itemId) ?? {};
  const drawn = useMagicProId === 'M_RandomItem' ? itemPairs(useMagicPropar) : [];
  const taken = player.game.hooks('stillTakes').flatMap((stillTakes) => stillTakes(player, itemId) ?? []);
  let need = taken.length ? sumOf(taken) : Infinity;
  if (drawn.length) need = sumOf(drawn.map(({ id }) => needOf(player, id)));
  return need && Math.max(0, need - inventoryOf(player).count(itemId));
}

/** Of a gift that nothing takes any more he is given the mall's price, in coins. What it doesn't sell stays a gift. */
export function orItsPrice(player: Player, term: Terms[number]): Terms[number] {
  const goods = goodsOf(term);
  if (goods?.of !== 'item' || !isNeedless(player, goods.id)) return term;
  const gold = rowsOf(shopTables.mallVos)[`SHOP_${goods.id}`]?.price;
  if (!gold) return term;
  const terms = new MarketTerms((key) => rowsOf(userTables.gameSet)[key]?.value);
  return { of: 'bindMoney', count: Math.round(terms.worthOf(gold)) * goods.count };
}

/** Nothing would take it any more. It is not sold to him, and no box draws it. */
export const isNeedless = (player: Player, itemId: string): boolean => !needOf(player, itemId);
