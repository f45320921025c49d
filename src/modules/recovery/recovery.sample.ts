import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { Recovery } from './Recovery';
import { ResourceTipsMediator } from './ResourceTipsMediator';

const counts = { recoveryNum: 3, recoveryTotalNum: 4, vipRecoveryNum: 1, vipRecoveryTotalNum: 1 };

export const windowSamples: WindowSamples = {
  ResourceTipsMediator: {
    type: ResourceTipsMediator,
    params: () => new Recovery(Global.model.recovery.recycleresourceArr[0], counts, Global.model.user.lv),
  },
};
