import { ColorUtils } from '../ColorUtils';
import { TEXT_NO_LIMIT, TEXT_REBIRTH } from '../commonWords';
import { Global } from '../Global';
import { StringUtils } from '../helpers/StringUtils';
import { Lang } from '../Lang';
import { attributeMap, attributes, merged } from './derived';
import { i32, list, names, numeric, optionalList, str, u16, u32, u8 } from './fieldTypes';
import { record } from './record';

/** The template of an item. */
export class ItemVo extends record(
  {
    /** "I" and digits. */
    id: str,
    mainType: u8,
    /** What using it does, and where the bag lists it. */
    subType: u16,
    /** 0 to 6. */
    quality: u8,
    /** Rebirth level that it needs. */
    rct: u8,
    lv: u16,
    sex: str,
    /** The job that it needs; 0 for any. */
    jobs: u8,
    /** 1: on the item page of the bag. */
    use: u8,
    useMagicProId: str,
    useMagicPropar: str,
    /** Milliseconds between two uses. */
    cdTime: str,
    /** As many fit into one cell. */
    maxNum: u32,
    discard: u8,
    /** Above 0: several can be used at once. */
    batch: u8,
    /** What using it costs, and how much. */
    consumePropertyId: str,
    consumePropertyPar: list('|'),
    /** How often a character can use it; 0 for no limit. */
    useCountLife: numeric,
    name: str,
    des: str,
    /** Above 0: offered for use when it is gained, below the level `autoUseLv`. */
    autoUseTip: u8,
    autoUseLv: u16,
    icon: str,
    dropicon: str,
    /** The first link is followed when it is used. */
    openLink: names('link', list(';')),
    /** Links to where it is obtained. */
    way: names('link', optionalList(';')),
    /** Further entries of its menu. */
    useMenus: optionalList(';'),
    tip: u8,
    /** Grade, marked on its icon. */
    phase: str,
    /** Not empty: it can be sold on the market. */
    marketInfo: str,
    dropEffect: str,
    /** 1: its cell has a red dot until it is looked at. */
    needHd: i32,
    magicName: list(';'),
    magicPar: list(';'),
    /** Flag in the corner of its icon. */
    funFlags: u16,
  },
  {
    propertyObj: (row) => attributeMap(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
  },
) {
  /** A fresh list each time: callers add to it. */
  get propertys() {
    return attributes(this.magicName, this.magicPar);
  }

  get color() {
    return Global.model.props.color[this.quality] ?? ColorUtils.WHITE_TEXT;
  }

  get colorName() {
    return StringUtils.color(this.name, this.color);
  }

  get needLv() {
    if (this.rct > 0) return this.rct + Lang.get(TEXT_REBIRTH);
    return this.lv > 0 ? Global.model.user.getRoleLvStrByLv(this.lv) : Lang.get(TEXT_NO_LIMIT);
  }

  get needLvColor() {
    return meetsLevel(this) ? ColorUtils.GREEN_TEXT : ColorUtils.RED_TEXT;
  }
}

/** Whether the player has the rebirth level that a template needs, or else the level. */
export function meetsLevel({ rct, lv }: { rct: number; lv: number }): boolean {
  const userData = Global.model.user.userData;
  return rct > 0 ? (userData?.zhuanshengLv ?? 0) >= rct : (userData?.playerData?.commonData?.lv ?? 0) >= lv;
}
