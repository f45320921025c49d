/*
 * Hands over a skill pack: one unknown or already owned is refused, contents without a skill must
 * be of use, and the keys are recorded last.
 */
import { skillsGiftBagTables } from '../../../src/modules/skillsGiftBag/tables';
import { refuse } from '../amounts';
import type { Feature } from '../feature';
import { bringsSkill, giftBagKeys, newKeysOf } from '../rules/giftBags';
import { itemPairs } from '../rules/itemPairs';
import { demandUse } from '../rules/needless';
import { TIP_BOUGHT } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { showGiftBags } from './user';

export const rewards: Feature['rewards'] = {
  /** A pack is sold once, and brings the keys of its whole group. */
  e_SkillsGiftBagBuy(player, [id]) {
    const keys = giftBagKeys(player);
    const pack = rowsOf(skillsGiftBagTables.tbPetSkillsGiftBagBuyData)[id];
    if (!pack || keys.includes(id)) return refuse(player, TIP_BOUGHT);
    const reward = itemPairs(pack.addValue);
    if (!bringsSkill(player, id) && !demandUse(player, reward)) return false;
    if (!trade(player, [], reward)) return false;
    // Only after the trade has succeeded: keys recorded before a failed one would mark the pack as
    // sold though nothing had arrived.
    keys.push(...newKeysOf(player, id));
    showGiftBags(player);
    return true;
  },
};
