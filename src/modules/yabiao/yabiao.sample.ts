/*
 * Provides the gallery with samples of the reward window and the tracker of an escort, both fed by
 * the same made-up state.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { ActivityRewardModule } from './ActivityRewardModule';
import { ACTIVITY_REWARD, LimitActivityEnum } from './terms';
import { YabiaoTrackMediator } from './YabiaoTrackMediator';

function escort() {
  // With 20 percent lost, an award of 1000 is paid as 800. Starting now leaves the tracker its
  // full time.
  Object.assign(Global.model.yabiao, { curQuality: 3, lost: 20, startTime: Global.serverTime });
  return LimitActivityEnum.YABIAO;
}

/** Without the cart that has arrived. */
class SampleReward extends ActivityRewardModule {
  override show(type?: number) {
    // Goes past `ActivityRewardModule.show` straight to the one of `UIBase`.
    UIBase.prototype.show.call(this, type);
  }
}

export const windowSamples: WindowSamples = {
  [ACTIVITY_REWARD]: { storiesOnly: true },
  YabiaoReward: { type: SampleReward, withoutRealm: true, params: escort },
  YabiaoTrack: { type: YabiaoTrackMediator, withoutRealm: true, params: () => void escort() },
};
