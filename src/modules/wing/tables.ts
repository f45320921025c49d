import { EquipPosEnum } from '../../core/EquipPosEnum';
import { attributeMap, attributes, merged } from '../../core/tables/derived';
import { list, names, optionalList, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export const wingSystems = { window: 15_180, wing: 15_181, equipment: 15_182 } as const;

export const STARS = 10;

/** Of the piece that an activation gives. Its row also stands for the empty slot. */
export const ACTIVATION_PHASE = 10;
export const WING_SLOTS = Array.from({ length: 10 }, (_, i) => EquipPosEnum.WING_JIFAN + i);

export const TIP_GRADE_TOO_LOW = 386;

/** A level of the wing, with what the next one costs. */
export class WingBaseVo extends record(
  {
    /** From 1 without gaps, by grade and then star. */
    id: u32,
    grade: u32,
    star: u32,
    avatar: str,
    iconUrl: str,
    consumItem: str,
    /** An item's id, a comma and a count. */
    consumPar: str,
    /** Life, attack, defence and damage reduction, in this order. */
    attributeNames: list(';'),
    attributeValues: list(';'),
    /** For each pill its id, a comma, and how many can be eaten up to this level. */
    danYaoPar: optionalList(';'),
  },
  {
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
    mergePropertys: (row) => merged(attributes(row.attributeNames, row.attributeValues)),
  },
) {
  get danYaoPropertys() {
    return this.danYaoPar.map((entry) => entry.split(',')).map(([key, cap]) => ({ key, value: Number(cap) }));
  }
}

/** A wing slot whose piece has the phase `id`. */
export class WingEquioVo extends record({
  pos: u32,
  id: u32,
  conditions: str,
  /** The grades of the wing that a raise and an activation need; none at the last phase. */
  conditionPars: optionalList(';'),
  propertyNames: str,
  /** Coins and material of a raise, then those of an activation. */
  propertyValues: list(';'),
  currentequipid: names('item', str),
  nextequipid: names('item', str),
}) {}

/** What one pill gives; `id` is its item. */
export class WingDanYaoVo extends record(
  {
    id: str,
    attributeNames: list(';'),
    attributeValues: list(';'),
    otherNames: list(';'),
    otherValues: list(';'),
  },
  {
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
    addOthertys: (row) => attributes(row.otherNames, row.otherValues),
    addOtherObj: (row) => attributeMap(row.otherNames, row.otherValues),
  },
) {}

export const wingTables = {
  wingBaseData: byKey('wing_1', WingBaseVo),
  wingequipvos: byKey('wing_2', WingEquioVo, 'pos_id'),
  wingDanYaoVos: byKey('wing_4', WingDanYaoVo),
};
