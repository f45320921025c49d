// What client and realm agree on.
import type { Attribute } from '../../core/attributes/AttributeModel';
import { sumByKey } from '../../core/helpers/lists';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { attributes, nested } from '../../core/tables/derived';
import type { TbRuneUpLevel } from './tables';

/** Its window. */
export const RUNE = 'Rune';

export const RUNE_SYSTEM = 16110;
export const RUNE_DOT = 'Rune_slots';
export const LINK_RUNE_TOWER = 374;
/** What runes are raised with, and resolved into. */
export const RUNE_ESSENCE = 'I38020010';
/** A further slot opens with so many floors of the rune tower. */
export const FLOORS_PER_SLOT = 5;

export const TIP_SLOT_CLOSED = 443;

interface Kind {
  readonly type: number;
  readonly quality: number;
}

/** A rune of a type that is set nowhere takes the place of one that is no better. */
const takesAsNew = ({ type, quality }: Kind, least: number, setTypes: readonly number[]) =>
  !setTypes.includes(type) && quality >= least;

/** Whether a rune may take a slot, which holds `old` or nothing. One of the same type must be better. */
export const takesRune = (rune: Kind, old: Kind | undefined, setTypes: readonly number[]) =>
  rune.type === old?.type ? rune.quality > old.quality : takesAsNew(rune, old?.quality ?? -1, setTypes);

/** Whether it may take the slot, and is better than what that holds: such a one is pointed out to him. */
export const gainsByRune = (rune: Kind, old: Kind | undefined, setTypes: readonly number[]) =>
  rune.quality > (old?.quality ?? -1) && takesRune(rune, old, setTypes);

const LEVELS_PER_TYPE = 1000;

export const levelId = (type: number, level: number) => type * LEVELS_PER_TYPE + level;

/** `column` is the rune's quality less the setting "distinguish". */
export const attributesAt = (row: TbRuneUpLevel | undefined, column: number): Attribute[] =>
  attributes(row?.getMagics[column] ?? '', row?.getValues[column] ?? '');

/** The item and the count that lead from that level to the next. */
export const costAt = (row: TbRuneUpLevel | undefined, column: number): string[] | undefined =>
  row && nested(row.costValue, '#')[column];

/** The share that a level of the rune heart adds, from the setting "addhurt". */
export const heartBonus = (addhurt: string, heartLv: number) =>
  heartLv > 0 ? Number(addhurt.split(';')[heartLv - 1] ?? 0) : 0;

/** Sums by key, raised by the heart's bonus. Whole numbers stay whole; a rate keeps four places. */
export function runeTotals(all: readonly Attribute[], bonus: number): Attribute[] {
  return [...sumByKey(all)].map(([key, sum]) => ({
    key,
    value: NumberUtils.cut(sum * (1 + bonus), Number.isInteger(sum) ? 0 : 4),
  }));
}
