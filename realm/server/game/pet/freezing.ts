import { PropertyType } from '#proto/property';
import { freezeRate } from '../../../content/tables/pets';
import { propertyOf } from '../../amounts';
import { giveBuff } from '../../combat/buffs';
import type { Hit } from '../../combat/hooks';
import { Monster } from '../../combat/Monster';
import { PlayerFighter } from '../../combat/PlayerFighter';
import { Pet } from '../../companions/Pet';
import { chance } from '../../rules/draws';
import { freezeChance } from './elves';

/** A player's blows freeze by the chance of his elf, those of his pet by the freeze level of all his pets. */
export function struck({ caster, target, buffId, lost }: Hit) {
  const { player } = caster;
  if (!player || !(target instanceof Monster) || buffId || lost <= 0 || target.isDead) return;
  let rate = 0;
  if (caster instanceof PlayerFighter) rate = freezeChance(player);
  else if (caster instanceof Pet) rate = freezeRate(propertyOf(player, PropertyType.mbLevel));
  if (rate && chance(player.game) < rate) giveBuff(target, 'frozen', { caster });
}
