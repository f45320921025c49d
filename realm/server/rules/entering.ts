import { TIP_REVIVE_FIRST } from '../../../src/core/commonWords';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { demand, meets } from './conditions';

declare module '../feature' {
  interface Feature {
    /** The tip that keeps a player out of all dungeons for now: he escorts a cart. */
    barsCopies?(player: Player): number | undefined;
  }
}

function termsOf(mapId: string) {
  const { enterCheckFuncs, enterCheckParams } = rowsOf(sharedTables.tbMapPublicData)[mapId];
  return [enterCheckFuncs, enterCheckParams] as const;
}

/** Whether he meets the terms of a map's public row. */
export const mayEnter = (player: Player, mapId: string) => meets(player, ...termsOf(mapId));

/** As `mayEnter`, and tells him what is missing. */
export const demandEntry = (player: Player, mapId: string) => demand(player, ...termsOf(mapId));

/** The dead go nowhere: he is told to stand up first. */
export const demandAlive = (player: Player): boolean =>
  !player.common.death || refuse(player, TIP_REVIVE_FIRST);

/** Whether no feature keeps him out of dungeons; he is told of one that does. */
export function demandUnbarred(player: Player): boolean {
  const tip = player.game.firstAnswer('barsCopies', (barsCopies) => barsCopies(player));
  return !tip || refuse(player, tip);
}
