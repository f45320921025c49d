// Whatever has once been open to a player stays open, also when a later table opens it at a higher level.
import type { JsonObject } from '@bufbuild/protobuf';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbSysOpen } from '../../../src/core/tables/TbSysOpen';
import { ID_HANDBOOK } from '../../../src/modules/handBook/tables';
import { HANDBOOK_CARD } from '../../../src/modules/handBook/terms';
import type { Feature } from '../feature';
import type { GameServer } from '../GameServer';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import type { Deed } from '../rules/deeds';
import { RESIDENTS } from '../rules/residents';
import { isOpen } from '../rules/systems';
import { rowsOf } from '../tables';

/** Levels that were raised before the realm kept what has opened, by the system or that of its button. */
const formerLevels: Record<number, number | undefined> = {
  15_171: 74, // 双刃
  24_110: 66, // 神剑
  24_111: 68,
  23_160: 48, // 圣物
  26_004: 56, // 图鉴
  28_140: 74, // 双刃庆典
};

function note(player: Player, isOpened: (row: TbSysOpen) => boolean) {
  const { openedSystems } = player.state;
  for (const row of Object.values(rowsOf(sharedTables.tbSysOpenData)))
    if (row.lasting.terms.length && !openedSystems.includes(row.id) && isOpened(row))
      openedSystems.push(row.id);
}

/** Whatever else a system asks for, such as a pet, may come later, when nobody looks. */
const noteOpened = (player: Player) =>
  note(player, ({ lasting }) => meets(player, lasting.terms, lasting.termValues));

const isCard = (id: string) => equipTemplate(id)?.subType === HANDBOOK_CARD;

export const conditions: Feature['conditions'] = {
  checkSystemOpen: (player, id) => isOpen(player, Number(id)),
};

const openers: readonly Deed['kind'][] = ['level', 'task', 'login'];

export function happened(player: Player, { kind }: Deed) {
  if (openers.includes(kind)) noteOpened(player);
}

/** Who has played before anything was noted has all that was open to him then. */
export function start(game: GameServer) {
  for (const [id, { account, state }] of game.store.characters) {
    if (account === RESIDENTS || 'openedSystems' in (state as JsonObject)) continue;
    const player = game.character(id)!;
    const { lv } = player.common;
    // Cards were sold before the handbook was open.
    const levels = inventoryOf(player).holds(isCard) ? { ...formerLevels, [ID_HANDBOOK]: 0 } : formerLevels;
    noteOpened(player);
    note(player, (row) => lv >= (levels[row.id] ?? levels[row.mainID] ?? Infinity));
  }
}
