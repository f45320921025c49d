import { attributes, merged } from '../../core/tables/derived';
import { i8, list, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export const POTIONS_DOT = 'Equipment_Potions';

/** A potion that raises attributes for good. */
export class FortifiersVo extends record(
  {
    /** Its item. */
    key: str,
    /** Its tab; there are four at most. */
    type: i8,
    /** What one of them gives. */
    consumeMagic: str,
    consumeParam: str,
    /** "level,count": up to that level so many can be drunk. */
    max: list(';'),
  },
  {
    propertys0: (row) => attributes(row.consumeMagic, row.consumeParam),
    mergePropertys0: (row) => merged(attributes(row.consumeMagic, row.consumeParam)),
  },
) {
  /** Above the last level, its count holds. */
  maxAt(lv: number): number {
    const limits = this.max.map((entry) => entry.split(',').map(Number));
    return (limits.find(([upTo]) => upTo >= lv) ?? limits.at(-1))?.[1] ?? 0;
  }

  propertysOf(count: number) {
    return this.propertys0.map(({ key, value }) => ({ key, value: value * count }));
  }
}

export const potionTables = { fortifiersVos: byKey('yaoshui_1', FortifiersVo, 'key') };
