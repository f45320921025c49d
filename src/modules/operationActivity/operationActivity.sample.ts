import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.OPERATION_EXCHANGE]: {
    params: () => Global.model.openActivity.getActivityPanelInfoByMainId('yyhd04').subActivityInfo[0],
  },
};
