import { inventoryOf, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { itemPairs } from './itemPairs';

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

/** Nothing would take it any more. It is not sold to him, and no box draws it. */
export const isNeedless = (player: Player, itemId: string): boolean => !needOf(player, itemId);
