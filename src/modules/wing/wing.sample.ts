import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { WingDrugsItemMediator } from './pills/WingDrugsItemMediator';

export const windowSamples: WindowSamples = {
  WingDrugs: { type: WingDrugsItemMediator },
  [UIEnum.WING_SUIT_TIPS]: { params: () => [[403050, 403051], false] },
};
