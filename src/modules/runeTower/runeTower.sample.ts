import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { LuckyTurnplateMediator } from './LuckyTurnplateMediator';
import { NewRuneTowerRewardMediator } from './NewRuneTowerRewardMediator';
import { RuneTowerRankMediator } from './RuneTowerRankMediator';
import { RunetowerSweepMediator } from './RunetowerSweepMediator';
import { SweepType } from './tables';

export const windowSamples: WindowSamples = {
  // It leaves the asking to the tower's page.
  LuckyTurnplate: { type: LuckyTurnplateMediator, params: () => Global.model.runeTowerProxy.getinfo() },
  RuneTowerRank: { type: RuneTowerRankMediator },
  RuneTowerReward: { type: NewRuneTowerRewardMediator },
  RuneTowerSweep: { type: RunetowerSweepMediator, params: () => [SweepType.FREE] },
};
