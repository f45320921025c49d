import { Global } from '../Global';
import { checkIsEnough } from '../helpers/requirements';
import { attributeMap, attributes, merged, powerOf } from './derived';
import { i32, list, str } from './fieldTypes';
import { record } from './record';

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
    pos: list(','),
    /** Its skills. */
    skillArr: list(','),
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
