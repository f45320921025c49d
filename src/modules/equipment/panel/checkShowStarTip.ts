import { EquipPosEnum } from '../../../core/EquipPosEnum';

/** The least quality of a piece that shows its slot's stars, by the kind of the slot. */
const starQuality: Record<number, number | undefined> = {
  [EquipPosEnum.BASE_EQUIP_SUIT]: 4,
  [EquipPosEnum.SHEJI_EQUIP_SUIT]: 3,
  [EquipPosEnum.ZHUXIAN_EQUIP_SUIT]: 3,
};

export const checkShowStarTip = (slot: number, quality: number) =>
  quality >= (starQuality[EquipPosEnum.getEquipSuitType(slot) ?? 0] ?? Infinity);
