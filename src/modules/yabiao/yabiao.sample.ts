import type { WindowSamples } from '../../app/gallery/windowSamples';
import { ACTIVITY_REWARD } from './terms';

export const windowSamples: WindowSamples = { [ACTIVITY_REWARD]: { storiesOnly: true } };
