import type { WindowSamples } from '../../app/gallery/windowSamples';
import { TurnplateActivityMediator } from './TurnplateActivityMediator';

export const windowSamples: WindowSamples = { TurnplateActivity: { type: TurnplateActivityMediator } };
