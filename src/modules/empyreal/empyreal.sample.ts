import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { EmpyrealRankMediator } from './hall/EmpyrealRankMediator';
import { EMPYREAL_SETTLE_ACCOUNTS } from './terms';
import { EmpyrealGoNextCountdown } from './track/EmpyrealGoNextCountdown';

export const windowSamples: WindowSamples = {
  [EMPYREAL_SETTLE_ACCOUNTS]: {
    params: () =>
      void Object.assign(Global.model.empyreal, { personRank: 2, personScore: 1860, familyRank: 1 }),
  },
  EmpyrealRank: { type: EmpyrealRankMediator },
  EmpyrealGoNext: { type: EmpyrealGoNextCountdown, params: () => 3 },
};
