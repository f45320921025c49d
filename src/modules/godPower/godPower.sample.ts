import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  GodPowerTitles: { of: UIEnum.GOD_POWER, clicks: ['lb_wei'] },
};
