import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { attributeMap, merged, attributes, nested, powerOf } from '../../core/tables/derived';
import { i32, list, names, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbHorseSuit } from './TbHorseSuit';

/** A step in the growth of a mount. */
export class TbHorse extends record(
  {
    id: i32,
    horseId: i32,
    grade: i32,
    star: i32,
    /** Progress that leads to the next step. */
    totalValue: i32,
    probability: str,
    costType: str,
    costValue: str,
    magicName: str,
    magicPar: str,
    magicName2: str,
    magicPar2: str,
    name: str,
    nameImg: str,
    /** Model. */
    act: str,
    scale: str,
    /** Where its model stands on the page: x and y. */
    pos: list(','),
  },
  {
    propertyObj: (row) => attributeMap(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
    propertyObj2: (row) => attributeMap(row.magicName2, row.magicPar2),
    mergePropertys2: (row) => merged(attributes(row.magicName2, row.magicPar2)),
    costTypeArr: (row) => row.costType.split(';'),
    costValueArr: (row) => row.costValue.split(';'),
    probabilityArr: (row) => nested(row.probability),
  },
) {
  /** A fresh list each time: callers add to it. */
  get propertys() {
    return attributes(this.magicName, this.magicPar);
  }

  /** A fresh list each time: callers add to it. */
  get propertys2() {
    return attributes(this.magicName2, this.magicPar2);
  }
}

/** A skill of a mount. */
export class TbhorseSkill extends record({
  id: u32,
  /** The mount. */
  type: u32,
  skillID: names('skill', str),
  costType: str,
  /** The step of the mount that activates it. */
  costValue: str,
}) {
  get skillVO() {
    return Global.model.skillConfig.getSkillTemplate(this.skillID);
  }

  get isActivite(): boolean {
    const { tabBase, horse } = Global.model;
    const step = tabBase.tbHorseBaseData[this.costValue];
    const mount = step && horse.horseList.get(step.horseId);
    return !!mount && mount.curId >= Number(this.costValue);
  }
}

/** A skin of the mount. */
export class TbHorseSkin extends record(
  {
    id: i32,
    /** What activates it. */
    costType: str,
    costValue: str,
    magicName: str,
    magicPar: str,
    name: str,
    nameImg: str,
    /** Model. */
    act: str,
    scale: str,
    /** Where its model stands on the page: x and y. */
    pos: list(','),
    /** Its skills. */
    skillArr: names('skill', list(',')),
  },
  {
    propertyObj: (row) => attributeMap(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
    costTypeArr: (row) => row.costType.split(';'),
    costValueArr: (row) => row.costValue.split(';'),
  },
) {
  /** A fresh list each time: callers add to it. */
  get propertys() {
    return attributes(this.magicName, this.magicPar);
  }

  /** The player owns it; the mount model tells. */
  isActivity = false;

  get curPower() {
    return powerOf(this.propertys);
  }

  /** The mount wears it. */
  get isZb() {
    return Global.model.horse.curSkinId === this.id;
  }

  get isCanJiHuo() {
    return !this.isActivity && checkIsEnough(this.costTypeArr, this.costValueArr);
  }

  get isCanUp() {
    return this.isCanJiHuo;
  }

  get needItem() {
    return Global.model.props.itemVos[this.costValue.split(',')[0]];
  }
}

export const horseTables = {
  tbHorseBaseData: byKey('horse_1', TbHorse),
  tbHorseSkillData: byKey('horse_2', TbhorseSkill),
  tbHorseSkinData: byKey('horse_3', TbHorseSkin),
  tbHorseSuitData: byKey('horse_4', TbHorseSuit),
};
