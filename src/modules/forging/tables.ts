import type { ShownAttribute } from '../../core/attributes/AttributeModel';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { attributes, merged } from '../../core/tables/derived';
import { i32, i8, list, lists, names, optionalList, str, u32 } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** What reaching a row costs. */
const cost = { itemcost: list(';'), needsl: lists(';', ',') };

/** All that holds at a row, not what it adds to the row before. */
const bonus = { magicID: list(';'), magicPar: list(';') };
type Bonus = Record<keyof typeof bonus, string[]>;
const ofBonus = {
  propertys0: (row: Bonus) => attributes(row.magicID, row.magicPar),
  mergePropertys0: (row: Bonus) => merged(attributes(row.magicID, row.magicPar)),
};

/** What a tier adds to the tiers below it. */
const tier = { magicname: list(';'), magiccount: list(';') };
type Tier = Record<keyof typeof tier, string[]>;
const ofTier = {
  propertys0: (row: Tier) => attributes(row.magicname, row.magiccount),
  mergePropertys0: (row: Tier) => merged(attributes(row.magicname, row.magiccount)),
};

export class RoleEquipStrengVo extends record(
  { id: u32, posId: u32, strengthenlevel: u32, ...cost, ...bonus },
  ofBonus,
) {}

export class RoleCastingSoulVo extends record(
  { id: u32, posId: u32, Castingsoullevel: u32, ...cost, ...bonus },
  ofBonus,
) {}

/** Reached when a whole suit is worn and strengthened to `strengnum`. Within a kind of suit, the ids rise with it. */
export class StrengSuitVo extends record({ id: u32, suitType: i8, strengnum: u32, ...tier }, ofTier) {
  get threshold() {
    return this.strengnum;
  }
}

/** The same for cast souls. Every row counts at every rebirth level, whichever it names. */
export class CastingSoulSuitVo extends record(
  { zhuanshengLv: u32, suitType: i8, CastingsoulLv: u32, ...tier },
  ofTier,
) {
  get threshold() {
    return this.CastingsoulLv;
  }
}

/** The stars of a piece as tooltips value them. Those that the window raises are `forgingUpstar` of the shared tables. */
export class UpStartVo extends record(
  { id: u32, zslv: u32, posId: u32, starLevel: u32, ...cost, ...bonus, magicID1: list(',') },
  ofBonus,
) {}

/** An attribute that stars grant besides. */
export class UpStartSuitVo extends record({ id: u32, magicID: list(','), magicPar: list(';') }, ofBonus) {}

/** A level of a rune that is set into a slot of the equipment. */
export class RoleRuneVo extends record({ id: u32, itemid: str, lv: u32, ...cost, ...bonus }, ofBonus) {}

/** The holes for runes of the slot `id`: for each, the `subType` of the runes that fit. */
export class RoleRuneOpenVo extends record({ id: u32, runeTypes: optionalList(';') }) {}

export const forgingTables = {
  roleEquipstrengthenVos: byKey('forging_roleEquipStrengthen_1', RoleEquipStrengVo, 'posId_strengthenlevel'),
  suitattributevos: inOrder('forging_roleEquipStrengthen_2', StrengSuitVo),
  roleCastingSoulVos: byKey('forging_roleCastingsoul_1', RoleCastingSoulVo, 'posId_Castingsoullevel'),
  castingSoulSuiteVos: inOrder('forging_roleCastingsoul_2', CastingSoulSuitVo),
  upStartVos: byKey('forging_roleUpStart_1', UpStartVo, 'zslv_posId_starLevel'),
  upStartSuitVos: byKey('forging_roleUpStart_2', UpStartSuitVo),
  runeVos: byKey('forging_roleRune_2', RoleRuneVo, 'itemid_lv'),
  runeOpenVos: byKey('forging_roleRune_1', RoleRuneOpenVo),
};

/** A luck level of an equipment position. */
export class TbForigingLuckVo extends record(
  {
    /** Rebirth level of the equipment. */
    zsLv: i32,
    equipPos: i32,
    lv: i32,
    conditionType: str,
    conditionTypePar: str,
    linkId: names('link', list(';')),
    /** What the next level costs. */
    parameterStr: str,
    materialsPar: str,
    MagicPropertyId: list(';'),
    MagicPropertyPar: list(';'),
  },
  {
    propertys0: (row) => attributes(row.MagicPropertyId, row.MagicPropertyPar),
    mergePropertys0: (row) => merged(attributes(row.MagicPropertyId, row.MagicPropertyPar)),
  },
) {}

/** A star of an equipment position: a normal and a super one, each with cost, basic and further attributes. */
export class TbForigingUpstarVo extends record(
  {
    id: i32,
    /** Rebirth level of the equipment. */
    zsLv: i32,
    /** Its position. */
    equipPos: i32,
    /** Star. */
    lv: i32,
    conditionType: str,
    conditionTypePar: str,
    linkId: names('link', str),
    consumeMagic: str,
    consumeParam: str,
    /** Equipment that it uses up. */
    consumeEquip: str,
    basicProperty: list(';'),
    basicPropertyValue: list(';'),
    otherProperty: list(';'),
    otherPropertyValue: list(';'),
    consumeMagicSuper: str,
    consumeParamSuper: str,
    consumeEquipSuper: str,
    basicPropertySuper: list(';'),
    basicPropertyValueSuper: list(';'),
    otherPropertySuper: list(';'),
    otherPropertyValueSuper: list(';'),
  },
  {
    propertys0: (row) => attributes(row.basicProperty, row.basicPropertyValue),
    mergePropertys0: (row) => merged(attributes(row.basicProperty, row.basicPropertyValue)),
    propertys1: (row) => attributes(row.otherProperty, row.otherPropertyValue),
    mergePropertys1: (row) => merged(attributes(row.otherProperty, row.otherPropertyValue)),
    propertysSuper0: (row) => attributes(row.basicPropertySuper, row.basicPropertyValueSuper),
    mergePropertysSuper0: (row) => merged(attributes(row.basicPropertySuper, row.basicPropertyValueSuper)),
    propertysSuper1: (row) => attributes(row.otherPropertySuper, row.otherPropertyValueSuper),
    mergePropertysSuper1: (row) => merged(attributes(row.otherPropertySuper, row.otherPropertyValueSuper)),
  },
) {
  /** The value of an attribute in such a list; 0 without it. */
  getPropertyValue(list: readonly ShownAttribute[], key: string): number {
    return NumberUtils.parseInt(list.findLast((one) => one.key === key)?.value ?? 0);
  }
}

export const forgingTabBase = {
  forgingLucks: byKey('forging_luck_1', TbForigingLuckVo, 'zsLv_equipPos_lv'),
  forgingUpstar: byKey('forging_upstar_1', TbForigingUpstarVo, 'zsLv_equipPos_lv'),
};
