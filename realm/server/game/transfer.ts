import { CS157_SwitchMapFreeSchema } from '#proto/common';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { sceneTables } from '../../../src/world/scene/tables';
import { on } from '../feature';
import { demand } from '../rules/conditions';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

export const messages = [
  /** Free, to wherever the table of transfers leads; but no way out of an instance. */
  on(CS157_SwitchMapFreeSchema, (player, { id }) => {
    const scene = sceneOf(player);
    const transfer = rowsOf(sceneTables.transferData)[id];
    if (!transfer || player.common.death || scene.instanceOf(player)) return;
    const { enterCheckFuncs, enterCheckParams } = rowsOf(sharedTables.tbMapPublicData)[transfer.mapID];
    const [[x, y]] = transfer.poss;
    if (demand(player, enterCheckFuncs, enterCheckParams)) scene.switchMap(player, transfer.mapID, { x, y });
  }),
];
