// The rules of synthesis that client and realm agree on.
import { type Entry, readItemPair } from '../../../core/helpers/goods';
import type { Standing } from '../../../core/helpers/standing';
import { lackFor } from '../../../core/helpers/wearing';
import type { EquipVo } from '../../../core/tables/EquipVo';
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

/** What one craft takes besides money. Of the first material a worn piece counts, too, and goes last. */
export const materialCosts = ({ consumeitemArr, consumeitemParArr }: MixtureItemVo): Entry[] =>
  consumeitemParArr.map((param, i) => ({
    kind: i ? consumeitemArr[i] : 'consumItemWear',
    parts: param.split(','),
  }));

/**
 * The template of a worn piece that so many crafts use up, when the product is then worn in its place: it belongs
 * there, and he may wear it.
 */
export function replacedByCraft(
  { id, consumeitemParArr: [first] }: MixtureItemVo,
  times: number,
  { count, isWorn, state }: Standing,
  pieceOf: (id: string) => EquipVo | undefined,
): string | undefined {
  const used = readItemPair(first ?? '');
  const [product, worn] = [pieceOf(id), pieceOf(used.id)];
  if (!product || !worn || lackFor(product, state)) return undefined;
  const isItsPlace = product.rct === worn.rct && product.poss.join() === worn.poss.join();
  return isItsPlace && isWorn(worn.id) && count(worn.id) < used.count * times ? worn.id : undefined;
}
