import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.CAIJI_LOAD]: { params: () => ['正在小心地采摘止血草', 600_000] },
};
