import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { EmpyrealRankMediator } from './hall/EmpyrealRankMediator';
import { EmpyrealGoNextCountdown } from './track/EmpyrealGoNextCountdown';

export const windowSamples: WindowSamples = {
  [UIEnum.EMPYREAL_SETTLE_ACCOUNTS]: {
    params: () =>
      void Object.assign(Global.model.empyreal, { personRank: 2, personScore: 1860, familyRank: 1 }),
  },
  EmpyrealRank: { type: EmpyrealRankMediator },
  EmpyrealGoNext: { type: EmpyrealGoNextCountdown, params: () => 3 },
};
