/*
 * Sorts entries by the sortIndex of their map's row, then moves those that may be entered to the
 * front.
 */
import { Global } from '../../../core/Global';

/** The maps that can be entered come first. */
export function orderMaps<T extends { readonly mapId: string }>(entries: readonly T[]): T[] {
  const rowOf = ({ mapId }: T) => Global.model.tabBase.tbMapPublicData[mapId];
  // An entry without a row is dropped, so the look-ups after this need no check. The filter also
  // makes a new array, and the caller's keeps its order.
  const sorted = entries.filter(rowOf).sort((a, b) => rowOf(a).sortIndex - rowOf(b).sortIndex);
  const open = sorted.filter((entry) => rowOf(entry).ignoreCondition || rowOf(entry).checkCanEnter(false));
  // Both parts stay sorted: of 1, 2, 3 with only 3 open comes 3, 1, 2.
  return [...open, ...sorted.filter((entry) => !open.includes(entry))];
}
