/*
 * Finds the lasting bonus behind a buff id: the pet's damage is read here from the buff system,
 * other ids are looked up among the contributions.
 */
import { BuffType } from '../../core/BuffType';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { LastingBonus } from '../../ui/lastingBonuses';

const { PLAYER_BUFF } = BuffType;

const petBuff = () => Global.model.buffSystem.getSelfPrivateBuffById(PLAYER_BUFF.pet_add_damage);
/** The server tells it as a buff, of the player or of his pet. */
const petDamage: LastingBonus = {
  holds: () => !!petBuff(),
  attributes() {
    const res = petBuff()?.res;
    // Without the buff, or without its `res`, the list is empty, not undefined.
    return res ? [{ key: res.effectFirstMagic, value: res.effectFirstMagicParam }] : [];
  },
};

export function bonusOf(id: string): LastingBonus | undefined {
  return id === PLAYER_BUFF.pet_add_damage ? petDamage : contributions.lastingBonuses?.[id];
}
