import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { Recovery } from './recovery/Recovery';
import { ResourceTipsMediator } from './recovery/ResourceTipsMediator';
import { DailyActivitityTip } from './tasks/DailyActivitityTip';

const counts = { recoveryNum: 3, recoveryTotalNum: 4, vipRecoveryNum: 1, vipRecoveryTotalNum: 1 };

export const windowSamples: WindowSamples = {
  DailyActivitityTip: { type: DailyActivitityTip, params: () => 2 },
  ResourceTipsMediator: {
    type: ResourceTipsMediator,
    params: () => new Recovery(Global.model.fuli.recycleresourceArr[0], counts, 60),
  },
};
