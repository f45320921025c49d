import { CS29_IconShowInfoSchema } from '#proto/common';
import { SC1316_UseItemInfoMapSchema } from '#proto/copymap';
import { CS510_SkillGiftBagInfoSchema, SC510_SkillGiftBagInfoSchema } from '#proto/player';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';

/** Templates of all that he has ever used. */
const usedItems = (player: Player) => player.keep<string[]>('usedItems', () => []);

/** Keys of the packs of skills that he has bought. Who sells one adds its key, and calls `showGiftBags`. */
export const giftBagKeys = (player: Player) => player.keep<string[]>('skillGiftBags', () => []);

export function showGiftBags(player: Player) {
  player.send(SC510_SkillGiftBagInfoSchema, { list: giftBagKeys(player) });
}

export function ready(player: Player) {
  player.send(SC1316_UseItemInfoMapSchema, { itemId: usedItems(player) });
}

export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'use' || usedItems(player).includes(deed.id)) return;
  usedItems(player).push(deed.id);
  ready(player);
}

export const conditions: Feature['conditions'] = {
  checkUseItem: (player, id) => usedItems(player).includes(id),
};

export const messages = [
  // The client makes nothing of an answer.
  on(CS29_IconShowInfoSchema, () => {}),
  on(CS510_SkillGiftBagInfoSchema, showGiftBags),
];
