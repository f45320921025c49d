import type { Attribute } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { attributes, merged } from '../../core/tables/derived';
import { list, names, numeric, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { BoneVo } from './BoneVo';

export const STARS = 10;

export const weaponCutSystems = { window: 15_150, cutting: 15_151, bone: 15_152 } as const;

/** Rows of `tbPetSkillsGiftBagBuyData`. */
export const giftPacks = { bone: 5, weaponSkills: 7 } as const;
export const LINK_WEAPON_GIFT = 807;

/** A step of weapon cutting, with what the next one costs. */
export class WeaponCutVo extends record(
  {
    id: u32,
    lv: u32,
    /** The star within the level. */
    start: u32,
    propertyNames: list(';'),
    propertyValues: list(';'),
    costmagic: list(';'),
    /** An item and its count. */
    costitem: list(','),
    /** The name of its model. */
    image: str,
    sk_qiegemagic: str,
    /** A comma list whose fourth and fifth are chance and multiple of a cut; one part for none. */
    sk_qiegenum: str,
    scale: numeric,
  },
  {
    propertys0: (row) => attributes(row.propertyNames, row.propertyValues),
    mergePropertys0: (row) => merged(attributes(row.propertyNames, row.propertyValues)),
    cut: (row) => readCut(row.sk_qiegenum),
  },
) {
  /** With the cut. */
  get allPropertys(): Attribute[] {
    const { cut, propertys0 } = this;
    if (!cut) return propertys0;
    return [
      ...propertys0,
      { key: PropertyType.CUT_CHANCE, value: cut.chance },
      { key: PropertyType.CUT_MULTIPLE, value: cut.multiple },
    ];
  }
}

function readCut(text: string) {
  const parts = text.split(',');
  return parts.length > 1 ? { chance: Number(parts[3] ?? 0), multiple: Number(parts[4] ?? 0) } : undefined;
}

export class WeaponSkillVo extends record(
  { id: u32, skillid: names('skill', str), propertyNames: list(';'), propertyValues: list(';') },
  { propertys: (row) => attributes(row.propertyNames, row.propertyValues) },
) {}

export const weaponCutTables = {
  weaponcutvos: byKey('item_weapon-cutting_1', WeaponCutVo, 'lv_start'),
  weaponCutSkill: byKey('item_weapon-cutting_2', WeaponSkillVo),
  bonevos: byKey('Removebone_1', BoneVo, 'lv_start'),
};
