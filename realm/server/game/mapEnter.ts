import { CS160_InCopyMapSchema } from '#proto/common';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { on } from '../feature';
import { demand } from '../rules/conditions';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

export const messages = [
  /** Only into the maps that have a countdown, and only once: who is there stays where he stands. */
  on(CS160_InCopyMapSchema, (player, { mapId }) => {
    const isOffered = Object.values(rowsOf(sharedTables.mapEnterLgfVos)).some((row) => row.mapId === mapId);
    if (!isOffered || player.common.death || player.common.mapId === mapId) return;
    const { enterCheckFuncs, enterCheckParams } = rowsOf(sharedTables.tbMapPublicData)[mapId];
    if (demand(player, enterCheckFuncs, enterCheckParams)) sceneOf(player).switchMap(player, mapId);
  }),
];
