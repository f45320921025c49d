import { Global } from '../../../core/Global';

/** Its maps are recommended only when no others can be entered. */
const SPECIAL_GROUP = 8;
const RECOMMENDED = 2;

interface MapEntry {
  readonly mapId: string;
  readonly count: number;
}

/** The maps that can be entered come first; of those, the later ones with the most bosses are recommended. */
export function orderMaps<T extends MapEntry>(entries: readonly T[]): { shown: T[]; recommended: string[] } {
  const rowOf = ({ mapId }: T) => Global.model.tabBase.tbMapPublicData[mapId];
  const sorted = entries.filter(rowOf).sort((a, b) => rowOf(a).sortIndex - rowOf(b).sortIndex);
  const open = sorted.filter((entry) => rowOf(entry).ignoreCondition || rowOf(entry).checkCanEnter(false));
  const usual = open.filter((entry) => rowOf(entry).groupType !== SPECIAL_GROUP);
  const best = (usual.length ? usual : open).toReversed().sort((a, b) => b.count - a.count);
  return {
    shown: [...open, ...sorted.filter((entry) => !open.includes(entry))],
    recommended: best.slice(0, RECOMMENDED).map(({ mapId }) => mapId),
  };
}
