import { attributes, merged } from '../../core/tables/derived';
import { i8, list, lists, optionalList, str, u32 } from '../../core/tables/fieldTypes';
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
