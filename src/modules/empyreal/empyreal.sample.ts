import type { WindowSamples } from '../../app/gallery/windowSamples';
import { EmpyrealRankMediator } from './hall/EmpyrealRankMediator';

export const windowSamples: WindowSamples = { EmpyrealRank: { type: EmpyrealRankMediator } };
