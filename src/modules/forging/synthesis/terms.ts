// The rules of synthesis that client and realm agree on.
import type { MixtureFuncVo, MixtureItemVo } from '../../bag/MixtureVo';

/** Whether a recipe, or a group of them, is for that level; both ends of its range count. */
export const isForLevel = ({ lv: [least, most] }: MixtureFuncVo | MixtureItemVo, level: number) =>
  Number(least) <= level && level <= Number(most);

/** `day` is the server's. */
export const isOffered = (row: MixtureFuncVo | MixtureItemVo, level: number, day: number) =>
  isForLevel(row, level) && row.openDays <= day;

/** The ids of its materials. */
export const materialsOf = ({ consumeitemParArr }: MixtureItemVo) =>
  consumeitemParArr.map((part) => part.split(',')[0]);

/** Whether nothing else is made of its materials. The others he may be saving: no red dot turns them into more of the kind. */
export function isOnlyUse(recipe: MixtureItemVo, all: readonly MixtureItemVo[]): boolean {
  const materials = materialsOf(recipe);
  return !all.some((one) => one.id !== recipe.id && materialsOf(one).some((id) => materials.includes(id)));
}
