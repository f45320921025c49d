import type { WindowSamples } from '../../app/gallery/windowSamples';
import { TargetGiftBag } from './terms';

export const windowSamples: WindowSamples = { [TargetGiftBag]: { storiesOnly: true } };
