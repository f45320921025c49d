import type { Player } from '../Player';

/** Keys of the packs of skills that he has bought. Who sells one adds its key, and calls `showGiftBags`. */
export const giftBagKeys = (player: Player) => player.keep<string[]>('skillGiftBags', () => []);
