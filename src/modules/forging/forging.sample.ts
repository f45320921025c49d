import type { WindowSamples } from '../../app/gallery/windowSamples';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { dressed, Outfit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';
import { SuccessKind } from './Success';
import { FORGING_TIPS, FORGING_SUPER_STAR } from './terms';

export const windowSamples: WindowSamples = {
  ForgingWorn: { of: UIEnum.FORGING, ...dressed(Outfit.PLAIN) },
  ForgingBest: { of: UIEnum.FORGING, ...dressed(Outfit.BEST) },
  [FORGING_SUPER_STAR]: { params: () => ({ rebirths: 0, slot: EquipPosEnum.WUQI }) },
  [FORGING_TIPS]: { params: () => [SuccessKind.CASTING_SOUL, EquipPosEnum.WUQI, 0, 5] },
};
