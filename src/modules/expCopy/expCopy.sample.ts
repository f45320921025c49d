import type { WindowSamples } from '../../app/gallery/windowSamples';
import { EXP_TRAIL_SETTLE, EXP_COPY_VICTORY, EXP_COPY_COUNT_DOWN } from './terms';

export const windowSamples: WindowSamples = {
  [EXP_COPY_COUNT_DOWN]: { params: () => [60] },
  [EXP_COPY_VICTORY]: { params: () => [154_000, 1_286_400, 2] },
  [EXP_TRAIL_SETTLE]: { params: () => [3_754_000, 986_400, 1, 60] },
};
