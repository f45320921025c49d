// How a feature lays out a dungeon on one of the three grounds that all dungeons share.
import type { Spot } from './ground/Field';
import type { SharedMap } from './Places';

/** An altar under the night sky, a floor of a tower, a lair in the rock. */
export type CopyGround = 'altar' | 'towerFloor' | 'lair';

/** Open places, the same on all three. */
export const copySpots = {
  entrance: [3400, 1360],
  middle: [3400, 1100],
  left: [3300, 1100],
  right: [3500, 1100],
  /** Where a boss waits. */
  far: [3400, 1000],
} as const satisfies Record<string, Spot>;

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
    spawn: copySpots.entrance,
    ...map,
    ground: 'youdong',
    config: { copyType, canfly: 0, randomfly: 0, backcity: 0, autoMainTask: false, ...config },
    rules: { ...(level && { enterCheckFunc: 'checkLv', enterCheckParam: String(level) }), ...rules },
  };
}
