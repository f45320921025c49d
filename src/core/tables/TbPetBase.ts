import { attributeMap, attributes, merged } from './derived';
import { hundredths, i32, str } from './fieldTypes';
import { record } from './record';

/** A step in the growth of a pet. The next one has the next id. */
export class TbPetBase extends record(
  {
    id: i32,
    petId: i32,
    lv: i32,
    quality: i32,
    grade: i32,
    /** 0: not activated yet. */
    star: i32,
    /** What the next step costs. */
    costType: str,
    costValue: str,
    magicName1: str,
    magicPar1: str,
    name: str,
    /** Model. */
    act: str,
    scale: hundredths,
  },
  {
    propertyObj: (row) => attributeMap(row.magicName1, row.magicPar1),
    mergePropertys: (row) => merged(attributes(row.magicName1, row.magicPar1)),
    costTypeArr: (row) => row.costType.split(';'),
    costValueArr: (row) => row.costValue.split(';'),
  },
) {
  /** A fresh list each time: callers add to it. */
  get propertys() {
    return attributes(this.magicName1, this.magicPar1);
  }

  get damage() {
    return Number(this.magicPar1.split(';').at(-2) ?? 0);
  }
}

/** The gift pack with which a pet casts its `qunSkill`, against groups. */
export const GROUP_SKILL_PACK = '2';

/** The skill that a pet strikes with while its owner has these packs; empty for none. */
export const strikeOf = (
  main: { readonly skillID: string; readonly qunSkill: string } | undefined,
  packs: readonly string[],
) => (packs.includes(GROUP_SKILL_PACK) ? main?.qunSkill : main?.skillID) ?? '';
