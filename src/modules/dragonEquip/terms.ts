// What client and realm agree on.
import { EquipPosEnum } from '../../core/EquipPosEnum';
import type { Outfit } from '../bag/Outfit';

/** The power of the dragon set is that of these pieces and of their active suits. */
export const dragonGear = (outfit: Outfit) => outfit.within(EquipPosEnum.LZ_WUQI, EquipPosEnum.LZ_XIEZI);
