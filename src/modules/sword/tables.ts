import { EquipPosEnum } from '../../core/EquipPosEnum';
import { attributeMap, attributes, merged } from '../../core/tables/derived';
import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { UniverResolveVo } from '../../core/tables/UniverResolveVo';

export const swordSystems = { window: 24_110, resolve: 24_111 } as const;

/** The equipment slots of the swords, and the template of each one's plainest sword. */
export const swordPositions = Array.from({ length: 6 }, (_, i) => EquipPosEnum.SWORD_TIANWEN + i);
export const baseSwords = swordPositions.map((_, i) => `E140${i + 1}0001`);

export const soulSlots = [1, 2, 3, 4, 5, 6];

/** The `status` of a reply. */
export const SwordOutcome = { NONE: 0, RAISED: 1, FAILED: 2 } as const;

/** Percent. */
export const SURE = 100;

export const swordStepKey = (equipPos: number, slot: number, level: number) => `${equipPos}_${slot}_${level}`;

/** The kinds of a cost that lists only items: "I1,5;I2,3". */
export const itemKinds = (cost: string) => cost.replace(/[^;]+/g, 'consumItem');

/** `attributeParam` is what activating a sword's position costs. */
export class SwordUnlockVo extends record({ pos: i32, attributeParam: str }) {}

/** `needGod` is the lowest quality of a sword on which a soul slot is open. */
export class SwordPosOpenVo extends record({ pos: i32, needGod: i32 }) {}

/** A level of a soul slot, with cost and chance of the next. */
export class SwordUpVo extends record(
  {
    equipPos: i32,
    /** The soul slot. */
    position: i32,
    positionLv: i32,
    consumItem: str,
    /** Empty at the top. */
    consumParams: str,
    /** Percent. */
    successRate: i32,
    attributeNames: str,
    attributeValues: str,
    /** The kind and the amount that a sure success costs. */
    addSuccessMagic: str,
    addSuccessPar: str,
  },
  {
    consumParamsArr: (row) => row.consumParams.split(';'),
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
    mergePropertys: (row) => merged(attributes(row.attributeNames, row.attributeValues)),
  },
) {}

export const swordTables = {
  swordUnlockVos: byKey('item_shenJian_1', SwordUnlockVo, 'pos'),
  swordPosOpenVos: byKey('item_shenJian_2', SwordPosOpenVo, 'pos'),
  swordUpVos: byKey('item_shenJian_3', SwordUpVo, 'equipPos_position_positionLv'),
  swordResolve: byKey('item_shenJian_4', UniverResolveVo),
};
