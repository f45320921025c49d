import type { WindowSamples } from '../../app/gallery/windowSamples';
import { LuckyTurnplateMediator } from './LuckyTurnplateMediator';
import { NewRuneTowerRewardMediator } from './NewRuneTowerRewardMediator';
import { RuneTowerRankMediator } from './RuneTowerRankMediator';
import { RunetowerSweepMediator } from './RunetowerSweepMediator';
import { SweepType } from './tables';

export const windowSamples: WindowSamples = {
  LuckyTurnplate: { type: LuckyTurnplateMediator },
  RuneTowerRank: { type: RuneTowerRankMediator },
  RuneTowerReward: { type: NewRuneTowerRewardMediator },
  RuneTowerSweep: { type: RunetowerSweepMediator, params: () => [SweepType.FREE] },
};
