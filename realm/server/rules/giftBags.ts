import { GROUP_SKILL_PACK } from '../../../src/core/tables/TbPetBase';
import { skillsGiftBagTables } from '../../../src/modules/skillsGiftBag/tables';
import { giftPacks } from '../../../src/modules/weaponCut/tables';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** Those that are skills themselves, whatever comes with them. */
const SKILLS: readonly string[] = [GROUP_SKILL_PACK, ...Object.values(giftPacks).map(String)];

/** Keys of the packs of skills that he has bought. Who sells one adds its key, and calls `showGiftBags`. */
export const giftBagKeys = (player: Player) => player.keep<string[]>('skillGiftBags', () => []);

/** What he lacks of the keys that come with a pack: its own, and those of its group. */
export function newKeysOf(player: Player, packId: string): string[] {
  const pages = Object.values(rowsOf(skillsGiftBagTables.tbPetSkillsGiftBagBaseData));
  const group = pages.find(({ buyID }) => String(buyID) === packId)?.buyGroupInfo || packId;
  return group.split(';').filter((key) => !giftBagKeys(player).includes(key));
}

/** Such a pack is of use to him even where its goods are not. */
export const bringsSkill = (player: Player, packId: string) =>
  newKeysOf(player, packId).some((key) => SKILLS.includes(key));
