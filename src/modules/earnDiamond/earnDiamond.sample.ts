import type { WindowSamples } from '../../app/gallery/windowSamples';
import { EARN_DIAMOND } from './terms';

export const windowSamples: WindowSamples = {
  [EARN_DIAMOND]: { tabs: ['box_tab'] },
  EarnDiamondUnlock: {
    of: EARN_DIAMOND,
    clicks: ['EarnDiamondWarOrderMediator > btn_buy'],
    veteranOnly: true,
  },
};
