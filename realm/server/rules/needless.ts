import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';

declare module '../feature' {
  interface Feature {
    /** Of an item that gives something once and for good: whether he has that. Nothing of any other item. */
    hasFrom?(player: Player, itemId: string): boolean | undefined;
  }
}

/** Nothing would take it any more. It is not sold to him, and no box draws it. */
export function isNeedless(player: Player, itemId: string): boolean {
  const given = player.game.hooks('hasFrom').flatMap((hasFrom) => hasFrom(player, itemId) ?? []);
  return given.length > 0 && (given.every(Boolean) || inventoryOf(player).count(itemId) > 0);
}
