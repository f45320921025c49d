import type { WindowSamples } from '../../app/gallery/windowSamples';
import { itemInfo } from '../../core/helpers/itemInfo';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.PUSH_ACTIVITY_AWARD]: { params: () => [itemInfo('I0200001', 5), itemInfo('I0200003')] },
};
