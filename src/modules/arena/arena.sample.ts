import type { WindowSamples } from '../../app/gallery/windowSamples';
import { ArenaCountDownTime } from './fight/ArenaCountDownTime';
import { ArenaSkipMediator } from './fight/ArenaSkipMediator';
import { ArenaQuickChallengeMediator } from './quick/ArenaQuickChallengeMediator';
import { ArenaQuickChallengePrompt } from './quick/ArenaQuickChallengePrompt';
import { ArenaRankMediator2 } from './ranking/ArenaRankMediator2';
import { ArenaRewardMediator } from './rewards/ArenaRewardMediator';

export const windowSamples: WindowSamples = {
  ArenaCountDown: { type: ArenaCountDownTime, params: () => ({ seconds: 600 }) },
  ArenaSkip: { type: ArenaSkipMediator },
  ArenaQuickPrompt: { type: ArenaQuickChallengePrompt, params: () => ({ most: 5 }) },
  ArenaQuickResults: { type: ArenaQuickChallengeMediator },
  ArenaRankPopup: { type: ArenaRankMediator2 },
  ArenaReward: { type: ArenaRewardMediator },
};
