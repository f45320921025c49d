import type { WindowSamples } from '../../app/gallery/windowSamples';
import { itemInfo } from '../../core/helpers/itemInfo';
import { PUSH_ACTIVITY_AWARD } from './terms';

export const windowSamples: WindowSamples = {
  [PUSH_ACTIVITY_AWARD]: { params: () => [itemInfo('I0200001', 5), itemInfo('I0200003')] },
};
