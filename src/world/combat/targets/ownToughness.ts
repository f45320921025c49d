import { PropertyType } from '#proto/property';
import { Global } from '../../../core/Global';
import type { Toughness } from './overlooks';

/** The player's, as a boss finds it. */
export function ownToughness(): Toughness {
  const { base } = Global.model.user.data;
  return { maxHp: base[PropertyType.maxHp] ?? 0, defense: base[PropertyType.maxDefense] ?? 0 };
}
