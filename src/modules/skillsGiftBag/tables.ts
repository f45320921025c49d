/*
 * Ties the two gift pack tables to their row classes; a base row's `buyID` is the key into the
 * second.
 */
import { byKey } from '../../core/tables/readLater';
import { TbPetSkillsGiftBagBase } from './TbPetSkillsGiftBagBase';
import { TbPetSkillsGiftBagBuy } from './TbPetSkillsGiftBagBuy';

export const skillsGiftBagTables = {
  tbPetSkillsGiftBagBaseData: byKey('pet_giftBag_1', TbPetSkillsGiftBagBase),
  tbPetSkillsGiftBagBuyData: byKey('pet_giftBag_2', TbPetSkillsGiftBagBuy),
};
