import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { OPERATION_EXCHANGE } from './terms';

const panel = (panelType: number) => ({
  of: UIEnum.OPERATION_ACTIVITY,
  params: () => panelType,
  needsRealm: true,
  veteranOnly: true,
});

export const windowSamples: WindowSamples = {
  OperationRebates: panel(21),
  OperationFestival: panel(22),
  OperationFair: panel(23),
  [OPERATION_EXCHANGE]: {
    params: () => Global.model.openActivity.getActivityPanelInfoByMainId('yyhd04').subActivityInfo[0],
  },
};
