import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbSysOpen } from '../../../src/core/tables/TbSysOpen';
import { noticeTable } from '../../../src/ui/hongdian/NoticeOperateVo';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { demand, meets } from './conditions';

const TIP_NOT_OPEN = 21;

const rowOf = (id: number): TbSysOpen | undefined => rowsOf(sharedTables.tbSysOpenData)[id];

const termsOf = (player: Player, id: number) => rowOf(id)?.termsFor(player.state.openedSystems);

/** Whether a system is open to the player, by the row that the client reads. Without a row it is closed. */
export function isOpen(player: Player, systemId: number): boolean {
  const row = termsOf(player, systemId);
  return !!row && meets(player, row.terms, row.termValues);
}

/** As `isOpen`, and tells him what is missing. */
export function demandOpen(player: Player, systemId: number): boolean {
  const row = termsOf(player, systemId);
  return row ? demand(player, row.terms, row.termValues) : refuse(player, TIP_NOT_OPEN);
}

const systemsByKey = new Map<string, number[]>();

/** Of the tab and the window in which a red dot shows. A window's own has its name; "Shop_0" is that of its first tab. */
export function systemsBehind(key: string): number[] {
  let systems = systemsByKey.get(key);
  if (!systems) {
    const rows = rowsOf(noticeTable);
    const parents = Object.values(rows).filter(({ childIDs }) => childIDs.includes(key));
    systems = [rows[key]?.sysID, ...parents.flatMap(({ id }) => systemsBehind(id))].filter(Boolean);
    systemsByKey.set(key, systems);
  }
  return systems;
}

/** Whether he can get at a window, or at one of its tabs, by the key of its red dot. Tells him what is missing. */
export const demandPage = (player: Player, key: string): boolean =>
  systemsBehind(key).every((system) => demandOpen(player, system));
