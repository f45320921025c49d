import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { PREVILEGEEXPIRE, REWARDCARD } from './terms';

export const windowSamples: WindowSamples = {
  [PREVILEGEEXPIRE]: { params: () => ({ index: 0, listIndex: 0 }) },
  [REWARDCARD]: {
    params() {
      Global.model.rewardCard.itemid = 'I2600001';
      return 1;
    },
  },
};
