import type { WindowSamples } from '../../app/gallery/windowSamples';
import { USE_DICE } from './terms';

export const windowSamples: WindowSamples = { [USE_DICE]: { params: () => 'I0500021' } };
