import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.EARN_DIAMOND]: { tabs: ['box_tab'] },
  EarnDiamondUnlock: {
    of: UIEnum.EARN_DIAMOND,
    clicks: ['EarnDiamondWarOrderMediator > btn_buy'],
    veteranOnly: true,
  },
};
