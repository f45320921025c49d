/*
 * Remembers which items a player has ever used, so that conditions can ask for it and the client
 * can be told at login and after each first use. It also answers requests about the skill gift
 * bags and notes that the charge tip has been seen.
 */
import { CS815_ChargeTipStatusSchema } from '#proto/activity';
import { CS29_IconShowInfoSchema } from '#proto/common';
import { SC1316_UseItemInfoMapSchema } from '#proto/copymap';
import { CS510_SkillGiftBagInfoSchema, SC510_SkillGiftBagInfoSchema } from '#proto/player';
import { PropertyType } from '#proto/property';
import { skillsGiftBagTables } from '../../../src/modules/skillsGiftBag/tables';
import { setProperties } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { bringsSkill, giftBagKeys } from '../rules/giftBags';
import { itemPairs } from '../rules/itemPairs';
import { isOfUse } from '../rules/needless';
import { rowsOf } from '../tables';

/** Templates of all that he has ever used. */
const usedItems = (player: Player) => player.keep<string[]>('usedItems', () => []);

export function showGiftBags(player: Player) {
  const packs = Object.values(rowsOf(skillsGiftBagTables.tbPetSkillsGiftBagBuyData));
  // A pack is useless only if it brings no skill and its items are of no use to him either; one of
  // the two is enough to keep it off this list.
  const useless = packs.filter(
    ({ id, addValue }) => !bringsSkill(player, String(id)) && !isOfUse(player, itemPairs(addValue)),
  );
  player.send(SC510_SkillGiftBagInfoSchema, {
    list: giftBagKeys(player),
    useless: useless.map(({ id }) => String(id)),
  });
}

export function ready(player: Player) {
  player.send(SC1316_UseItemInfoMapSchema, { itemId: usedItems(player) });
}

export function happened(player: Player, deed: Deed) {
  // Repeated uses stop here, so each id is stored once and the whole list is sent again only when
  // it has grown.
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
  on(CS815_ChargeTipStatusSchema, (player) => setProperties(player, { [PropertyType.isChargeTips]: 1 })),
  on(CS510_SkillGiftBagInfoSchema, showGiftBags),
];
