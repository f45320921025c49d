import { inventoryOf, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { itemPairs } from './itemPairs';

declare module '../feature' {
  interface Feature {
    /** Of an item that gives something once and for good: whether he has that. Nothing of any other item. */
    hasFrom?(player: Player, itemId: string): boolean | undefined;
  }
}

/**
 * How many more of an item are of use to him: endlessly many of most, one of what gives something once and for good.
 * Boxes that draw only such things are of use as long as one of those lacks.
 */
export function needOf(player: Player, itemId: string): number {
  const { useMagicProId, useMagicPropar = '' } = itemTemplate(itemId) ?? {};
  const drawn = useMagicProId === 'M_RandomItem' ? itemPairs(useMagicPropar) : [];
  const given = player.game.hooks('hasFrom').flatMap((hasFrom) => hasFrom(player, itemId) ?? []);
  let need = given.length ? Number(!given.every(Boolean)) : Infinity;
  if (drawn.length) need = drawn.reduce((sum, { id }) => sum + needOf(player, id), 0);
  return need && Math.max(0, need - inventoryOf(player).count(itemId));
}

/** Nothing would take it any more. It is not sold to him, and no box draws it. */
export const isNeedless = (player: Player, itemId: string): boolean => !needOf(player, itemId);
