import { str, i32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbPlace, TbValue } from '../../core/tables/simpleRecords';

export class TbRuneItem extends record({ id: str, type: i32 }) {}

/** A level of a kind of rune, with attributes for each of five qualities. */
export class TbRuneUpLevel extends record(
  {
    /** Kind × 1000 + level. */
    id: i32,
    /** What the next level costs. */
    costMagic: str,
    costValue: str,
    /** Attributes of the first quality. */
    getMagic0: str,
    getValue0: str,
    getMagic1: str,
    getValue1: str,
    getMagic2: str,
    getValue2: str,
    getMagic3: str,
    getValue3: str,
    getMagic4: str,
    getValue4: str,
  },
  {
    getMagics: (row) => [row.getMagic0, row.getMagic1, row.getMagic2, row.getMagic3, row.getMagic4],
    getValues: (row) => [row.getValue0, row.getValue1, row.getValue2, row.getValue3, row.getValue4],
  },
) {}

export const runeTables = {
  tbRuneItemData: byKey('rune_1', TbRuneItem),
  tbRunePosData: byKey('rune_2', TbPlace),
  tbRuneUpLevelData: byKey('rune_3', TbRuneUpLevel),
  tbRuneConfigData: byKey('rune_4', TbValue),
};
