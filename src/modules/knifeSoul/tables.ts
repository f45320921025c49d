import { attributes } from '../../core/tables/derived';
import { list, numeric, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** Their types count from 1. */
export const SOULS = 3;

/** A state of a knife soul: what it gives, and price and chance of leaving it. */
export class KnifeSoulVo extends record(
  {
    id: u32,
    type: str,
    /** The server's `level`. */
    Multiplicity: u32,
    /** The server's `star`. */
    lv: u32,
    magic: list(';'),
    value: list(';'),
    costmagic: str,
    /** An item and its count. */
    costvalue: str,
    /** A fraction. */
    propbability: numeric,
  },
  { propertys: (row) => attributes(row.magic, row.value) },
) {}

/** What all three souls give together from a level on. */
export class KnifeSoulSuitVo extends record(
  {
    id: u32,
    strengnum: u32,
    magicname: list(';'),
    magiccount: list(';'),
    effect: str,
    effectvalue: list(','),
  },
  {
    propertys: (row) => attributes(row.magicname, row.magiccount),
    /** Fractions: how often a blow is stronger, and by how much. */
    chance: (row) => Number(row.effectvalue.at(-2) ?? 0),
    bonus: (row) => Number(row.effectvalue.at(-1)),
  },
) {
  isReachedBy({ level }: { readonly level: number }) {
    return level >= this.strengnum;
  }
}

export const knifeSoulTables = {
  KnifeSoulVos: byKey('item_shuangRen_2', KnifeSoulVo, 'type_Multiplicity_lv'),
  KnifeSoultSuit: byKey('item_shuangRen_4', KnifeSoulSuitVo),
};
