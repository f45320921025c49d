import { i32, str } from './fieldTypes';
import { record } from './record';

/** A set of equipment of the goddess. */
export class TbNvShenEquip extends record(
  {
    id: i32,
    /** Its items. */
    equips: str,
    rewardParam: str,
    /** The item shown for it. */
    showID: str,
    title: str,
  },
  {
    equipList: (row) => row.equips.split(','),
    /** Set, place and item of each. */
    equipPosList: (row) => row.equips.split(',').map((equip, i) => [String(row.id), String(i), equip]),
  },
) {
  readonly isCanUp = false;
}
