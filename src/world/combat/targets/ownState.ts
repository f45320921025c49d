/*
 * Reads the player's attack and remaining share of life from his current properties.
 */
import { PropertyType } from '#proto/property';
import { Global } from '../../../core/Global';
import type { OwnState } from './overlooks';

export function ownState(): OwnState {
  const { base } = Global.model.user.data;
  const { maxAttack, nowHp, maxHp } = PropertyType;
  // A missing or zero maximum counts as 1, so nothing divides by zero; 300 of 400 gives 0.75.
  return { attack: base[maxAttack] ?? 0, life: (base[nowHp] ?? 0) / (base[maxHp] || 1) };
}
