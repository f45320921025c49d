import { i16, i8, str } from './fieldTypes';
import { record } from './record';

/** A window that an NPC opens, with up to a few buttons. */
export class NpcEnterVo extends record(
  {
    id: i16,
    /** What its buttons do: 1 teleport, 2 enter a dungeon, 3 exchange. */
    type: i8,
    /** Items shown as drops. */
    drops: str,
    btn_names: str,
    /** Per button: a teleport, a map, or an exchange and its kind. */
    transfers: str,
    /** For limited activities: help tip and title picture. */
    conditions: str,
    /** Rich text. */
    describe: str,
  },
  {
    dropItems: (row) => row.drops.split(';'),
    btnArrs: (row) => row.btn_names.split(';'),
    btnTransfers: (row) => row.transfers.split(';'),
    enterConditions: (row) => row.conditions.split(';'),
  },
) {}
