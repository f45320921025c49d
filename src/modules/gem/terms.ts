// What client and realm agree on.
import type { TbGemMix } from './tables';

/** The `optType` of message 1241. */
export const GemOperation = { INSET: 0, UPGRADE: 1, TAKE_OFF: 2, INSET_ALL: 3 } as const;

export const LINK_GET_GEMS = 817;

type Mixes = Readonly<Record<string, TbGemMix | undefined>>;

export interface Materials {
  /** What is taken from the bag, the highest gems first. */
  readonly taken: readonly { readonly id: string; readonly count: number }[];
  readonly isEnough: boolean;
}

/** By a gem, the one that it becomes. */
export const upgradesOf = (mixes: Readonly<Record<string, TbGemMix>>): Map<string, string> =>
  new Map(Object.values(mixes).map(({ id, consumPar }) => [consumPar[0][0], id]));

/**
 * What so many of a gem take, where lower gems stand in for the missing ones. `provided` of each one's materials are
 * there already: the gem in the hole.
 */
export function materialsOf(
  mixes: Mixes,
  heldOf: (id: string) => number,
  wanted: { id: string; count: number; provided: number },
): Materials {
  const taken = new Map<string, number>();
  const make = (id: string, count: number, provided: number): boolean => {
    const row = mixes[id];
    if (!row) return false;
    const costs = row.consumPar.filter((_, i) => row.consumMagic[i] === 'consumItem');
    // All are gone through, so that the list is whole.
    return costs.map(([material, each]) => take(material, (Number(each) - provided) * count)).every(Boolean);
  };
  const take = (id: string, need: number): boolean => {
    const earlier = taken.get(id) ?? 0;
    const found = Math.min(heldOf(id) - earlier, need);
    if (found > 0) taken.set(id, earlier + found);
    return found === need || make(id, need - found, 0);
  };
  const isEnough = make(wanted.id, wanted.count, wanted.provided);
  return { taken: [...taken].map(([id, count]) => ({ id, count })), isEnough };
}
