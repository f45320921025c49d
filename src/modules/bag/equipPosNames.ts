import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Lang } from '../../core/Lang';

const DRAGON_SLOTS = EquipPosEnum.LZ_XIEZI - EquipPosEnum.LZ_WUQI + 1;

/** The texts of consecutive slots, from the first one of a set. */
const texts: [first: number, ...ids: number[]][] = [
  [EquipPosEnum.WUQI, 1001, 1002, 1003, 1004, 1005, 3776, 3777, 1006, 2000, 2001],
  [EquipPosEnum.ZX_ZXJ, 3040, 3041, 3042, 3043],
  [EquipPosEnum.SJ_YUXI, 3034, 3035, 3037, 3036],
  [EquipPosEnum.TJ_MABI, 3038, 3039, 3770, 3771],
  [EquipPosEnum.SX_SHU, 2087, 2088, 2089, 2090, 2091, 2092, 2093, 2094, 2095, 2096, 2097, 2098],
  [EquipPosEnum.LZ_WUQI, ...Array<number>(DRAGON_SLOTS).fill(3118)],
  [EquipPosEnum.NS_TOUKUI, 1002, 1004, 1005, 1005, 1006, 1006, 2000, 2001],
  [EquipPosEnum.WING_JIFAN, 3285, 3286, 3287, 3288],
  [EquipPosEnum.TUPU, 3266, 3318, 3654, 3655, 3656, 3657, 3658, 3329],
  [EquipPosEnum.BAIHU_WUQI, 1001, 1003, 3538, 3539, 3540, 3541, 3543, 3544, 3545, 3546, 3547, 3542],
  [EquipPosEnum.SWORD_TIANWEN, 3387, 3387, 3387, 3387, 3387, 3387],
];
/** The last six slots of the wings, in one text. */
const MORE_WINGS = 3798;

/** What each slot is called. */
export function equipPosNames(): Record<number, string> {
  const names = Object.fromEntries(
    texts.flatMap(([first, ...ids]) => ids.map((id, i) => [first + i, Lang.get(id)] as const)),
  );
  const wings = Lang.get(MORE_WINGS).split(';');
  wings.forEach((name, i) => (names[EquipPosEnum.WING_QISHU + i] = name));
  return names;
}
