import { attributes, merged } from '../../core/tables/derived';
import { list, names, numeric, str, u16, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export const STARS = 10;

/** The step that has all of a relic's skills. */
export const FULL_STEP = { level: 35, star: STARS } as const;

/** The only role that a player has. */
export const FIRST_ROLE = 1;

/** The tabs' systems follow it, one for each type. */
export const SHENGWU_SYSTEM = 23_160;

/** The setting that lists the fragments' items. */
export const FRAGMENT_ITEMS = 'baowuItem';

/** Type n stands at n − 1: the cost word of its fragments, their counter in `ShengwuModel`, and the text of their name. */
export const fragments = [
  { word: 'consumeShengDing', counter: 'shengDingValue', text: 3074 },
  { word: 'consumeTianShu', counter: 'tianShuValue', text: 3075 },
  { word: 'consumeLongYin', counter: 'longYinValue', text: 3076 },
  { word: 'consumeMoZhu', counter: 'moZhuValue', text: 3077 },
] as const;

/** The realm's code of a reward, or of an item's use, that adds fragments of a type. */
export const fragmentGain = (type: number) => `e_AddShengWu${type}`;
/** The same for all types at once. */
export const FRAGMENTS_GAIN = fragments.map((_, i) => fragmentGain(i + 1)).join(';');

/** A step of a relic, with what it takes to leave it. */
export class ShengwuVo extends record(
  {
    /** The stage, and the star in it. */
    id: u16,
    lv: u32,
    check: str,
    checklv: numeric,
    /** The `word` of the fragments that pay. */
    costproper: str,
    costvalues: numeric,
    attributeNames: str,
    attributeValues: str,
    /** The name of its model. */
    showicon: str,
    effect: str,
    /** An attribute, something unread, and a fraction: "SK_bossBaoji,0,0.05". */
    effect_param: str,
    nameimg: str,
    skillid: names('skill', list(';')),
    scale: numeric,
  },
  {
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    mergePropertys: (row) => merged(attributes(row.attributeNames, row.attributeValues)),
    special: (row) => {
      const [key, , value] = row.effect_param.split(';')[0].split(',');
      return key ? { key, value: Number(value) || 0 } : undefined;
    },
  },
) {
  /** The place in `fragments` of those that pay. Any unknown word means the last. */
  get fragmentIndex(): number {
    const known = fragments.findIndex(({ word }) => word === this.costproper);
    return known < 0 ? fragments.length - 1 : known;
  }
}

export const shengwuTables = {
  shengwuVos_1: byKey('shengwu_1', ShengwuVo, 'id_lv'),
  shengwuVos_2: byKey('shengwu_2', ShengwuVo, 'id_lv'),
  shengwuVos_3: byKey('shengwu_3', ShengwuVo, 'id_lv'),
  shengwuVos_4: byKey('shengwu_4', ShengwuVo, 'id_lv'),
};

/** Type n stands at n − 1. */
export const relicTableNames = ['shengwuVos_1', 'shengwuVos_2', 'shengwuVos_3', 'shengwuVos_4'] as const;
