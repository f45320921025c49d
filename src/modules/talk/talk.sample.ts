import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { UIEnum } from '../../ui/UIEnum';

const STORYTELLER = 1110;

export const windowSamples: WindowSamples = {
  [UIEnum.Talk]: {
    params() {
      // Only whom the player presses answers without a look at the world.
      Global.model.autoPlay.touchedAt = timer.currTimer;
      return STORYTELLER;
    },
  },
  Talk_far: { params: () => [String(STORYTELLER), '不改了。我翻了翻它改的，还真是好。'] },
};
