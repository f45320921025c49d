import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { TrialCopySuccessMediator } from './TrialCopySuccessMediator';

export const windowSamples: WindowSamples = {
  [UIEnum.TRIAL_COPY_PASS]: { storiesOnly: true },
  TrialCopySuccess: { type: TrialCopySuccessMediator },
};
