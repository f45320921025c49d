// How a feature lays out a dungeon on one of the three grounds that all dungeons share.
import type { SharedMap } from './Places';

export { copySpots } from './layout/copyGrounds';

/** An altar under the night sky, a floor of a tower, a lair in the rock. */
export type CopyGround = 'altar' | 'towerFloor' | 'lair';

export interface CopyMap extends SharedMap {
  ground: CopyGround;
  /** One of `MAP_COPY_TYPE_…` in `GameEnum`. */
  copyType: number;
  /** That a player needs to enter. */
  level?: number;
}

/** Nobody flies or teleports out of it. Monsters with a `wave` wait until a run calls them. */
export function copyMap({ copyType, level, config, rules, ...map }: CopyMap): SharedMap {
  return {
    ...map,
    config: { copyType, canfly: 0, randomfly: 0, backcity: 0, autoMainTask: false, ...config },
    rules: { ...(level && { enterCheckFunc: 'checkLv', enterCheckParam: String(level) }), ...rules },
  };
}
