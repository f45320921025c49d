import type { WindowSamples } from '../../app/gallery/windowSamples';
import { TrialCopySuccessMediator } from './TrialCopySuccessMediator';

export const windowSamples: WindowSamples = { TrialCopySuccess: { type: TrialCopySuccessMediator } };
