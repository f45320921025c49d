/*
 * Builds one tower map for each row of empyrealLayers, with a single crowd whose id and level
 * follow from the layer.
 */
import { PkModeEnum } from '#proto/base';
import { MAP_COPY_TYPE_EMPYREAL } from '../../../../src/modules/empyreal/terms';
import { empyrealLayers } from '../../tables/empyrealLayers';
import { copyMap, crowd } from '../copyMaps';
import type { Places } from '../Places';

/**
 * Layer 3, for example, would get monster 3103003 at level 50 + 3 * 8 = 74. A killNum of zero puts
 * a layer on the altar ground.
 */
export default {
  maps: empyrealLayers.map(({ id, layer, kind, guard, killNum }) =>
    copyMap({
      id,
      name: `至尊塔第${layer}层`,
      ground: killNum ? 'towerFloor' : 'altar',
      music: 'tower',
      copyType: MAP_COPY_TYPE_EMPYREAL,
      // Rivals bring points there.
      rules: { autoAttackPlayer: 1 },
      config: { pkmodes: String(PkModeEnum.FAMILY), backcity: 1, autoTime: 1000 },
      monsters: [{ ...crowd(`310300${layer}`, kind, guard, 50 + layer * 8), radius: 160 }],
    }),
  ),
} satisfies Places;
