import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.EXP_COPY_COUNT_DOWN]: { params: () => [60] },
  [UIEnum.EXP_COPY_VICTORY]: { params: () => [154_000, 1_286_400, 2] },
  [UIEnum.EXP_TRAIL_SETTLE]: { params: () => [3_754_000, 986_400, 1, 60] },
};
