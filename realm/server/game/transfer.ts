import { CS157_SwitchMapFreeSchema } from '#proto/common';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { TOWN } from '../../../src/modules/arena/terms';
import { isDungeon } from '../../../src/world/scene/mapKinds';
import { sceneTables } from '../../../src/world/scene/tables';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { demandAlive, demandEntry } from '../rules/entering';
import { mapRow } from '../scene/mapRow';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { leaveCopy } from './copy';

declare module '../feature' {
  interface Feature {
    /** False refuses a transfer, and tells why. */
    mayTransfer?(player: Player, transferId: string): boolean;
    /** True for a map that has a door of its own, which has taken the player in or told him why not. */
    takesTransfer?(player: Player, mapId: string): boolean;
    /** The player has asked for a transfer to nowhere: out of a map that is left this way. */
    transfersOut?(player: Player): void;
  }
}

export const messages = [
  /** Free, to wherever the table of transfers leads; out of a dungeon only when he asks for the town. */
  on(CS157_SwitchMapFreeSchema, (player, { id }) => {
    if (!id) return player.game.callHooks('transfersOut', (leadOut) => leadOut(player));
    const scene = sceneOf(player);
    const transfer = rowsOf(sceneTables.transferData)[id];
    if (!transfer || !demandAlive(player)) return;
    if (isDungeon(mapRow(player))) return id === TOWN ? leaveCopy(player) : tell(player, TIP_LEAVE_FIRST);
    if (!player.game.hooks('mayTransfer').every((may) => may(player, id))) return;
    const [[x, y]] = transfer.poss;
    if (!demandEntry(player, transfer.mapID)) return;
    if (!player.game.hooks('takesTransfer').some((takes) => takes(player, transfer.mapID)))
      scene.switchMap(player, transfer.mapID, { x, y });
  }),
];
