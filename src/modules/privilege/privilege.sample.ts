import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.PREVILEGEEXPIRE]: { params: () => ({ index: 0, listIndex: 0 }) },
  [UIEnum.REWARDCARD]: {
    params() {
      Global.model.rewardCard.itemid = 'I2600001';
      return 1;
    },
  },
};
