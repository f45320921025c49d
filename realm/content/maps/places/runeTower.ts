/*
 * Builds the single tower map, which holds the bosses of all layers at once. Each row of
 * runeLayers becomes one lone boss in wave 0 with its layer in front of its name, so the table
 * alone decides who stands here.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { RUNE_TOWER_LEVEL, RUNE_TOWER_MAP, runeLayers } from '../../tables/runeLayers';
import { copyMap, loneBoss } from '../copyMaps';
import type { Places } from '../Places';

export default {
  maps: [
    copyMap({
      id: RUNE_TOWER_MAP,
      name: '符文塔',
      ground: 'towerFloor',
      music: 'tower',
      copyType: GameEnum.MAP_COPY_TYPE_RUNE_TOWER,
      level: RUNE_TOWER_LEVEL,
      config: { autoTime: 1000 },
      monsters: runeLayers.map(
        ({
          layer,
          boss: {
            id,
            level,
            of: [kind, name],
          },
        }) => ({
          ...loneBoss(id, kind, `${layer}层·${name}`, level),
          wave: 0,
        }),
      ),
    }),
  ],
} satisfies Places;
