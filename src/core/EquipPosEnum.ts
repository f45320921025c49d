import { Lang } from './Lang';

const TEXT_FASHION = 3318;
const TEXT_WINGS = 3319;
const TEXT_SUITS = 3814;
const TEXT_FASHION_KINDS = 3861;

/** Sub types of templates that change how somebody looks. */
const [WEAPON_LOOK, CLOTHES_LOOK, WING_LOOK] = [401, 402, 404];

const { base, sheji, zhuxian } = {
  base: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
  sheji: [21, 22, 23, 24],
  zhuxian: [11, 12, 13, 14],
};

/**
 * Where equipment is worn. Slots of one set have consecutive numbers, which the windows walk: base 1 to 10, zhuxian
 * from 11, sheji from 21, tejie from 31, zodiac from 101, dragon from 150, goddess from 161, wings from 181,
 * appearance from 201, white tiger from 221, swords from 241.
 */
export const EquipPosEnum = {
  NONE: 0,

  WUQI: 1,
  TOUKUI: 2,
  YIFU: 3,
  XIANGLIAN: 4,
  HUSHOU1: 5,
  PIFENG: 6,
  HUTUI: 7,
  JIEZHI2: 8,
  YAODAI: 9,
  XIEZI: 10,

  ZX_ZXJ: 11,
  ZX_LXJ: 12,
  ZX_JXJ: 13,
  ZX_XXJ: 14,

  SJ_YUXI: 21,
  SJ_HUFU: 22,
  SJ_YUPEI: 23,
  SJ_LONGZHU: 24,

  TJ_MABI: 31,
  TJ_HUSHEN: 32,
  TJ_SMZS: 33,
  TJ_HMLZ: 34,

  SX_SHU: 101,
  SX_NIU: 102,
  SX_HU: 103,
  SX_TU: 104,
  SX_LONG: 105,
  SX_SHE: 106,
  SX_MA: 107,
  SX_YANG: 108,
  SX_HOU: 109,
  SX_JI: 110,
  SX_GOU: 111,
  SX_ZHU: 112,

  LZ_WUQI: 150,
  LZ_YIFU: 151,
  LZ_HUWAN1: 152,
  LZ_JIEZHI1: 153,
  LZ_YAODAI: 154,
  LZ_TOUKUI: 155,
  LZ_XIANGLIANG: 156,
  LZ_HUWAN2: 157,
  LZ_JIEZHI2: 158,
  LZ_XIEZI: 159,

  NS_TOUKUI: 161,
  NS_XIANGLIAN: 162,
  NS_HUWAN1: 163,
  NS_HUWAN2: 164,
  NS_JIEZHI1: 165,
  NS_JIEZHI2: 166,
  NS_YAODAI: 167,
  NS_XIEZI: 168,

  WING_JIFAN: 181,
  WING_QIGU: 182,
  WING_QIHUN: 183,
  WING_QIJING: 184,
  WING_QISHU: 185,
  WING_QITU: 186,
  WING_QIYIN: 187,
  WING_QIYU: 188,
  WING_QIZHU: 189,
  WING_SHENGLING: 190,

  TUPU: 201,
  FASHION: 202,
  FASHION_WEQAPON: 203,
  FASHION_WING: 204,
  FASHION_TITLE: 205,
  FASHION_ZUOQI: 206,
  FASHION_FOOT: 207,
  GUARD: 208,

  BAIHU_WUQI: 221,
  BAIHU_YIFU: 222,
  BAIHU_HUXIN: 223,
  BAIHU_MIANJIA: 224,
  BAIHU_DOULI: 225,
  BAIHU_TOUJIN: 226,
  BAIHU_HUJIAN: 227,
  BAIHU_ZHANGU: 228,
  BAIHU_DIAOZHUI: 229,
  BAIHU_SHOULIAN: 230,
  BAIHU_YUPEI: 231,
  BAIHU_HUXI: 232,

  SWORD_TIANWEN: 241,
  SWORD_YUANHONG: 242,
  SWORD_TAIA: 243,
  SWORD_SHUIHAN: 244,
  SWORD_QIULI: 245,
  SWORD_GANJIANG: 246,

  /** Kinds of suits by their slots. */
  BASE_EQUIP_SUIT: 1,
  SHEJI_EQUIP_SUIT: 2,
  ZHUXIAN_EQUIP_SUIT: 3,
  baseEquipPos: base,
  shejiEquipPos: sheji,
  zhuxianEquipPos: zhuxian,
  /** The slots of the base set, and of each gold-body set, as they are shown. */
  COMMON_EQUIP_POS_LIST: base,

  /** The kind of suit that a slot belongs to. */
  getEquipSuitType(slot: number): number | undefined {
    const kind = suits.findIndex((slots) => slots.includes(slot)) + 1;
    return kind || undefined;
  },

  /** Whether a piece of that quality is good enough for the slot's stars. */
  checkShowStarTip(slot: number, quality: number): boolean {
    return quality >= (leastForStars[suits.findIndex((slots) => slots.includes(slot))] ?? Infinity);
  },

  getEquipSuit(kind: number): readonly number[] | undefined {
    return suits[kind - 1];
  },

  getEquipSuitName(kind: number): string {
    return Lang.getByIndex(TEXT_SUITS, ',', kind - 1);
  },

  /** What an appearance is called by its kind (`subType` of its template); empty for other equipment. */
  getEquipTypeName(code: number): string {
    if (code === WEAPON_LOOK || code === CLOTHES_LOOK)
      return Lang.get(TEXT_FASHION) + Lang.getByIndex(TEXT_FASHION_KINDS, ';', code - WEAPON_LOOK);
    return code === WING_LOOK ? Lang.get(TEXT_WINGS) : '';
  },
} as const;

const suits: readonly (readonly number[])[] = [base, sheji, zhuxian];
/** The least quality for stars, in the order of the suits. */
const leastForStars = [4, 3, 3];
