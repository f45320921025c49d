import type { WindowSamples } from '../../app/gallery/windowSamples';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { UIEnum } from '../../ui/UIEnum';
import { SuccessKind } from './Success';

export const windowSamples: WindowSamples = {
  [UIEnum.FORGING_SUPER_STAR]: { params: () => ({ rebirths: 0, slot: EquipPosEnum.WUQI }) },
  [UIEnum.FORGING_TIPS]: { params: () => [SuccessKind.CASTING_SOUL, EquipPosEnum.WUQI, 0, 5] },
};
