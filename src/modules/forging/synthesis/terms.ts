// The rules of synthesis that client and realm agree on.
import type { MixtureFuncVo, MixtureItemVo } from '../../bag/MixtureVo';

/** Whether a recipe, or a group of them, is for that level; both ends of its range count. */
export const isForLevel = ({ lv: [least, most] }: MixtureFuncVo | MixtureItemVo, level: number) =>
  Number(least) <= level && level <= Number(most);

/** `day` is the server's. */
export const isOffered = (row: MixtureFuncVo | MixtureItemVo, level: number, day: number) =>
  isForLevel(row, level) && row.openDays <= day;
