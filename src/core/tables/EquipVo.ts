import { AttributeModel } from '../attributes/AttributeModel';
import { ColorUtils } from '../ColorUtils';
import { TEXT_REBIRTH } from '../commonWords';
import { Global } from '../Global';
import { ConfigModel } from '../helpers/ConfigModel';
import { StringUtils } from '../helpers/StringUtils';
import { Lang } from '../Lang';
import { attributeMap, attributes } from './derived';
import { list, names, optionalList, str, u16, u32, u8 } from './fieldTypes';
import { meetsLevel } from './ItemVo';
import { record } from './record';

// "转生：" and "等级："
const TEXT_REBIRTH_CAPTION = 10;
const TEXT_LEVEL_CAPTION = 1023;

/** The template of a piece of equipment. */
export class EquipVo extends record(
  {
    /** "E" and digits. */
    id: str,
    /** 0 to 6. */
    quality: u8,
    lv: u16,
    /** Rebirth level that it needs; also tells where it is worn. */
    rct: u8,
    /** The job that it needs; 0 for any. */
    jobs: u8,
    /** Where it can be worn: numbers of `EquipPosEnum`. */
    posStr: str,
    canEquip: u8,
    attributeNames: list(';'),
    attributeValues: list(';'),
    highMagicPropertyId: list(';'),
    highMagicPropertyPar: list(';'),
    specialMagicPropertyId: list(';'),
    specialMagicPropertyPar: list(';'),
    greatDescs: list('\n'),
    specialDescs: list('\n'),
    /** Kind of equipment. */
    subType: str,
    /** Above 0: offered when it is better than what is worn; 3 also celebrates it. */
    autoUseTip: u8,
    power: u32,
    phase: u16,
    /** Looks, one for each sex where they differ. */
    avatarStr: str,
    suitIdStr: str,
    name: str,
    icon: str,
    dropicon: str,
    tip: u8,
    /** How it is obtained. */
    equiptxt: list('\n'),
    /** Not empty: it can be sold on the market. */
    marketInfo: str,
    des: str,
    /** The link that uses or activates it. */
    opentype: names('link', str),
    dropEffect: str,
    tipEffect: str,
    /** Links to where it is obtained. */
    way: names('link', optionalList(';')),
    /** First price on the market; 0 for 1. */
    auctionDefaultPrice: u32,
    /** 1: an appearance. */
    typeFlg: u32,
  },
  {
    poss: (row) => row.posStr.split(';').map(Number),
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
    highMagicPropertys: (row) => texts(row.highMagicPropertyId, row.highMagicPropertyPar),
    specialMagicPropertys: (row) => texts(row.specialMagicPropertyId, row.specialMagicPropertyPar),
    avatars: (row) => row.avatarStr.split(';'),
    suitId: (row) => row.suitIdStr.split(';'),
  },
) {
  get color() {
    return Global.model.props.color[this.quality] ?? ColorUtils.WHITE_TEXT;
  }

  get colorName() {
    return StringUtils.color(this.name, this.color);
  }

  get lvStr() {
    return Lang.get(this.rct > 0 ? TEXT_REBIRTH_CAPTION : TEXT_LEVEL_CAPTION);
  }

  get lvColor() {
    return meetsLevel(this) ? ColorUtils.Color_9b947c : ColorUtils.Color_ee0202;
  }

  get needLv() {
    return this.rct > 0 ? this.rct + Lang.get(TEXT_REBIRTH) : Global.model.user.getRoleLvStrByLv(this.lv);
  }

  get jobName() {
    return ConfigModel.getJobName(this.jobs);
  }

  /** Its combat power. */
  get fight() {
    const model = AttributeModel.instance;
    return (
      model.getPowerByAttarr(this.propertys) +
      model.getPowerByAttarr(this.highMagicPropertys) +
      model.getPowerByAttarr(this.specialMagicPropertys)
    );
  }

  /** Stars add nothing to it. */
  starFight(_star: number) {
    return this.fight;
  }
}

function texts(names: string[], values: string[]) {
  return AttributeModel.instance.formatPropertyStringArr(names, values);
}
