import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema } from '#proto/common';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { on } from '../feature';
import type { Player } from '../Player';
import { demand } from '../rules/conditions';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

declare module '../feature' {
  interface Feature {
    /** By map: takes a living player into an instance of it, or tells him why not. */
    entrances?: Record<string, (player: Player) => void>;
  }
}

export const messages = [
  /** Only into the maps that have an entrance or a countdown, and only once: who is there stays where he stands. */
  on(CS160_InCopyMapSchema, (player, { mapId }) => {
    const isOffered = Object.values(rowsOf(sharedTables.mapEnterLgfVos)).some((row) => row.mapId === mapId);
    if (player.common.death || player.common.mapId === mapId) return;
    const enter = player.game.named('entrances', mapId);
    if (enter) return enter(player);
    if (!isOffered) return;
    const { enterCheckFuncs, enterCheckParams } = rowsOf(sharedTables.tbMapPublicData)[mapId];
    if (demand(player, enterCheckFuncs, enterCheckParams)) sceneOf(player).switchMap(player, mapId);
  }),
  on(CS161_OutCopyMapSchema, (player) => {
    if (sceneOf(player).instanceOf(player)) sceneOf(player).goBack(player);
  }),
];
