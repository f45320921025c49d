import type { WindowSamples } from '../../app/gallery/windowSamples';
import { EmpyrealRankMediator } from './hall/EmpyrealRankMediator';
import { EmpyrealGoNextCountdown } from './track/EmpyrealGoNextCountdown';

export const windowSamples: WindowSamples = {
  EmpyrealRank: { type: EmpyrealRankMediator },
  EmpyrealGoNext: { type: EmpyrealGoNextCountdown, params: () => 3 },
};
