import type { ItemChangeSource } from '#proto/item';
import { TIP_BAG_FULL, TIP_SHORT } from '../../../src/core/commonWords';
import {
  type Amount,
  costKinds,
  type Entry,
  type Goods,
  idOf,
  type Items,
  readItems,
} from '../../../src/core/helpers/goods';
import { refuse } from '../amounts';
import { type Gift, inventoryOf, isCount, templateOf } from '../items/Inventory';
import type { Player } from '../Player';
import { countOf, isMet, refuseFor } from './conditions';
import { did } from './deeds';
import { goodsOf } from './goodsOf';
import { purseOf } from './purses';
import { TIP_INVALID } from './tips';

/** One side of a trade: the entries of a row (`readEntries(row.kinds, row.params)`), or goods. */
export type Terms = readonly (Entry | Amount | (Items & Gift))[];

/** Takes or gives what a code means, so many times, inside the trade's transaction. It tells why not by `refuse`. */
export type Effect = (player: Player, parts: readonly string[], times: number) => boolean;

declare module '../feature' {
  interface Feature {
    /** Codes of costs and rewards that are no goods, or that this feature knows better. */
    costs?: Record<string, Effect>;
    rewards?: Record<string, Effect>;
  }
}

export interface TradeOptions {
  /** Both sides count so many times. It may come straight from the client. */
  times?: number;
  /** What the client is told of why the bag has changed. */
  source?: ItemChangeSource;
}

const MOST_TIMES = 9999;

/** The tips for money that has its own; that of gold offers a top-up. */
const shortTips: Partial<Record<Goods['of'], number>> = { gold: 153, bindMoney: 663 };

/**
 * Takes the cost and gives the reward, all or nothing; a refusal is told by a tip. Conditions among the costs
 * ("checkLevel") are tested. What the cost frees of the bag is room for the reward.
 */
export function trade(
  player: Player,
  cost: Terms,
  reward: Terms = [],
  { times = 1, source }: TradeOptions = {},
): boolean {
  if (!isCount(times) || times > MOST_TIMES) return refuse(player, TIP_INVALID);
  return inventoryOf(player).transaction(
    () =>
      cost.every((term) => pay(player, term, times)) && reward.every((term) => receive(player, term, times)),
    source,
  );
}

/** Whether the player could pay, for a red dot. It tells nothing; a feature's own costs count as its conditions do. */
export function canPay(player: Player, cost: Terms, times = 1): boolean {
  const needed = new Map<string, number>();
  return cost.every((term) => {
    const goods = goodsOf(term, costKinds);
    if ('kind' in term && (!goods || term.kind === 'consumItemWear')) return isMet(player, term);
    const id = idOf(goods!);
    needed.set(id, (needed.get(id) ?? 0) + goods!.count * times);
    return countOf(player, id) >= needed.get(id)!;
  });
}

/** Goods in code: `items('I0100001', 5)`. As in the tables, a "_" before the id makes them unbound. */
export const items = (id: string, count = 1): Items => ({ ...readItems(id), count });

/** Nothing is a fair price, and a fair reward. */
const isAmount = (count: number) => count === 0 || isCount(count);

function pay(player: Player, term: Terms[number], times: number): boolean {
  const goods = goodsOf(term, costKinds);
  if ('kind' in term) {
    const own = player.game.named('costs', term.kind);
    if (own) return own(player, term.parts, times);
    if (!goods) return isMet(player, term) || refuseFor(player, term);
  }
  if (!goods || !isAmount(goods.count) || !isAmount(goods.count * times)) return refuse(player, TIP_INVALID);
  const id = idOf(goods);
  let count = goods.count * times;
  if ('kind' in term && term.kind === 'consumItemWear' && countOf(player, id) < count && takeWorn(player, id))
    count--;
  if (countOf(player, id) < count) return refuseShort(player, goods);
  if (!count) return true;
  if (goods.of === 'item') return inventoryOf(player).remove(id, count);
  purseOf(player, goods.of)!.add(player, -count);
  did(player, { kind: 'spend', id, count });
  player.game.turn.mustSave();
  return true;
}

function takeWorn(player: Player, id: string): boolean {
  const inventory = inventoryOf(player);
  const piece = inventory.worn.find((one) => one.id === id);
  return !!piece && inventory.take(piece.container, piece.position, 1);
}

function refuseShort(player: Player, goods: Goods): false {
  const tip = shortTips[goods.of];
  if (tip) return refuse(player, tip);
  // The client puts the name in place of the id.
  return templateOf(idOf(goods)) ? refuse(player, TIP_SHORT, idOf(goods)) : refuse(player, TIP_INVALID);
}

function receive(player: Player, term: Terms[number], times: number): boolean {
  const own = 'kind' in term && player.game.named('rewards', term.kind);
  if (own) return own(player, term.parts, times);
  const goods = goodsOf(term);
  if (!goods || !isAmount(goods.count) || !isAmount(goods.count * times)) return refuse(player, TIP_INVALID);
  const count = goods.count * times;
  if (!count) return true;
  if (goods.of === 'item') {
    if (!templateOf(goods.id)) return refuse(player, TIP_INVALID);
    return inventoryOf(player).add({ ...goods, count }) || refuse(player, TIP_BAG_FULL);
  }
  const purse = purseOf(player, goods.of);
  if (!purse || !Number.isSafeInteger(purse.held(player) + count)) return refuse(player, TIP_INVALID);
  purse.add(player, count);
  did(player, { kind: 'gain', id: idOf(goods), count });
  if (goods.of !== 'exp') player.game.turn.mustSave();
  return true;
}
