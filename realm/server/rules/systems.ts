import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbSysOpen } from '../../../src/core/tables/TbSysOpen';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { demand, meets } from './conditions';

const TIP_NOT_OPEN = 21;

const rowOf = (id: number): TbSysOpen | undefined => rowsOf(sharedTables.tbSysOpenData)[id];

/** Whether a system is open to the player, by the row that the client reads. Without a row it is closed. */
export function isOpen(player: Player, systemId: number): boolean {
  const row = rowOf(systemId);
  return !!row && meets(player, row.terms, row.termValues);
}

/** As `isOpen`, and tells him what is missing. */
export function demandOpen(player: Player, systemId: number): boolean {
  const row = rowOf(systemId);
  return row ? demand(player, row.terms, row.termValues) : refuse(player, TIP_NOT_OPEN);
}
